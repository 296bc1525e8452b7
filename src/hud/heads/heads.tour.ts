/*
 * Lays out avatars in three sizes, six heads to a size, so that their pictures and frames can be
 * compared. The atlases are loaded and HeadCommand is registered before the first head is built,
 * and time then advances by 1000 before the stop ends.
 */
import { buildNode, type LayoutNode, loadAll } from '#engine';
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { tourScene } from '#tools/tour/tourScene';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { playerHead } from '#ui/kit';
import { HeadCommand } from './HeadCommand';

/** Avatars as pages show them, large and small, each with its frame. */
async function heads(): Promise<void> {
  const scene = await tourScene(0xfff1d8);
  await new Promise((done) =>
    loadAll(['game/heads.atlas', 'game/dress.atlas', 'game/effect.atlas'], scene, done),
  );
  HeadCommand.register();
  for (const [row, size] of [150, 88, 64].entries()) {
    for (let column = 0; column < 6; column++) {
      const head = scene.addChild(buildNode<PlayerHeadBox>(playerHead({ size }) as LayoutNode));
      // The large heads wrap after three and take two lines, while each smaller size gets one.
      // Column 4 of row 0 lands at x 270, y 310.
      const [across, down] = row === 0 ? [column % 3, Math.floor(column / 3)] : [column, row + 1];
      head.pos(50 + across * (row === 0 ? 220 : 112), [70, 310, 560, 720][down]!);
      head.skin = `game/heads/icon_${column + 1 + row * 3}.png`;
      Object.assign(head, { frameType: column < 5 ? String(70001 + column) : '', extParam: column * 3 });
    }
  }
  await advance(1000);
}

export default { 'hud/heads': heads } satisfies TourStops;
