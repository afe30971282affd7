import { createStore, type StoreApi } from 'zustand';
import { showFailure } from '../../app/toast';
import { type ColorSeries, filterColorSeries } from '../../palette/catalogue';
import { convertPixels, patternSize } from '../../palette/conversion';
import { openPhoto, type Photo, scalePhoto } from '../../platform/photo';
import type { BeadCanvas } from '../canvas';

export interface PhotoConvertState {
  /** How many cells the longer side gets. */
  readonly targetSize: number;
  readonly maxColors: number;
  readonly dither: boolean;
  readonly series: ColorSeries;
  /** Missing until it is decoded, and when it can't be. */
  readonly photo?: Photo;
  /** The pattern made last. It fits the options only while nothing is `busy`. */
  readonly preview?: BeadCanvas;
  readonly busy: boolean;
}

export interface PhotoConversion extends StoreApi<PhotoConvertState> {
  runPreviewConversion(): Promise<void>;
  /** The page is closed: nothing that happens from now on is told. */
  dispose(): void;
}

/** Decodes a photo once, and keeps a pattern of it that follows the options. */
export function startConversion(file: Blob): PhotoConversion {
  const store = createStore<PhotoConvertState>(() => ({
    targetSize: 40,
    maxColors: 20,
    dither: true,
    series: 'all',
    busy: false,
  }));
  const { getState, setState } = store;
  const opening = openPhoto(file);
  let outdated = false;
  let disposed = false;

  const convert = async () => {
    const photo = await opening;
    setState({ photo });
    setState({ preview: await convertImageToPattern(photo, getState()) });
  };

  /** One at a time. What changes meanwhile is converted as soon as the last run has ended. */
  const runPreviewConversion = async () => {
    outdated = true;
    if (getState().busy) return;
    setState({ busy: true });
    while (outdated && !disposed) {
      outdated = false;
      try {
        await convert();
      } catch (error) {
        if (!disposed) showFailure('哎呀，预览出错了', error);
      }
    }
    setState({ busy: false });
  };

  runPreviewConversion();
  return {
    ...store,
    runPreviewConversion,
    dispose: () => {
      disposed = true;
    },
  };
}

/** Turns a photo into a canvas as the options say. */
async function convertImageToPattern(
  photo: Photo,
  { targetSize, maxColors, dither, series }: PhotoConvertState,
): Promise<BeadCanvas> {
  const { width, height } = patternSize(photo.width, photo.height, targetSize);
  const image = await scalePhoto(photo, width, height);
  return convertPixels(image, filterColorSeries(series), maxColors, dither);
}
