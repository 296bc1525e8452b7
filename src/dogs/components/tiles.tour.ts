/*
 * Lays out eight dog tiles in one scene to show several of the cases that `showDogTile` tells
 * apart. The assets are loaded first, then the line-up gets its colours, and only then is each
 * tile built and filled.
 */
import { buildNode, type LayoutNode, loadAll } from '#engine';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import { CharColorRender } from '#ui/CharColorRender';
import { dogTile, tileAssets } from '../kit';
import { showDogTile, type TileDog } from '../widgets';

const dog = (type: string, tag: string, evaluate: number, more: Partial<TileDog> = {}): TileDog => ({
  type,
  tag,
  evaluate,
  char: [{ type: tag, level: 3 } as never],
  ...more,
});

/** The dogs of a line-up, and below them the same kind of tile elsewhere. */
const lineUp = [
  dog('1001', '1', 10),
  dog('1002', '1', 6),
  dog('1001', '5', 4, { hp: 0 }),
  dog('1004', '7', 8),
];
const alone = [
  dog('1003', '8', 9, { level: 24, rank: 2 }),
  dog('1005', '2', 1),
  dog('1002', '4', 7, { clothes_id: 65201 }),
  null,
];

export default {
  'dogs/tiles': async () => {
    const scene = await tourScene();
    await new Promise((resolve) => loadAll([...tileAssets, 'game/common.atlas'], scene, resolve));
    // `showDogTile` reads the colours from the dogs themselves, so this must run before it. The
    // dogs in `alone` get none and keep their trait's own plate.
    CharColorRender.getInstance().genColor(lineUp);
    for (const [i, shown] of [...lineUp, ...alone].entries()) {
      const tile = scene.addChild(buildNode(dogTile() as LayoutNode));
      // Four to a row: index 5 lands at x 190, y 630.
      tile.pos(16 + (i % 4) * 174, 400 + Math.floor(i / 4) * 230);
      showDogTile(tile, shown);
    }
  },
} satisfies TourStops;
