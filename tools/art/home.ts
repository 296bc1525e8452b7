/*
 * Lays the tiles and furniture of one house into a single SVG and renders it to a PNG. The map
 * gives the background; the chosen look selects the furniture rows.
 */
import { writeFileSync } from 'node:fs';
import sets from '#content/art/home/index';
import { type Picture, put } from '#content/art/kit/index';
import { houses, stepsOf } from '#content/homes/index';
import { tiledMap } from '#content/homes/map';
import { positionsOf } from '#content/homes/positions';
import { documentOf, render } from './draw';

/**
 * Composes a house from its map and its furniture rows, as the game does:
 * `npx tsx tools/art/home.ts HOUSE before|_1|_1_a|_1_b|_x out.png [scale]`
 */
const [id = '1', look = '_1', file = 'out.png', scale = '0.6'] = process.argv.slice(2);
const house = houses[Number(id) - 1]!;
const map = tiledMap(house);
/**
 * Holds functions, so a drawing is made only when its path is looked up.
 */
const images = new Map<string, () => Picture>(
  sets.flatMap((set) =>
    Object.entries(set.pictures).map(([name, draw]) => [`${set.name}/${name}.png`, draw] as const),
  ),
);

/** An image with the point `anchor` of its lower edge at x, y. */
function image(path: string, x: number, y: number, anchor = 0): string {
  // With an anchor of 0.5, a 100 by 40 image at 200, 300 is put at 150, 260.
  const { w, h, svg } = images.get(path)!();
  return put(x - w * anchor, y - h, svg);
}

/**
 * A gid counts from 1, the tiles from 0.
 */
const tile = (gid: number, x: number, y: number) =>
  image(`home/${map.tilesets[0]!.tiles[gid - 1]!.image}`, x, y);
/**
 * The row gets 1 added because `image` expects the lower edge of a cell.
 */
const background = map.layers.flatMap((layer) =>
  'data' in layer
    ? layer.data.map((gid, i) =>
        tile(gid, (i % map.width) * map.tilewidth, (Math.floor(i / map.width) + 1) * map.tileheight),
      )
    : layer.objects.map(({ gid, x, y }) => tile(gid, x, y)),
);
const furniture = house.areas
  .flatMap((area) =>
    stepsOf(area).flatMap((step) => {
      // Takes at most one row for each step: that of the look, else `_1`; for `before` the one
      // without a suffix, else `_0`.
      const rows = positionsOf(house, area, step);
      return (look === 'before' ? ['', '_0'] : [look, '_1'])
        .flatMap((suffix) => rows[step.prefix + suffix] ?? [])
        .slice(0, 1);
    }),
  )
  .sort((a, b) => a.iDepth - b.iDepth)
  .map(({ cRes, cPos }) => image(cRes, cPos[0], cPos[1], 0.5));

/**
 * Furniture follows the background in rising iDepth, so later pieces cover earlier ones.
 */
const whole = {
  w: map.width * map.tilewidth,
  h: map.height * map.tileheight,
  svg: [...background, ...furniture].join(''),
};
writeFileSync(file, (await render(documentOf(whole), Number(scale), false)).png);
