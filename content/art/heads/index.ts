/*
 * Turns face descriptions of dogs, cats and other animals into round avatar icons. Each face is
 * measured, scaled to fit a disc, clipped to it and then ringed with a line.
 */
import { cats } from '#content/art/cats/looks';
import { figure } from '#content/art/dogs/figure';
import { extentOf, head } from '#content/art/dogs/head';
import type { Face } from '#content/art/dogs/look';
import { looks } from '#content/art/dogs/looks';
import { area, artSet, clip, ellipse, line, type Picture, picture, put, spot } from '#content/art/kit/index';
import { animals } from './animals';

/** A face on a round, coloured background. */
function portrait(face: Face, light: string, ground: string): Picture {
  const disc = ellipse(60, 60, 56);
  const { side, top } = extentOf(face);
  // The tightest limit wins: a cap of 0.42, the height down to y 90, or the half width. With top
  // -160 and side 110 these are 0.42, 0.4 and 0.51, so the scale is 0.4 and the outline of 4 / 0.4
  // = 10 shrinks back to 4.
  const scale = Math.min(0.42, 100 / (90 - top), 56 / side);
  const inside =
    area(disc, spot(light, ground)) +
    put(60, 64 - ((top + 90) / 2) * scale * 0.9, head(figure(face, { line: 4 / scale })), { scale });
  // The ring comes after the clip, which would otherwise cut off its outer half.
  return picture(120, 120, clip(disc, inside) + line(disc, 5));
}

/**
 * The position sets the icon's name, starting at `icon_1`, so an entry inserted in the middle
 * renames all that follow.
 */
const faces: [face: Face, light: string, ground: string][] = [
  [looks.shiba, '#d8f5ff', '#7fd3f7'],
  [cats.ginger, '#e4ffc9', '#9be07a'],
  [animals.bunny, '#ffe1ea', '#ff9dbb'],
  [animals.panda, '#e4ffc9', '#7dd04f'],
  [animals.fox, '#fff3c4', '#ffd45c'],
  [animals.bear, '#ffe9d2', '#ffb877'],
  [looks.husky, '#e8ddff', '#b48cf2'],
  [animals.koala, '#d3fff5', '#5fd9c6'],
  [animals.tiger, '#d8f5ff', '#58b8e8'],
  [looks.samoyed, '#fff3c4', '#ffcf4f'],
  [cats.smoky, '#ffe1ea', '#ff8fb0'],
  [looks.poodle, '#d3fff5', '#6fdccb'],
];

export default artSet({
  pictures: Object.fromEntries(faces.map((face, i) => [`icon_${i + 1}`, () => portrait(...face)])),
});
