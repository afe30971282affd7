import {
  type ComponentProps,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { useCloseLayer } from '../../app/LayerFrame';
import { Page } from '../../app/Page';
import { BeadPicture } from '../../components/BeadPicture';
import { Icon, type IconName } from '../../components/Icon';
import { PixelButton } from '../../components/PixelButton';
import { Progress } from '../../components/Progress';
import { inPhrases } from '../../components/phrases';
import { SectionCard } from '../../components/SectionCard';
import { Slider } from '../../components/Slider';
import { SwitchRow } from '../../components/SwitchRow';
import { type ColorSeries, filterColorSeries, packColor } from '../../palette/catalogue';
import { convertPixels, patternSize, resizePixels } from '../../palette/conversion';
import { pickImage } from '../../platform/gallery';
import { openPhoto, type Photo } from '../../platform/photo';
import { type BeadCanvas, cellAt, countColors, emptyCanvas } from '../canvas';
import { Figures } from '../Figures';
import { coverQuestion, replacePicture } from '../replacePicture';
import { SeriesChips } from '../SeriesChips';
import styles from './PhotoConvertPage.module.css';

interface PhotoConvertState {
  /** How many cells the longer side gets. */
  readonly targetSize: number;
  readonly maxColors: number;
  readonly dither: boolean;
  readonly series: ColorSeries;
}

const firstOptions: PhotoConvertState = {
  targetSize: 40,
  maxColors: 20,
  dither: true,
  series: 'all',
};

/** Turns a photo into a canvas as the options say. */
function convertImageToPattern(photo: Photo, options: PhotoConvertState): BeadCanvas {
  const { targetSize, maxColors, dither, series } = options;
  const { width, height } = patternSize(photo.width, photo.height, targetSize);
  const image = resizePixels(photo.pixels, width, height);
  return convertPixels(image, filterColorSeries(series), maxColors, dither);
}

interface Reading {
  readonly photo?: Photo;
  readonly busy?: boolean;
  /** Why the chosen file can't be shown. */
  readonly failure?: string;
}

/** The photo that is being chosen, once it is decoded. Without a choice it leaves the page. */
function usePhoto(chosen: Promise<File | undefined>, leave: () => void): Reading {
  const [reading, setReading] = useState<Reading>({});
  const read = useEffectEvent(async (choice: typeof chosen, givenUp: AbortSignal) => {
    const file = await choice;
    if (givenUp.aborted) return;
    if (!file) return leave();
    setReading({ busy: true });
    try {
      setReading({ photo: await openPhoto(file, givenUp) });
    } catch (error) {
      setReading({ failure: (error as Error).message });
    }
  });
  useEffect(() => {
    const page = new AbortController();
    read(chosen, page.signal);
    return () => page.abort();
  }, [chosen]);
  return reading;
}

interface Props {
  /** The choice that the user is making when the page opens. */
  chosen: Promise<File | undefined>;
}

/** Turns a photo into the picture to edit. */
export function PhotoConvertPage({ chosen: firstChoice }: Props) {
  const close = useCloseLayer();
  const [chosen, setChosen] = useState(firstChoice);
  const reading = usePhoto(chosen, close);
  const { photo } = reading;
  // A slider that is still moved shows its value, but the beads follow only when it is let go.
  const [{ shown, used }, setOptions] = useState({ shown: firstOptions, used: firstOptions });
  const canvas = useMemo(() => photo && convertImageToPattern(photo, used), [photo, used]);

  const apply = async (canvas: BeadCanvas) => {
    const { width, height } = canvas;
    const toast = `转好啦～ ${width}x${height}，${countColors(canvas).size}种颜色`;
    // The page stays until the answer is yes, so a no costs nobody the options they have found.
    if (await replacePicture({ canvas, toast }, coverQuestion('照片'))) close();
  };
  return (
    <Page
      title="魔法转图"
      full
      action={
        canvas && (
          <div className={styles.apply}>
            <PixelButton
              label="应用"
              icon="check"
              color="var(--green-rgb)"
              onTap={() => apply(canvas)}
            />
          </div>
        )
      }
    >
      <Pictures
        {...reading}
        canvas={canvas}
        targetSize={shown.targetSize}
        onChoose={() => setChosen(pickImage())}
      />
      <div className={styles.options}>
        <div className={styles.figures} data-waiting={!canvas || undefined}>
          <SectionCard padding="10px 12px">
            <Figures figures={figuresOf(canvas ?? emptyCanvas(0, 0))} />
          </SectionCard>
        </div>
        <Options
          options={shown}
          onMove={(option) => setOptions({ shown: { ...shown, ...option }, used })}
          onChoose={(option = {}) =>
            setOptions(({ shown }) => {
              const chosen = { ...shown, ...option };
              return { shown: chosen, used: chosen };
            })
          }
        />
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

interface PicturesProps extends Reading {
  canvas?: BeadCanvas;
  targetSize: number;
  onChoose: () => void;
}

function Pictures({ photo, busy, failure, canvas, targetSize, onChoose }: PicturesProps) {
  const photoRatio = photo ? photo.width / photo.height : 1;
  const size = canvas ?? patternSize(photoRatio, 1, targetSize);
  return (
    <div className={styles.pictures} style={{ '--ratio': frameRatio(photoRatio) }}>
      <Panel caption="原图" ratio={photoRatio}>
        {photo && <PhotoPicture photo={photo} />}
        {!photo && !busy && (
          <button type="button" className={styles.choose} onClick={onChoose}>
            <Icon name="auto_fix_high" size={32} />
            选择照片
          </button>
        )}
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
        {failure && (
          <p className={styles.failure} role="alert">
            {inPhrases('哎呀，预览出错了～')} {inPhrases(failure)}
          </p>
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

function PhotoPicture({ photo: { pixels } }: { photo: Photo }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useLayoutEffect(() => {
    canvas.current?.getContext('2d')?.putImageData(pixels, 0, 0);
  }, [pixels]);
  return <canvas ref={canvas} width={pixels.width} height={pixels.height} />;
}

interface OptionsProps {
  options: PhotoConvertState;
  /** A finger is moving a slider. */
  onMove: (option: Partial<PhotoConvertState>) => void;
  /** An option is chosen; without one, the last that was moved. */
  onChoose: (option?: Partial<PhotoConvertState>) => void;
}

function Options({ options, onMove, onChoose }: OptionsProps) {
  const { targetSize, maxColors, dither, series } = options;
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
          onChange={(targetSize) => onMove({ targetSize })}
          onRelease={onChoose}
        />
        <OptionSlider
          icon="color_lens"
          label="颜色数量"
          text={`${maxColors} 色`}
          min={5}
          max={40}
          step={1}
          value={maxColors}
          onChange={(maxColors) => onMove({ maxColors })}
          onRelease={onChoose}
        />
        <SwitchRow
          title="Floyd-Steinberg 抖动"
          subtitle="让渐变过渡更自然～"
          checked={dither}
          onChange={(dither) => onChoose({ dither })}
        />
      </SectionCard>
      <SectionCard padding="12px 16px 16px">
        <h2 className={styles.heading}>色卡范围</h2>
        <div className={styles.series}>
          <SeriesChips chosen={series} onChoose={(series) => onChoose({ series })} />
        </div>
      </SectionCard>
    </>
  );
}

function OptionSlider({ icon, ...slider }: ComponentProps<typeof Slider> & { icon: IconName }) {
  return (
    <div className={styles.option}>
      <Icon name={icon} size={18} color="var(--rose)" />
      <b>{slider.label}</b>
      <Slider {...slider} />
      <output aria-hidden="true">{slider.text}</output>
    </div>
  );
}
