/*
 * Builds the hub's top card as a single box. Children are drawn in the order they are listed, so
 * the backdrop comes first and everything else lies over it. Parts with a var are reached through
 * the view, while a button's inner icon has only a name and is found through its button. The place
 * label and the edit button take up the same area, with the button on top when both are visible.
 */
import type { PicturePath } from '#content/art/paths';
import { badge, box, genderBadge, image, label, moved, type Piece, playerHead, playerName } from '#ui/kit';
import { SHEET } from './sizes';

/** Ids of the speech bubbles, which bob. */
export const [BARK, PURR] = [10, 11];

/**
 * The icon is 42 wide at x 13, which leaves 13 on either side of the 68 wide button. Pieces in
 * `over` come after the icon and so are drawn on top of it, as the red badge must be. Callers
 * space the buttons 76 apart, which leaves gaps of 8.
 */
function roundButton(name: string, icon: PicturePath, x: number, ...over: Piece[]): Piece {
  return {
    type: 'Button',
    props: { var: name, skin: 'game/common/btn_round_white.png', x, y: 118, width: 68, height: 68 },
    child: [image(icon, { name: 'icon', x: 13, y: 10, width: 42, height: 42 }), ...over],
  };
}

/**
 * With these anchors, x and y give the middle of the bubble's bottom edge instead of its top left
 * corner.
 */
const speech = (skin: PicturePath, compId: number, x: number, y: number): Piece => moved(compId, image(skin, { x, y, anchorX: 0.5, anchorY: 1 }));

/** The player's own card and settings, before a fence over which two pets are chatting. */
export const header = box(
  { var: 'box_info', x: SHEET.x, y: 30, width: SHEET.width, height: 196 },
  image('game/socialHub/header.png'),
  speech('game/socialHub/bark.png', BARK, 462, 62),
  speech('game/socialHub/purr.png', PURR, 556, 70),
  playerHead({ var: 'head', size: 100, x: 26, y: 26 }),
  { type: 'Image', props: { var: 'titleSystem', x: 76, y: 158, anchorX: 0.5, anchorY: 0.5, scaleX: 0.62, scaleY: 0.62 } },
  genderBadge({ var: 'gender', x: 172, y: 46 }),
  playerName({ var: 'labName', x: 204, y: 26, fontSize: 32, maxLength: 6 }),
  label('body', '', { var: 'lab_place', x: 152, y: 74, width: 250, fontSize: 24 }),
  {
    type: 'Button',
    props: { var: 'btnbianji', skin: 'game/socialHub/pill.png', x: 150, y: 68, width: 190, height: 46 },
    child: [
      image('game/dress/pencil.png', { x: 8, y: 4, width: 36, height: 36 }),
      label('body', { cn: '编辑资料', en: 'Edit profile' }, { x: 46, y: 8, width: 132, fontSize: 23, align: 'center' }),
    ],
  },
  roundButton('btn_music', 'game/icons/music_on.png', 150),
  roundButton('btn_soundeffect', 'game/icons/sound_on.png', 226),
  roundButton(
    'btnUserCenter',
    'game/icons/settings.png',
    302,
    badge({ var: 'imgKefuRed', width: 26, height: 26, right: -2, top: -2, visible: false }),
  ),
);
