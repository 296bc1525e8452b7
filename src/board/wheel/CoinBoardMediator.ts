/*
 * Puts a price and a payout on the base board's turns. Throws from the loop pass a strength check
 * before the base class tries to shoot, and a refusal ends the loop. Scores from hits go to the
 * view, which adds them to the bag's virtual coins; each new turn rebuilds that sum from the saved
 * hits.
 */
import { GameLanguage } from '#config/GameLanguage';
import { COINS_ON_WHEEL } from '#config/TextId';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { type BagItems, RewardQueue } from '../rewards/RewardQueue';
import { GameUIStatus, KnifeHitType } from '../turn/enums';
import { scoreOf } from '../turn/hitCoins';
import { turntableData } from '../turn/TurntableData';
import { BoardMediator } from './BoardMediator';
import type { StrengthOffers } from './StrengthOffers';
import { ThrowLoop } from './ThrowLoop';

/** A board whose wheels cost strength and pay coins and events: the classic board and the level board. */
export abstract class CoinBoardMediator extends BoardMediator {
  protected abstract readonly bagItems: BagItems;
  protected readonly throwLoop = new ThrowLoop(this, () => this.shoot());
  protected abstract readonly offers: StrengthOffers;

  protected override handlers(): NotificationHandlers {
    // The base class calls this while its own fields initialise, before `throwLoop` exists, so
    // handlers may touch this class's fields only when a notification arrives.
    return {
      ...super.handlers(),
      KNIFE_HIT_COIN_REWARD: (scores) => {
        for (const score of scores) this.view.addKnifeHitScore(score);
      },
      STOP_HIT_SCORE_ADD: () => this.view.stopAddScore(),
      UPDATE_ROTARY_CROWN_GAIN: (gain) => this.view.updateRotaryCrownGain(gain),
      TRIGGER_GUIDE: () => this.stopAutoShoot(),
    };
  }

  override init(): void {
    super.init();
    new RewardQueue(this.view, this.bagItems).enter();
    stage.on('SCENE_LEFT', this, ({ to }) => to !== SceneEnum.LOGIN && this.explainMissingCoins());
  }

  /** Ends continuous throwing. */
  stopAutoShoot(): void {
    this.throwLoop.stop();
  }

  protected override leave(): void {
    // Stopped before the save, so the loop can't throw into a turn that was just sent.
    this.stopAutoShoot();
    super.leave();
  }

  /** An unfinished wheel's coins can't be spent yet, so the next scene doesn't count them. */
  private explainMissingCoins(): void {
    const { bag } = PlayerProxy.getCurPlayerProxy();
    // Fractions are dropped first: 0.6 coins count as 0 and give no tip.
    const coins = Math.floor(bag.virtualCoins);
    if (!this.isTurnOpen || coins === 0) return;
    const text = GameLanguage.getFormatTextByTextID(COINS_ON_WHEEL, { coins });
    stage.once('SCENE_ENTERED', bag, () => notify('SHOW_TIPS', { text, key: 'coins on wheel' }));
  }

  protected override shoot(): boolean {
    const { bag, throwCost } = PlayerProxy.getCurPlayerProxy();
    // With strength 2, `curgame_use_tili` 3 and `strengthCostTimes` 5, 5 >= 5 passes; strength 1
    // gives 4 and is refused.
    if (bag.strength + throwCost.curgame_use_tili >= throwCost.strengthCostTimes) return super.shoot();
    // Stop first, so that whatever opens under the finger stays open.
    this.stopAutoShoot();
    notify('NO_STRENGTH');
    this.offers.show(this.view.status === GameUIStatus.IDLE);
    return false;
  }

  protected override newTurnPrepare(): void {
    notify('USER_STRENGTH_INFO');
    const awards = turntableData().hitKnifeList.filter(({ hitType }) => hitType === KnifeHitType.AWARD);
    // Replaces the sum instead of adding to it, so preparing the same turn twice doesn't double
    // its coins. Without award hits it becomes 0.
    this.view.restoreScores(awards.map(({ hitPos, hitItem }) => scoreOf(hitPos.length, hitItem)));
    super.newTurnPrepare();
  }
}
