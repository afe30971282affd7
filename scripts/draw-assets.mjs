// Draws the app's own pictures: `node scripts/draw-assets.mjs` writes all of them anew.
// A bead picture is rows of characters, one bead each; change a character to change the picture.
import { writeFileSync } from 'node:fs';
import { crc32, deflateSync } from 'node:zlib';
import { chromium } from '@playwright/test';

// The face of a bead, and the shade of its hole and of the gaps around it.
const beads = {
  p: ['#ffb6d9', '#e896b8'],
  r: ['#e896b8', '#d4709d'],
  c: ['#fff7f2', '#f3cfd9'],
  y: ['#ffe8a3', '#eec465'],
  g: ['#cfffd9', '#93d9a4'],
  k: ['#4a4a4a', '#fff7f2'],
};

const berry = `
.g.g.g.
rrgggrr
rrrgrrr
rkrrrkr
prrprrp
.rrrrr.
..rrr..`;

/** The beads of a picture, each `cell` wide, with the picture's middle at (x, y). */
function draw(picture, cell, x, y, rim = 0) {
  const rows = picture.trim().split('\n');
  const left = x - (rows[0].length * cell) / 2;
  const top = y - (rows.length * cell) / 2;
  const layers = ['', '', ''];
  rows.forEach((row, j) => {
    [...row].forEach((letter, i) => {
      if (letter === '.') return;
      const [face, shade] = beads[letter];
      const square = `<rect x="${left + i * cell}" y="${top + j * cell}" width="${cell}"
        height="${cell}" rx="${cell * 0.3}"`;
      const circle = `<circle cx="${left + (i + 0.5) * cell}" cy="${top + (j + 0.5) * cell}"`;
      layers[0] += `${square} fill="#fff7f2" stroke="#fff7f2" stroke-width="${rim * cell * 2}"/>`;
      layers[1] += `${square} fill="${letter === 'k' ? '#2e2e2e' : shade}"/>`;
      layers[2] += `${circle} r="${cell * 0.485}" fill="${face}"/>`;
      layers[2] += `${circle} r="${cell * 0.19}" fill="${shade}"/>`;
    });
  });
  return layers.join('');
}

const ground = '#ffe8a3';
const mark = `<rect width="100" height="100" rx="20" fill="${ground}"/>${draw(berry, 10.4, 50, 50, 0.36)}`;
const maskable = `<rect width="100" height="100" fill="${ground}"/>${draw(berry, 8.5, 50, 50, 0.36)}`;

// File, width and height in pixels, the drawing, and the width and height that it is drawn in.
const pictures = [
  ['public/icon-192.png', 192, 192, mark, 100, 100],
  ['public/icon-512.png', 512, 512, mark, 100, 100],
  ['public/icon-maskable-512.png', 512, 512, maskable, 100, 100],
  ['assets/app_icon.png', 240, 240, mark, 100, 100],
];

/** A PNG of the 256 commonest colours: a third of the size that the browser would write. */
function encodePng(width, height, pixels) {
  const counts = new Map();
  for (const pixel of pixels) counts.set(pixel, (counts.get(pixel) ?? 0) + 1);
  const colours = [...counts.keys()].sort((a, b) => counts.get(b) - counts.get(a));
  const palette = colours.slice(0, 256);
  const channels = (pixel) => [0, 8, 16, 24].map((shift) => (pixel >>> shift) & 255);
  const distance = (a, b) => Math.hypot(...channels(a).map((value, i) => value - channels(b)[i]));
  const nearest = (colour) =>
    palette.reduce((best, next) => (distance(next, colour) < distance(best, colour) ? next : best));
  const indexes = new Map(palette.map((colour, index) => [colour, index]));
  for (const colour of colours.slice(256)) indexes.set(colour, indexes.get(nearest(colour)));

  const lines = Buffer.alloc((width + 1) * height);
  pixels.forEach((pixel, i) => {
    lines[i + Math.floor(i / width) + 1] = indexes.get(pixel);
  });
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 3, 0, 0, 0]);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  const chunk = (name, data) => {
    const body = Buffer.concat([Buffer.from(name), data]);
    const frame = Buffer.alloc(body.length + 8);
    frame.writeUInt32BE(data.length, 0);
    body.copy(frame, 4);
    frame.writeUInt32BE(crc32(body), body.length + 4);
    return frame;
  };
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('PLTE', Buffer.from(palette.flatMap((colour) => channels(colour).slice(0, 3)))),
    chunk('tRNS', Buffer.from(palette.map((colour) => channels(colour)[3]))),
    chunk('IDAT', deflateSync(lines, { level: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** Runs in the browser: the drawing's pixels, or the finished file of a WebP. */
async function paint([svg, isWebp]) {
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await image.decode();
  const canvas = new OffscreenCanvas(image.width, image.height);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  if (!isWebp) {
    const { data } = context.getImageData(0, 0, image.width, image.height);
    return [...new Uint32Array(data.buffer)];
  }
  const blob = await canvas.convertToBlob({ type: 'image/webp', quality: 0.9 });
  return [...new Uint8Array(await blob.arrayBuffer())];
}

const browser = await chromium.launch({ executablePath: '/usr/bin/chromium' });
const page = await browser.newPage();
for (const [file, width, height, drawing, ...box] of pictures) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"
    viewBox="0 0 ${box.join(' ')}">${drawing}</svg>`;
  const isWebp = file.endsWith('.webp');
  const painted = await page.evaluate(paint, [svg, isWebp]);
  const bytes = isWebp ? Buffer.from(painted) : encodePng(width, height, painted);
  writeFileSync(new URL(`../${file}`, import.meta.url), bytes);
}
await browser.close();
