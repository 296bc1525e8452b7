/*
 * Builds the reward layer that lies over a page, along with its opening and closing animations.
 * The numbered ids tie pieces to their tracks. The names must match what the RewardPanel class
 * uses: it fills the two cards, plays `jiesuan` on showing and plays `jiesuan2` after the collect
 * click.
 */
import type { PicturePath } from '#content/art/paths';
import { box, centredAt, image, label, move, moved, type Piece, ribbon, row, type Text, timeline } from '#ui/kit';
import { around, confirm, fadeIn, grow, layer, type Motion, type Part, rays } from '../../events/layout/pieces';

const [PANEL, RAYS, TITLE, FIRST, SECOND, DONE] = [20, 21, 22, 23, 24, 25];

const card = (x: number, icon: PicturePath, name: string): Piece =>
  row(
    'gold',
    around(x, 660, 240, 250),
    image(icon, { centerX: 0, top: 26, width: 130, height: 130 }),
    label('heading', '', { var: name, left: 18, right: 18, top: 170, fontSize: 40, align: 'center' }),
  );

/** Coins and strength over the whole page. `prelude` plays for `delay` frames before they appear. */
export function rewardPanel(title: Text, delay = 0, prelude: Motion = {}, ...child: Piece[]): Part {
  const node = layer(
    { var: 'box_order_success', mouseEnabled: true },
    image('game/common/white.png', { ...around(360, 640, 4000, 4000), tint: '#2b1136', alpha: 0.86, mouseEnabled: true }),
    rays(RAYS, 360, 640, 1200),
    ...child,
    moved(TITLE, ribbon(title, { ...centredAt(360, 420), width: 580 })),
    moved(FIRST, card(226, 'game/icons/coin.png', 'rewardGold')),
    moved(SECOND, card(494, 'game/icons/strength.png', 'rewardStrength')),
    moved(DONE, box({ width: 720, y: 860 }, confirm({ var: 'btnCollect' }, { cn: '收下', en: 'Collect' }))),
  );
  // A `delay` of 38 gives the title frame 38, the cards 46 and 52, and the button 68. The prelude
  // is spread last, so a track under one of the ids 21 to 25 would replace the one here.
  return {
    node: moved(PANEL, node),
    animations: [
      timeline('jiesuan', {
        [PANEL]: { alpha: move(0, [8, 1]) },
        [RAYS]: { rotation: move(0, [delay + 44, 50, 'quadOut']) },
        [TITLE]: grow(delay),
        [FIRST]: grow(delay + 8, 18),
        [SECOND]: grow(delay + 14, 18),
        [DONE]: fadeIn(delay + 30),
        ...prelude,
      }),
      timeline('jiesuan2', { [PANEL]: { alpha: move(1, [14, 0]) } }),
    ],
  };
}
