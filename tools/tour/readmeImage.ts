import sharp from 'sharp';
import { PHONE } from '../shared/chromium';
import { screenshotPath } from './screenshots';

/** The stops that the README shows, from left to right. */
export const README_STOPS = ['showcase/board', 'showcase/home', 'showcase/yard', 'showcase/puppy'];

const FILE = 'docs/screens.jpg';
const WIDTH = 300;
const HEIGHT = Math.round((WIDTH * PHONE.height) / PHONE.width);
const GAP = 8;

/** Puts the English screenshots of these stops side by side. Returns the image's path. */
export async function writeReadmeImage(): Promise<string> {
  const screens = README_STOPS.map(async (name, index) => ({
    input: await sharp(screenshotPath(name, 'en', PHONE))
      .resize(WIDTH, HEIGHT)
      .toBuffer(),
    left: index * (WIDTH + GAP),
    top: 0,
  }));
  const width = screens.length * (WIDTH + GAP) - GAP;
  await sharp({ create: { width, height: HEIGHT, channels: 3, background: '#ffffff' } })
    .composite(await Promise.all(screens))
    .jpeg({ quality: 82, mozjpeg: true })
    .toFile(FILE);
  return FILE;
}
