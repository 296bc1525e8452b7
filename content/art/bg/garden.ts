/*
 * Paints the home's garden as one tall page by joining SVG strings from the sky to the foreground
 * leaves, so whatever comes later covers what came before. `house`, `window` and `pond` draw
 * around their own origins and `garden` places them. A single `way` serves three purposes: it
 * shapes the path, sorts out the specks on it and keeps the meadow's plants off it. Scattered
 * things take their places from `chance`, which depends on its index alone, so every run gives the
 * same picture.
 */
import { paw } from '../icons/wealth';
import {
  area,
  box,
  clear,
  down,
  ellipse,
  line,
  mix,
  P,
  type Picture,
  picture,
  put,
  rounded,
  slant,
  type Tone,
} from '../kit';
import {
  bush,
  chance,
  cloud,
  fence,
  hill,
  many,
  meadow,
  near,
  pine,
  rays,
  soft,
  sun,
  tree,
  Way,
} from './nature';
import { day } from './park';

/**
 * The origin is the middle of the pane. The blossoms come last and overlap the upper edge of the
 * sill, which starts at y = 40.
 */
const window = (): string =>
  soft(box(-38, -44, 76, 88, 14), '#ffffff', 5) +
  area(box(-29, -35, 58, 70, 8), slant('#fff6c9', '#ffdf8a')) +
  line('M0 -35V35M-29 0H29', 5, '#ffffff') +
  soft(box(-46, 40, 92, 14, 6), down(P.wood.light, P.wood.dark), 4) +
  many(5, (i) => area(ellipse(-34 + i * 17, 36, 10), i % 2 ? P.pink.base : P.red.light));

/**
 * Four rows of eleven arcs. They reach beyond the roof on purpose, so the caller has to clip them.
 */
const tiles = (colour: string): string =>
  many(44, (i) => {
    // Odd rows shift by 29, half a tile. For i = 12 the row and column are both 1, so the arc
    // starts at (-203, -250).
    const row = Math.floor(i / 11);
    return line(`M${-290 + (i % 11) * 58 + (row % 2) * 29} ${-284 + row * 34}q29 26 58 0`, 4, colour, 0.45);
  });

/** The family's house, its door step at the origin, 560 wide. */
export function house(roof: Tone): string {
  // Used both as the painted roof and as the clip for its tiles, so the two can't drift apart. At
  // its foot it is 584 wide and overhangs the walls by 52 on each side.
  const roofShape = rounded(
    [
      [-206, -300],
      [206, -300],
      [292, -152],
      [-292, -152],
    ],
    22,
  );
  // The chimney comes before the roof, which hides its lowest 34 units. The roof likewise covers
  // the top of the walls down to y = -152, so only 12 units of the shaded strip show below the
  // eaves.
  return (
    area(ellipse(0, 4, 310, 26), clear('#1e4a34', 0.24)) +
    soft(box(92, -376, 46, 110, 6), down(P.wood.base, P.wood.dark), 8) +
    soft(box(84, -384, 62, 20, 6), P.wood.light, 5) +
    soft(box(-240, -180, 480, 184, 8), down('#ffe7bd', [P.cream, 35], '#ffe9c6'), 12) +
    area(box(-240, -180, 480, 40), clear('#8b4a26', 0.22)) +
    many(4, (i) => line(`M-236 ${-116 + i * 30}H236`, 3, '#e6c592', 0.5)) +
    `<g>${soft(roofShape, down(roof.light, [roof.base, 40], roof.dark), 12)}<clipPath id="roof-clip"><path d="${roofShape}"/></clipPath><g clip-path="url(#roof-clip)">${tiles(roof.deep)}</g></g>` +
    put(-146, -78, window()) +
    put(146, -78, window()) +
    soft('M-92 -168L0 -246L92 -168L76 -152L0 -212L-76 -152Z', down('#ffffff', '#f4d9b3'), 6) +
    area('M-70 -152L0 -208L70 -152Z', '#ffeccb') +
    put(0, -170, paw(roof.base, 1.15)) +
    soft('M-46 2V-92Q-46 -134 0 -134Q46 -134 46 -92V2Z', '#ffffff', 5) +
    soft('M-36 2V-88Q-36 -122 0 -122Q36 -122 36 -88V2Z', down(P.teal.base, P.teal.dark), 8) +
    area(ellipse(0, -82, 15), slant('#fff6c9', '#ffdf8a')) +
    area(ellipse(22, -42, 5), P.gold.light) +
    soft(box(-66, -4, 132, 16, 7), down(P.grey.light, P.grey.base), 4)
  );
}

/**
 * The stones are painted last because they cover the seam between water and bank.
 */
