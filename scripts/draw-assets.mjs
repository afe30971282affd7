// Draws the app's own pictures: `node scripts/draw-assets.mjs` writes all of them anew.
// A bead picture is rows of characters, one bead each; change a character to change the picture.
import { writeFileSync } from 'node:fs';
import { crc32, deflateSync } from 'node:zlib';
import { chromium } from '@playwright/test';
import { findChromium } from './setup.mjs';

// A bead's face, the shade around it, and what shows through its hole when that isn't the shade.
const beads = {
  p: ['#ffb6d9', '#e896b8'],
  r: ['#e896b8', '#d4709d'],
  l: ['#ebd6ff', '#d3b5f0'],
  c: ['#fff7f2', '#f3cfd9'],
  y: ['#ffe8a3', '#eec465'],
  b: ['#b8e3ff', '#8fcbf0'],
  g: ['#cfffd9', '#93d9a4'],
  n: ['#4a4a4a', '#2e2e2e'],
  k: ['#4a4a4a', '#2e2e2e', '#fff7f2'],
};

const berry = `
.g.g.g.
rrgggrr
rrrgrrr
rkrrrkr
prrprrp
.rrrrr.
..rrr..`;

/**
 * 24 beads by 42: at 30 pixels a bead they fill 720 × 1260 exactly.
 */
const meadow = `
bbbbbbbbbbbbbbbbbbbbbbbb
ccbbbbbbbbbbbbbbbbbbbbbb
ccccbbbbbbbbbbbbbbbbbbbb
bbbbbbbbbbbbbbbbbcccbbbb
bbbbbbbbbbbbbbbcccccccbb
bbbbbbbbbbbbbbbbbbbbbbbb
bbbbbcccbbbbbbbbbbpbpbbb
bbbcccccccbbbbbbbpppppbb
bbccccccccccbbbbbbpppbbb
bbbbbbbbbbbbbbbbbbbpbbbb
bblbbblbbblbbblbbblbbblb
blblblblblblblblblblblbl
llllllllllllllllllllllll
llllllclllllllclllllllll
lllllllllllllllllllyllll
llyllllllllcclllllllllll
lllllllcllcggcllclllllll
llllllcgcccggcccgcllllll
lllllcrggggggggggrcllcll
llllcrrrggggggggrrrcllll
llllcrrrrggrrggrrrrcllll
lcllcryrrgrrrrgrryrcllll
llllcrrrrrrrrrrrrrrcllll
llllcrrkrrrrrrrrkrrcllll
llllcrrnrrrrrrrrnrrcllll
llllcrpprrnrrnrrpprcllyl
llllcrrrrrrnnrrrrrrcllll
lllllcrrrrrrrrrrrrclllll
lllllcryrrrrrrrryrclllll
llllllcrrryrryrrrcllllll
lllggggcrrrrrrrrcgggllll
lgggggggccrrrrccggggggll
ggggggggggccccgggggggggg
gggcgggggggggggggggggggg
ggcycggggggggggggggpgggg
gggcggggggggggggggpypggg
gggggggggglggggggggpgggg
ggggggggglylgggggggggggg
ggggpggggglggggggggggggg
gggpcpggggggggggcggggggg
ggggpggggggggggcycgggggg
ggggggggggggggggcggggggg`;

/** A bead picture with its middle at (x, y), on a cream ground that stands out by `rim` beads. */
function draw(picture, cell, x, y, rim) {
  // trim() drops the line break after the opening backtick, which would otherwise count as an
  // empty first row. The width comes from the first row alone, so all rows must be equally long.
  const rows = picture.trim().split('\n');
  // The middle of the first bead, not its edge: seven beads of 10.6 around 50 begin at 50 - 6 ×
  // 10.6 / 2 = 18.2.
  const left = x - ((rows[0].length - 1) * cell) / 2;
  const top = y - ((rows.length - 1) * cell) / 2;
  // How far the ground's line runs to a neighbour. Past the end of a row or the last row the
  // letter is undefined and counts as empty; the line of length 0 still paints a dot, thanks to
  // its round ends.
  const reach = (letter = '.') => (letter === '.' ? 0 : cell);
  // Ground and beads are gathered apart, so that the whole ground lies beneath all beads and no
  // rim covers a neighbour.
  let ground = '';
  let front = '';
  rows.forEach((row, j) => {
    [...row].forEach((letter, i) => {
      if (letter === '.') return;
      // Without a third colour the hole shows the shade. A letter that the table lacks throws
      // here.
      const [face, shade, hole = shade] = beads[letter];
      const [cx, cy] = [left + i * cell, top + j * cell];
      // Thick strokes to the next beads leave no notches in the rim.
      ground += `M${cx} ${cy}h${reach(row[i + 1])}M${cx} ${cy}v${reach(rows[j + 1]?.[i])}`;
      front += `<rect x="${cx - cell / 2}" y="${cy - cell / 2}" width="${cell}" height="${cell}"
        rx="${cell * 0.3}" fill="${shade}"/>
        <circle cx="${cx}" cy="${cy}" r="${cell * 0.485}" fill="${face}"/>
        <circle cx="${cx}" cy="${cy}" r="${cell * 0.19}" fill="${hole}"/>`;
    });
  });
  // The line is as wide as a bead plus a rim on both sides: with cell 10.6 and rim 0.36 that is
  // 1.72 × 10.6, about 18.2.
  return `<path d="${ground}" stroke="#fff7f2" stroke-width="${(1 + 2 * rim) * cell}"
    stroke-linecap="round"/>${front}`;
}

