import {
  type ComponentProps,
  type ReactNode,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { useStore } from 'zustand';
import { useCloseLayer } from '../../app/LayerFrame';
import { Page } from '../../app/Page';
import { BeadPicture } from '../../components/BeadPicture';
import { Icon, type IconName } from '../../components/Icon';
import { PixelButton } from '../../components/PixelButton';
import { Progress } from '../../components/Progress';
import { SectionCard } from '../../components/SectionCard';
import { Slider } from '../../components/Slider';
import { SwitchRow } from '../../components/SwitchRow';
import { packColor } from '../../palette/catalogue';
import { patternSize } from '../../palette/conversion';
import type { Photo } from '../../platform/photo';
import { type BeadCanvas, cellAt, countColors, emptyCanvas } from '../canvas';
import { Figures } from '../Figures';
import { coverQuestion, replacePicture } from '../replacePicture';
import { SeriesChips } from '../SeriesChips';
import styles from './PhotoConvertPage.module.css';
import { type PhotoConversion, type PhotoConvertState, startConversion } from './photoConversion';

/** Turns a photo into the picture to edit. */
export function PhotoConvertPage({ file }: { file: File }) {
  const [conversion] = useState(() => startConversion(file));
  useEffect(() => conversion.dispose, [conversion]);
  const { preview: canvas, busy } = useStore(conversion);
  const close = useCloseLayer();

  const apply = async (canvas: BeadCanvas) => {
    const { width, height } = canvas;
    const toast = `转好啦～ ${width}x${height}，${countColors(canvas).size}种颜色`;
    // The page stays until the answer is yes, so a no costs nobody the options they have found.
    if (await replacePicture({ canvas, toast }, coverQuestion('照片'))) close();
  };
  const unready = busy || !canvas || undefined;
  return (
    <Page
      title="魔法转图"
      action={
        canvas && (
          <div className={`${styles.result} ${styles.apply}`} data-unready={unready}>
            <PixelButton
              label="应用"
              icon="check"
              color="var(--green)"
              onTap={busy ? undefined : () => apply(canvas)}
            />
          </div>
        )
      }
    >
      <Pictures conversion={conversion} />
      <div className={styles.options}>
        <div className={styles.result} data-unready={unready}>
          <SectionCard padding="10px 12px">
            <Figures figures={figuresOf(canvas ?? emptyCanvas(0, 0))} />
          </SectionCard>
        </div>
        <Options conversion={conversion} />
      </div>
    </Page>
  );
}

const figuresOf = (canvas: BeadCanvas) =>
  [
    { icon: 'straighten', value: `${canvas.width}x${canvas.height}`, label: '尺寸' },
    { icon: 'color_lens', value: `${countColors(canvas).size} 种`, label: '颜色' },
    { icon: 'circle', value: canvas.width * canvas.height, label: '总珠数' },
  ] as const;

function Pictures({ conversion }: { conversion: PhotoConversion }) {
  const { photo, preview: canvas, busy, targetSize } = useStore(conversion);
  const photoRatio = photo ? photo.width / photo.height : 1;
  const size = canvas ?? patternSize(photoRatio, 1, targetSize);
  return (
    <div className={styles.pictures} style={{ '--ratio': frameRatio(photoRatio) }}>
      <Panel caption="原图" ratio={photoRatio}>
        {photo && <PhotoPicture photo={photo} />}
      </Panel>
      <Panel caption={`拼豆 ${size.width}x${size.height}`} ratio={size.width / size.height}>
        {canvas && (
          <BeadPicture
            width={canvas.width}
            height={canvas.height}
            colorAt={(x, y) => packColor(cellAt(canvas, x, y))}
            lineColor={canvas.width <= 50 ? 'rgb(0 0 0 / 6%)' : undefined}
          />
        )}
        {busy && (
          <div className={styles.progress}>
            <div>
              <Progress label="正在转换" />
              施展魔法中...
            </div>
          </div>
        )}
      </Panel>
    </div>
  );
}

/** A very long or very high picture still gets a frame that can be seen. */
const frameRatio = (ratio: number) => Math.min(2.5, Math.max(0.5, ratio));

interface PanelProps {
  caption: string;
  ratio: number;
  children: ReactNode;
}

function Panel({ caption, ratio, children }: PanelProps) {
  return (
    <figure className={styles.panel} style={{ '--ratio': frameRatio(ratio) }}>
      <figcaption>{caption}</figcaption>
      <div className={styles.place}>
        <div className={styles.frame}>{children}</div>
      </div>
    </figure>
  );
}

function PhotoPicture({ photo: { picture } }: { photo: Photo }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useLayoutEffect(() => {
    canvas.current?.getContext('2d')?.drawImage(picture, 0, 0);
  }, [picture]);
  return <canvas ref={canvas} width={picture.width} height={picture.height} />;
}

function Options({ conversion }: { conversion: PhotoConversion }) {
  const { targetSize, maxColors, dither, series } = useStore(conversion);
  const { setState, runPreviewConversion } = conversion;
  const choose = (option: Partial<PhotoConvertState>) => {
    setState(option);
    runPreviewConversion();
  };
  return (
    <>
      <SectionCard padding="12px 16px">
        <OptionSlider
          icon="straighten"
          label="长边格数"
          text={`${targetSize} 格`}
          min={10}
          max={80}
          step={5}
          value={targetSize}
          onChange={(targetSize) => setState({ targetSize })}
          onRelease={runPreviewConversion}
        />
        <OptionSlider
          icon="color_lens"
          label="颜色数量"
          text={`${maxColors} 色`}
          min={5}
          max={40}
          step={1}
          value={maxColors}
          onChange={(maxColors) => setState({ maxColors })}
          onRelease={runPreviewConversion}
        />
        <SwitchRow
          title="Floyd-Steinberg 抖动"
          subtitle="让渐变过渡更自然～"
          checked={dither}
          onChange={(dither) => choose({ dither })}
        />
      </SectionCard>
      <SectionCard padding="12px 16px 16px">
        <h2 className={styles.heading}>色卡范围</h2>
        <div className={styles.series}>
          <SeriesChips chosen={series} onChoose={(series) => choose({ series })} />
        </div>
      </SectionCard>
    </>
  );
}

function OptionSlider({ icon, ...slider }: ComponentProps<typeof Slider> & { icon: IconName }) {
  return (
    <div className={styles.option}>
      <div>
        <Icon name={icon} size={18} color="var(--rose)" />
        <b>{slider.label}</b>
        <output aria-hidden="true">{slider.text}</output>
      </div>
      <Slider {...slider} />
    </div>
  );
}
