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
    [at(-40, 220, tower, -20), at(240, -40, tower, -20)],
    [at(0, 310, f.topiary), at(330, 130, f.cypress), at(300, 330, painted(P.cream, f.fountain))],
  ],
};

/** A house seen from outside on a patch of its land, fitted into a square. */
export function portrait({ land, look, facade }: House, size: number): Picture {
  const [shutters, behind, front] = SETTINGS[land];
  const { colour } = lands[land];
  const ground: Thing = (s) => s.drum(150, 160, -22, 250, 22, colour);
  const { svg, w, h } = new Sketch(look, ground, ...behind, building(250, 280, facade, shutters), ...front).picture;
  const scale = size / Math.max(w, h);
  return picture(size, size, put((size - w * scale) / 2, (size - h * scale) / 2, svg, { scale }));
}
