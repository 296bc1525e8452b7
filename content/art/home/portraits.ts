/*
 * Pictures a house from outside, either in its surroundings or alone as a small icon. `SETTINGS`
 * gives each land its shutter colour and the things around the building; `portrait` hands ground,
 * background, building and foreground to one Sketch in that order, while `houseIcon` uses the
 * shutter colour alone. Both let `fitted` bring the finished sketch to the size of the picture.
 */
import type { House } from '../../homes';
import { P, type Picture, picture, put } from '../kit';
import { building, tower } from './buildings';
import * as f from './furniture';
import { lands } from './lands';
import { at, painted } from './place';
import { Sketch, type Thing } from './Sketch';

/** What stands behind and in front of each house in its portrait. */
const SETTINGS: Record<House['land'], readonly [shutters: string, behind: Thing[], front: Thing[]]> = {
  meadow: [
    P.teal.base,
    [at(-50, 250, f.tree(P.green, P.red.base))],
    [
      at(330, 50, f.tree(P.pink)),
      at(124, 290, painted(P.pink.base, f.flowerBed(132, 30))),
      at(54, 310, f.steppingStones(2)),
      at(310, 220, f.bush(P.white)),
    ],
  ],
  beach: [
    P.red.light,
    [at(-50, 260, f.palm)],
    [at(330, 30, painted(P.red.base, f.lighthouse)), at(140, 290, f.surfboards), at(330, 270, painted(P.pink.base, f.parasol))],
  ],
  snow: [P.red.dark, [at(-50, 260, f.fir('snow'))], [at(330, 40, f.fir('snow')), at(150, 296, f.logs), at(320, 260, painted(P.red.base, f.snowman))]],
  park: [
    P.blue.dark,
    [at(0, 200, tower), at(230, 10, tower)],
    [at(190, 320, f.topiary), at(330, 130, f.cypress), at(310, 300, painted(P.cream, f.fountain))],
  ],
};

/**
 * The longer side sets the scale, so nothing sticks out, and the shorter side is centred. A sketch
 * of 200 by 100 in a `size` of 96 with a margin of 4 becomes 88 by 44, placed at 4 and 26.
 */
function fitted({ picture: { svg, w, h } }: Sketch, size: number, margin = 0): string {
  const scale = (size - margin * 2) / Math.max(w, h);
  return put((size - w * scale) / 2, (size - h * scale) / 2, svg, { scale });
}

/** A house seen from outside, on a patch of its land. */
export function portrait({ land, look, facade }: House): Picture {
  const [shutters, behind, front] = SETTINGS[land];
  const ground: Thing = (s) => s.drum(150, 160, -22, 250, 22, lands[land].colour);
  return picture(640, 640, fitted(new Sketch(look, ground, ...behind, building(250, 280, facade, shutters), ...front), 640));
}

/** The house alone, with an outline as thick as that of other icons. */
export function houseIcon({ land, look, facade }: House): Picture {
  // The margin of 4 leaves room for the border, which grows outwards. The filter makes the house's
  // shape solid, blurs it, sharpens the blur into a wider shape and fills that with ink. Its
  // result holds no house any more, which is why the house is drawn a second time on top.
  const house = fitted(new Sketch(look, building(250, 280, facade, SETTINGS[land][0])), 96, 4);
  const border = `<filter id="border"><feComponentTransfer in="SourceAlpha"><feFuncA type="discrete" tableValues="0 1"/></feComponentTransfer><feGaussianBlur stdDeviation="1.6"/><feComponentTransfer result="grown"><feFuncA type="linear" slope="14" intercept="-.6"/></feComponentTransfer><feFlood flood-color="${P.ink}"/><feComposite in2="grown" operator="in"/></filter>`;
  return picture(96, 96, `${border}<g filter="url(#border)">${house}</g>${house}`);
}