/**
 * At this size the farthest beads lie about 38 from the middle and their rims reach 47: within the
 * square, but beyond a circle of radius 40. The maskable icon's beads of 8.6 stay within 38.4.
 */
const icon = `<rect width="100" height="100" rx="20" fill="#ffe8a3"/>
  ${draw(berry, 10.6, 50, 50, 0.36)}`;
// A launcher may cut this one down to the circle that fills its middle 80 %.
const maskableIcon = `<rect width="100" height="100" fill="#ffe8a3"/>
  ${draw(berry, 8.6, 50, 50, 0.36)}`;

/**
 * This and the next drawings are in coordinates of their own, 24 × 24 or 18 × 18. The list of
 * pictures must name the same box, or they come out cropped or too small.
 */
const backArrow = `<path d="M16 3.8 7.8 12l8.2 8.2" fill="none" stroke="#333" stroke-width="2.5"
  stroke-linecap="round" stroke-linejoin="round"/>`;
const tickedBox = `<circle cx="9" cy="9" r="8" fill="#d4709d"/>
  <path d="m5.3 9.3 2.6 2.6 4.9-5.2" fill="none" stroke="#fff" stroke-width="1.8"
  stroke-linecap="round" stroke-linejoin="round"/>`;
/**
 * 7.3 and half of the line's 1.4 make 8, the radius of the ticked one, so both look equally large.
 */
const emptyBox = '<circle cx="9" cy="9" r="7.3" fill="#fff" stroke="#a87f96" stroke-width="1.4"/>';

/**
 * The tail comes first, so that the circle covers where they join.
 */
const talkingBead = `<path d="M4 15 2.6 22.2 10 20Z" fill="#35b653" stroke="#35b653"
  stroke-width="1.5" stroke-linejoin="round"/>
  <circle cx="12" cy="11.5" r="10.5" fill="#35b653"/>
  <circle cx="12" cy="11.5" r="4" fill="#f1fcf8"/>`;
const smilingBead = `<circle cx="12" cy="12" r="11" fill="#4cafe9"/>
  <circle cx="8" cy="10" r="1.7" fill="#fff"/><circle cx="16" cy="10" r="1.7" fill="#fff"/>
  <path d="M7.8 14.5a5 5 0 0 0 8.4 0" fill="none" stroke="#fff" stroke-width="1.9"
  stroke-linecap="round"/>`;

// File, width and height in pixels, the drawing, and the width and height that it is drawn in.
const pictures = [
  ['public/icon-192.png', 192, 192, icon, 100, 100],
  ['public/icon-512.png', 512, 512, icon, 100, 100],
  ['public/icon-maskable-512.png', 512, 512, maskableIcon, 100, 100],
  ['assets/app_icon.png', 240, 240, icon, 100, 100],
  ['assets/images/default_logo.png', 225, 225, draw(berry, 13, 50, 50, 0.3), 100, 100],
  ['assets/images/image_open.png', 720, 1260, draw(meadow, 30, 360, 630, 0.3), 720, 1260],
  ['assets/images/ic_back.png', 105, 105, backArrow, 24, 24],
  ['assets/images/ic_get.png', 54, 54, tickedBox, 18, 18],
  ['assets/images/ic_square.png', 54, 54, emptyBox, 18, 18],
  ['assets/images/ic_wd_dl_wx.webp', 72, 72, talkingBead, 24, 24],
  ['assets/images/ic_wd_dl_qq.webp', 72, 72, smilingBead, 24, 24],
];

