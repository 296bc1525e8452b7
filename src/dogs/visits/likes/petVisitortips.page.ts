/*
 * Lays out the strip for flying likes, and the hidden box that each tip is made from. The strip
 * reaches 140 beyond both sides of the 720 wide page, so tips start and end out of sight. The box
 * has no width of its own: `FlyTip` sets it to suit the text, and the panel stretches along.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, colors, image, label, playerHead } from '#ui/kit';

/**
 * `FlyTip` spells out this path and the name `msgBox` to make its copies.
 */
export const path = 'game/petBreed/petVisitortips';
export const bundle = 'PetVisitor';

/** The template of a flying tip. */
const msgBox = box(
  { name: 'msgBox', height: 76, visible: false },
  image('game/common/panel_white.png', { left: 0, right: 0, height: 76 }),
  playerHead({ name: 'msgHead', size: 64, x: 10, y: 4, mouseEnabled: false }),
  image('game/icons/heart.png', { x: 52, y: 44, width: 34, height: 34 }),
  label('heading', '', { name: 'text01', x: 96, y: 22, fontSize: 26 }),
  box(
    { name: 'boxItem', y: 14, width: 116, height: 44 },
    image('game/icons/coin.png', { name: 'imgRewards', width: 44, height: 44 }),
    label('heading', '', { name: 'textNum', x: 46, y: 8, width: 70, fontSize: 24, color: colors.gold }),
  ),
);

/** The lanes in which the likes of the player's yard fly by. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseEnabled: false },
  child: [box({ var: 'screen', x: -140, y: 200, width: 1000, height: 450 }), msgBox],
} satisfies PageLayout<Words>;
