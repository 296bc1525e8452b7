import type { ItemAmount } from '#config/items';
import { externalTextId } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { FrameAnimation, Handler } from '#engine';
import { flyToBar } from '#hud/currency/flyToBar';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { GetCoinAnimType } from '#ui/reward/awardPages';
import type { TaskDoneReply } from '../wire';
import { showLeader } from './leader';

/** What the leader may say: texts whose ids follow each other. */
const CHASING = { first: 83403006, count: 10 };
const CONTENT = { first: 83403016, count: 9 };

/** The leader's thanks for a finished task, with fireworks. The prize that it has won shows afterwards. */
export class Celebration {
  private prize: TaskDoneReply | null = null;

  constructor(
    private readonly page: ui.game.championship.QualifyingUI,
    private readonly goOn: () => void,
  ) {
    page.imgBlack.onClick(this, this.end);
  }

  /** Keeps a prize to show, also if the page closes before the thanks. */
  keep(reply: TaskDoneReply): void {
    this.showReward();
    this.prize = reply;
  }

  /** `isBehind` is whether another family leads. */
  start(isBehind: boolean): void {
    const { page } = this;
    const { first, count } = isBehind ? CHASING : CONTENT;
    page.textThanks.text = getTextById(externalTextId(first + Math.floor(Math.random() * count)));
    showLeader(page.thankfulHead, page.thankfulStars);
    page.boxComplete.visible = true;
    page.xiaoquzhang2.play();
    notify('PLAY_EFFECT', 'ui_acquisition');
    for (const [file, x] of [
      ['lihuaLeft', 0],
      ['lihuaRight', page.width],
    ] as const) {
      const fireworks = page.boxComplete.addChild(new FrameAnimation()).pos(x, 0);
      fireworks.load(ResManager.getResDir(`ani/${file}.ani`));
      fireworks.once('complete', fireworks, fireworks.destroy);
      fireworks.play(0, false);
    }
  }

  /** Shows a prize that the player hasn't seen yet. Its coins fly out of the pool, if the page still shows it by then. */
  showReward(): void {
    const { page, prize } = this;
    this.prize = null;
    if (prize?.prize_pool_result !== 1) return;
    const { prize_pool_reward_list: all } = prize;
    if (!page.isOpen) return notify('COMMON_GET_AWARD', { data: all });
    const callback = Handler.once(null, () => this.showCoins(all[0]!));
    notify('COMMON_GET_AWARD', { data: all.slice(1), callback });
  }

  private showCoins(coins: ItemAmount): void {
    const { isOpen, SloganNum } = this.page;
    if (!isOpen) return notify('COMMON_GET_AWARD', { data: [coins] });
    flyToBar('coin', SloganNum, 1, 1.5);
    notify('FLY_GET_COIN', {
      showType: GetCoinAnimType.Normal,
      valueStr: `+${coins.amount}`,
      pos: SloganNum.localToGlobal({ x: 0, y: 0 }),
    });
  }

  private end(): void {
    this.page.boxComplete.visible = false;
    this.page.xiaoquzhang2.stop();
    this.showReward();
    this.goOn();
  }
}
