/** For what was stored: a damaged number mustn't make a picture of a billion columns. */
export const isSide = (value: number): boolean =>
  Number.isInteger(value) && value > 0 && value <= 1000;

/** A picture of one pixel for each bead. Colours are 0xAARRGGBB; 0 leaves a cell see-through. */
export function beadImage(
  width: number,
  height: number,
  colorAt: (x: number, y: number) => number,
): ImageData {
  const image = new ImageData(width, height);
  const pixels = new DataView(image.data.buffer);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const color = colorAt(x, y);
      pixels.setUint32(4 * (y * width + x), (color << 8) | (color >>> 24));
    }
  }
  return image;
}
