/*
 * Plays an outcome that the server has already decided; the spin only illustrates it. An alarm
 * skips the wheel and shows the alarm and then the failure, while a win shows the success box.
 * Both end by calling back to the mediator. A loss doesn't call back: it leaves the page open with
 * two buttons, which send the stored owner with a new theft request or with the request to give
 * up.
 */
import { notify } from '#core/GameFacade';
import { type Node, type Timeline, tween } from '#engine';
import { AD_POS } from '#platform/AD_POS';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { WatchADType } from '#platform/share/watchAdLog';
import { applyAdIconSwitch } from '#ui/adIcon';
import * as ui from '#ui/pages';
import { showOdds } from '#ui/showOdds';
import { watchAd } from '#ui/watchAd';
import { getRandomInt, pickOne } from '#util/random';
import { PetVisitorMgr } from '../PetVisitorMgr';
import { showOwner } from '../parts';
import { isWin } from '../rules';
import type { Owner, StealResult } from '../wire';

const LOG = { page: 'petvisitorcenterView', control: 'ad btn', type: WatchADType.PET_VISITOR_CENTER_REWARD };

/** Plays the server's verdict on a theft, and offers another spin after a loss. */
export class StealWheelView extends ui.game.petBreed.PetVisitorWheelUI {
  /**
   * Set by `play` before any button can use it, and kept for the request that follows a loss.
   */
  private owner: Owner = { player_id: '' };

  override init(): void {
    super.init();
    applyAdIconSwitch(this.btnGo.getChildByName('iconWatch'));
    this.btnGo.onClick(this, this.onBtnGo);
    this.btnVisitorList.onClick(this, this.onBtnDiscard);
  }

  /** `played` runs after an alarm or a win. After a loss, the page waits for the player's choice. */
  play(result: StealResult & Owner, played: () => void): void {
    this.owner = { player_id: result.player_id };
    if (result.is_alarm_bell_blocked) {
      notify('PLAY_EFFECT', 'ui_alarm_bell');
      // The two boxes play one after the other, and `played` runs only when the second has
      // finished.
      this.playBox(this.boxAlarm, this.Alarm, () => this.playBox(this.boxFail, this.fail, played));
    } else {
      this.updateTurntable(result).once('complete', this, () => {
        if (isWin(result)) this.onTurntableSuccess(played);
        else this.offerSpin();
      });
    }
  }

  /**
   * Returns the running spin so that `play` can wait for its end. The manager must hold a yard
   * here, which the mediator checks before it opens the page.
   */
  private updateTurntable({ threshold, random_result }: StealResult): Timeline {
    const manager = PetVisitorMgr.getInstance();
    const needle = this.wheel.getChildByName('needle');
    showOwner(
      this.playerInfo,
      manager.backyardInfo!.user_info,
      manager.getBankIdleTime('ALL_COIN'),
      'PetVisitorCenterView',
    );
    showOdds(this.wheel.getChildByName('sucArea'), threshold);
    this.showOnly(this.boxTurntable);
    // The page may still show the offer from the last loss, which has to go before the new spin.
    this.boxLost.visible = false;
    notify('PLAY_EFFECT', 'ui_pet_turnplate_start');
    // The needle rests 180 × `random_result` degrees to either side of the sector's middle.
    const rotation = 90 + 180 * (1 - random_result) * pickOne([-1, 1]) + 360 * pickOne([7, 8]);
    // With a `random_result` of 0.2, a positive sign and 7 turns, the needle ends at 90 + 144 +
    // 2520 = 2754, which is 234 degrees on the dial and 36 from the middle at 270. Starting from 0
    // gives another spin its full turns too.
    needle.rotation = 0;
    // The first part stops 30 to 50 degrees short, and the second covers the rest slowly, so the
    // needle seems to creep to its place.
    return tween(needle, { rotation: rotation - getRandomInt(30, 50) }, 2200).append(
      needle,
      { rotation },
      500,
    );
  }

  private onTurntableSuccess(played: () => void): void {
    notify('PLAY_EFFECT', 'ui_pet_turnplate_end');
    this.playBox(this.boxSucceed, this.succeed, played);
  }

  private offerSpin(): void {
    // `played` isn't called here, so the yard's bubbles stay locked while the player decides.
    this.boxLost.visible = true;
    TelvoMgr.getInstance().postIOSAdToTelvo(AD_POS.BREED_DOGFOOD_AD, Telvotype.OnAdUIShow);
  }

  private onBtnGo(): void {
    watchAd({ pos: AD_POS.BREED_DOGFOOD_AD, hold: [this.btnGo, this.btnVisitorList], log: LOG }, () => {
      // The page may have been closed while the ad was running, and then no further spin is
      // requested.
      if (this.destroyed) return;
      this.boxLost.visible = false;
      // The reply returns through the mediator, which calls `play` with the new result.
      notify('REQ_QUERY_STEAL_FOOD', this.owner);
    });
  }

  private onBtnDiscard(): void {
    // The reply to this, or its refusal, ends the theft in the mediator; closing the page alone
    // wouldn't unlock the bubbles.
    notify('REQ_ABANDON_STEAL_FOOD', this.owner);
    this.closeView();
  }

  private playBox(box: Node, timeline: Timeline, ended: () => void): void {
    this.showOnly(box);
    // The listener is added before the start and for one run only, so a later run of the same
    // timeline doesn't call an old callback.
    timeline.once('complete', this, ended).play();
  }

  private showOnly(shown: Node): void {
    for (const box of [this.boxTurntable, this.boxSucceed, this.boxAlarm, this.boxFail])
      box.visible = box === shown;
  }
}
