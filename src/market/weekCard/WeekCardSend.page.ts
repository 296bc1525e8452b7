/*
 * Describes the page of a week card received from a friend: a row about the sender, the card's
 * face and a button to accept it. The face is named boxMain, as on the offer page, so the same
 * WeekCardFace code fills it. The sender's name, stars and message start empty and come from the
 * present.
 */
import { button, image, label, playerHead, playerName, popup, row } from '#ui/kit';
import { marketAssets, stageMotion } from '../kit';
import { weekCardFace } from './layout';

export const path = 'game/shop/WeekCardSend';
export const bundle = 'WeekCard';
export const assets = [...marketAssets, 'game/shop.atlas'];

/**
 * Used for both the face and its loop_star animation, which have to agree.
 */
const STAGE = 10;

/** A week card that a friend has sent. */
export default popup({
  width: 660,
  height: 1040,
  colour: 'pink',
  title: { cn: '好友的礼物', en: 'A Gift for You' },
  child: [
    row(
      'own',
      { width: 584, height: 124, centerX: 0, top: 4 },
      playerHead({ var: 'box_head', size: 80, x: 26, y: 18 }),
      image('game/shop/icon_gender01.png', { var: 'gender', x: 130, y: 22, width: 32, height: 32 }),
      playerName({ var: 'labName', x: 170, y: 22 }),
      image('game/icons/star.png', { x: 448, y: 18, width: 38, height: 38 }),
      label('heading', '', { var: 'star_num', x: 490, y: 22, width: 76, fontSize: 26 }),
      label('body', '', { var: 'msgtext', x: 130, y: 64, width: 430 }),
    ),
    weekCardFace(STAGE, { var: 'boxMain', centerX: 0, top: 136 }),
    button('primary', { cn: '收下', en: 'Collect' }, { var: 'btnDone', width: 320, centerX: 0, bottom: 18 }),
  ],
  animations: [stageMotion('loop_star', STAGE)],
});