const pond = (): string =>
  area(ellipse(0, 4, 122, 46), clear('#1e4a34', 0.25)) +
  area(ellipse(0, 0, 122, 44), '#e6d9bf') +
  area(ellipse(0, 2, 104, 34), down('#4fb8e8', '#9be4fb')) +
  line('M-60 -4H-14M10 10H54M-28 14H-8', 4, '#ffffff', 0.7) +
  many(13, (i) => {
    // Thirteen even steps that stop short of a full turn, so no stone repeats the first. The ring
    // of 114 by 40 runs between the water's edge, 104 by 34, and the bank's, 122 by 44.
    const angle = (i / 13) * Math.PI * 2;
    return soft(
      ellipse(Math.cos(angle) * 114, Math.sin(angle) * 40, 16 + chance(i) * 6, 11),
      down(P.grey.light, P.grey.dark),
      5,
    );
  });

/**
 * Starts at y = 800, just behind the door step at (360, 802). The path is 32 wide there and 272
 * wide at y = 1560. Move it together with the house.
 */
const way = new Way(360, 800, 1560, 120);

/** The home's garden: the house at the back, and a lawn for the things that the player rebuilds. */
export function garden(): Picture {
  const { leaf, lawn, sky, wood } = day;
  const puff = cloud();
  // Each hill is filled down to the page's lower edge, so things on the horizon must be added
  // before the hill that stands in front of them. The fences stand at y = 776, and the lawn's
  // crest, at 768 to 774, then hides their feet.
  const svg =
    area('M0 0H720V1560H0Z', down([sky[0]!, 0], [sky[1]!, 24], [sky[2]!, 44])) +
    put(216, 190, sun(day.light)) +
    put(216, 190, `<g opacity=".16">${rays(day.light, 12, 900)}</g>`) +
    put(560, 230, puff) +
    put(250, 330, puff, { scale: 0.6, opacity: 0.85 }) +
    put(690, 420, puff, { scale: 0.7, opacity: 0.85 }) +
    hill(
      [
        [0, 640],
        [160, 590],
        [360, 650],
        [560, 580],
        [720, 620],
      ],
      1560,
      down([mix(day.far.light, sky[2]!, 0.4), 0], [day.far.base, 40]),
    ) +
    many(8, (i) => put(20 + i * 98, 690 - chance(i) * 20, pine(day.far), { scale: 0.6 })) +
    hill(
      [
        [0, 700],
        [200, 672],
        [520, 690],
        [720, 668],
      ],
      1560,
      down([day.middle.light, 0], [day.middle.base, 30]),
    ) +
    put(36, 760, tree(leaf), { scale: 1.5 }) +
    put(690, 764, tree(leaf), { scale: 1.6 }) +
    put(-14, 776, fence(6, wood)) +
    put(546, 776, fence(6, wood)) +
    hill(
      [
        [0, 772],
        [240, 768],
        [480, 768],
        [720, 774],
      ],
      1560,
      down([lawn.light, 0], [lawn.base, 30], [lawn.dark, 100]),
    ) +
    area('M-40 950Q200 880 420 950T760 960V1080Q500 1000 300 1060T-40 1070Z', lawn.light, 0.4) +
    area('M-40 1270Q160 1190 400 1260T760 1250V1380Q560 1320 340 1390T-40 1390Z', lawn.light, 0.28) +
    area(way.shape(0.1), lawn.dark, 0.45) +
    area(way.shape(), down('#ffefc9', '#f3d198')) +
    many(30, (i) => {
      // Candidates lie 24 apart from y = 840 to 1536 and grow towards the viewer, with x anywhere
      // on the page.
      const [x, y] = [chance(i + 30) * 720, 840 + i * 24];
      // Those beside the path are dropped, so fewer than 30 may appear. `has` accepts 1.25 times
      // the path's half width, so a speck can also lie on its border.
      return way.has(x, y) ? area(ellipse(x, y, 9 + i * 0.6, 4 + i * 0.3), clear('#c99a5e', 0.4)) : '';
    }) +
    put(360, 802, house(P.red)) +
    put(92, 826, bush(leaf, P.pink.light), { scale: 0.74 }) +
    put(634, 828, bush(leaf, '#ffffff'), { scale: 0.74 }) +
    meadow(860, 1540, 54, clear(lawn.dark, 0.75), ['#ffffff', P.pink.light, P.gold.light], way) +
    put(600, 980, pond()) +
    put(10, 1560, near(leaf), { scale: 1.2 }) +
    put(712, 1560, near(leaf), { scale: 1.2 });
  return picture(720, 1560, svg);
}
