/*
 * Builds the pieces of a fight's result that pages share: the scene of the outcome, the light
 * turning behind it, and the box for one player. `outcome` scales around the middle of the 720
 * wide page: at scale 0.5 the inner box starts at x 180 and is drawn 360 wide, so it ends at 540.
 * The outer box shrinks only in height, to 320.
 */
import { box, image, label, middle, move, moved, type Piece, playerHead, playerName, timeline } from '#ui/kit';

/**
 * Links the light's image to its timeline. Both must use the same number, or the timeline has
 * nothing to turn.
 */
const LIGHT = 10;

/** The files that `showOutcome` draws from. */
export const outcomeAssets = ['game/dogBattle.atlas', 'game/scaleGradient.atlas'];

/** Cheering or sad dogs under a ribbon, 720 by 640, which `showOutcome` fills in. */
export const outcome = (scale = 1): Piece =>
  box(
    { width: 720, height: 640 * scale },
    box(
      { var: 'boxWin', x: 360 * (1 - scale), width: 720, height: 640, scaleX: scale, scaleY: scale },
      moved(LIGHT, image('game/scaleGradient/img_victory04.png', { x: 360, y: 330, ...middle })),
      image('game/scaleGradient/img_victory02.png', { x: 360, y: 190, ...middle }),
      image('game/scaleGradient/img_victory03.png', { x: 360, y: 330, ...middle, scaleX: 1.35, scaleY: 1.35 }),
      image('game/dogBattle/img_victory01.png', { x: 360, y: 96, ...middle }),
      image('game/scaleGradient/img_victory05.png', { x: 360, y: 440, ...middle }),
      label('title', '', { var: 'labTitle', x: 180, y: 148, width: 360, height: 70, align: 'center', fontSize: 52 }),
    ),
  );

/** Turns the light behind the winners. */
export const winnersLight = timeline('loop', { [LIGHT]: { rotation: move(0, [900, 360]) } });

/** One of the two players, 240 by 230, with their family. */
export function fighter(name: string, x: number, y: number): Piece {
  // Only the box gets a `var`, from the caller, because a page holds two fighters whose inner
  // names are the same. The head is centred: 66 + 108 + 66 is 240.
  return box(
    { var: name, x, y, width: 240, height: 230 },
    playerHead({ name: 'box_ava', size: 108, x: 66, y: 8 }),
    playerName({
      name: 'labelName',
      width: 240,
      y: 134,
      height: 36,
      align: 'center',
      valign: 'middle',
      color: '#ffffff',
      fontSize: 29,
      maxLength: 8,
      overflow: 'shrink',
    }),
    image('game/icons/home.png', { name: 'unionIcon', y: 176, width: 34, height: 34 }),
    label('number', '', { name: 'star_num', y: 178, height: 32, fontSize: 23, color: '#ffe3b0' }),
  );
}