/** A PNG of the 256 commonest colours: a third of the size that the browser would write. */
function encodePng(width, height, pixels) {
  // A pixel is one 32-bit number that holds all four channels, so equal colours are equal keys.
  const counts = new Map();
  for (const pixel of pixels) counts.set(pixel, (counts.get(pixel) ?? 0) + 1);
  const colors = [...counts.keys()].sort((a, b) => counts.get(b) - counts.get(a));
  const palette = colors.slice(0, 256);
  // Red is in the lowest byte, as the canvas's RGBA bytes were read in little-endian order:
  // 0xffd9b6ff gives 255, 182, 217, 255.
  const channels = (pixel) => [0, 8, 16, 24].map((shift) => (pixel >>> shift) & 255);
  const distance = (a, b) => Math.hypot(...channels(a).map((value, i) => value - channels(b)[i]));
  // On a tie the commoner colour stays, since only a smaller distance replaces it. Alpha counts
  // like the other channels.
  const nearest = (color) =>
    palette.reduce((best, next) => (distance(next, color) < distance(best, color) ? next : best));
  const indexes = new Map(palette.map((color, index) => [color, index]));
  // Colours past the first 256 borrow the index of their nearest, so every pixel finds an index
  // that fits a byte.
  for (const color of colors.slice(256)) indexes.set(color, indexes.get(nearest(color)));

  // Each line of a PNG begins with a byte for its filter; left at 0, it means none. That shifts
  // the pixels: at width 192, pixel 192 opens the second line and goes to byte 194, behind the
  // filter byte at 193.
  const lines = Buffer.alloc((width + 1) * height);
  pixels.forEach((pixel, i) => {
    lines[i + Math.floor(i / width) + 1] = indexes.get(pixel);
  });
  // The first eight bytes are room for width and height. The 8 is the bits per pixel and the 3
  // means that pixels are palette indexes.
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 3, 0, 0, 0]);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // The length counts the data only, while the checksum covers the name as well. The 8 extra bytes
  // are these two numbers.
  const chunk = (name, data) => {
    const body = Buffer.concat([Buffer.from(name), data]);
    const frame = Buffer.alloc(body.length + 8);
    frame.writeUInt32BE(data.length, 0);
    body.copy(frame, 4);
    frame.writeUInt32BE(crc32(body), body.length + 4);
    return frame;
  };
  // The format fixes this order: the palette before its alpha values, and both before the pixels.
  // A PLTE entry has no alpha, so tRNS carries it, in the same order of colours.
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('PLTE', Buffer.from(palette.flatMap((color) => channels(color).slice(0, 3)))),
    chunk('tRNS', Buffer.from(palette.map((color) => channels(color)[3]))),
    chunk('IDAT', deflateSync(lines, { level: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** Runs in the browser: the drawing's pixels, or the finished file of a WebP. */
async function paint([svg, isWebp]) {
  const image = new Image();
  // Unencoded, the # of the first colour would end the data and begin a fragment.
  image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await image.decode();
  const canvas = new OffscreenCanvas(image.width, image.height);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  if (!isWebp) {
    const { data } = context.getImageData(0, 0, image.width, image.height);
    // Four bytes become one number here, so the array has one entry per pixel, as encodePng
    // expects.
    return [...new Uint32Array(data.buffer)];
  }
  const blob = await canvas.convertToBlob({ type: 'image/webp', quality: 1 });
  return [...new Uint8Array(await blob.arrayBuffer())];
}

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
// The last two entries of a row land in box and become the viewBox, which scales the drawing to
// the file's pixels: 100 units on 192 pixels is 1.92 each.
for (const [file, width, height, drawing, ...box] of pictures) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"
    viewBox="0 0 ${box.join(' ')}">${drawing}</svg>`;
  const isWebp = file.endsWith('.webp');
  const painted = await page.evaluate(paint, [svg, isWebp]);
  // A WebP arrives as finished bytes, the others as pixels still to be encoded.
  const bytes = isWebp ? Buffer.from(painted) : encodePng(width, height, painted);
  // Resolved from this script's place, so the working directory doesn't matter. The target folders
  // must exist already.
  writeFileSync(new URL(`../${file}`, import.meta.url), bytes);
}
await browser.close();
