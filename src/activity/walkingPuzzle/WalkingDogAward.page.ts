/*
 * Lays out the popup for a finished walk: the lawn in small, then the coins or a note that there
 * are none, a line of comparison and two buttons. The coin panel and the note take up nearly the
 * same place, so the view must show just one of them.
 */
import { box, button, image, label, panel, popup } from '#ui/kit';

export const path = 'game/home/WalkingDogAward';
export const assets = ['game/walkingPuzzle.atlas', 'game/home/walkingdog.atlas'];

const line = { left: 24, right: 24, align: 'center' } as const;
const BOARD = 672;
/**
 * The lawn keeps its full inner measures and is only drawn smaller: 672 * 0.62 is about 417, so
 * from y 16 it ends near 433, just above the coins at 446.
 */
const SCALE = 0.62;

/** A finished walk: its way, its coins and how it compares. */
export default popup({
  width: 600,
  height: 860,
  colour: 'green',
  title: { var: 'awardLevelName', text: '' },
  close: false,
  child: [
    image(
      'game/walkingPuzzle/lawn.png',
      { var: 'imgLawn', x: 64, y: 16, width: BOARD, height: BOARD, scaleX: SCALE, scaleY: SCALE },
      box({ var: 'complete_map', x: 14, y: 14, width: 644, height: 644 }),
    ),
    panel(
      { var: 'levelReward', left: 100, right: 100, top: 446, height: 84 },
      image('game/icons/coin.png', { x: 90, y: 12, width: 60, height: 60 }),
      label('heading', '', { var: 'levelRewardLabel', x: 164, y: 20, fontSize: 38 }),
    ),
    label(
      'heading',
      { cn: '今天的金币已经领完啦，继续散步冲榜吧！', en: 'No more coins today, but each walk still counts for the ranks!' },
      { var: 'cannotGetReward', ...line, top: 450, height: 76, fontSize: 26, wrap: true, valign: 'middle' },
    ),
    label('body', '', { var: 'msgRichBox', ...line, top: 542, height: 76, fontSize: 25, wrap: true, valign: 'middle' }),
    button('secondary', { cn: '分享', en: 'Share' }, { var: 'btnShare', left: 16, bottom: 10, width: 236 }),
    button('primary', { cn: '继续散步', en: 'Walk on' }, { var: 'btnNextQuestion', right: 16, bottom: 10, width: 264 }),
  ],
});
