/*
 * Runs a visitor's tries at a red bag in someone else's home. A free or ad-backed try goes out
 * through `sendReqStealRedbag`, and its `EVENT_STEAL_RED_BAG_RET` reply spins the wheel to an
 * outcome that is already settled. `showResult` then reveals the outcome and either offers another
 * try after an ad or closes the page. The controls stay held from the reply until a further try is
 * offered, so a spin can't overlap another request from these buttons.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { NO_THIEVES, RED_PACKET_UNGUARDED, SHARES_TAKEN, TOOK_SHARE } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { playerId } from '#core/playerChange';
import { clock, holdClicks, type Label, type Node, tween } from '#engine';
import { sendActionStatistic } from '#net/serviceRequests';
import { AD_POS } from '#platform/AD_POS';
import { Platform } from '#platform/Platform';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { WatchADType } from '#platform/share/watchAdLog';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { showOdds } from '#ui/showOdds';
import { watchAd } from '#ui/watchAd';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { PetEventManager } from '../PetEventManager';
import { sendReqStealRedbag } from '../requests';
import { coinsLeft, raisedStake, stealOdds, triesOf } from '../rules';
import type { PetEvent, RedBagTheft } from '../wire';
import { closersOf, type Page, showPresent, showRedBagEffect, showSender } from './parts';

const CLOSE_MS = 1100;
const LOG = { page: 'PetEventView', control: 'steal again btn', type: WatchADType.StealRedbagAgain };

/**
 * A function, so that the limit is read at each use. Without a configured value the stake is
 * uncapped.
 */
const mostCoins = () => ConstVal('USER_SINGLE_REDBAG_COIN_DAY_MAX', Number.POSITIVE_INFINITY);

/** A red bag in another player's home: who has had a share, and the wheel for the player's own try. */
export class StealDialog {
  /** Everything that must wait for a try to end. */
  private readonly controls: Node[];

  constructor(
    private readonly page: Page,
    private readonly event: PetEvent,
    private readonly ownerId: string,
  ) {
    this.controls = [page.stealRedbagBtn, page.stealAgainBtn, ...closersOf(page)];
    page.stealRedbagBtn.onClick(page, () => this.steal(0));
    page.stealAgainBtn.onClick(page, () => this.watchAd());
    listen(page, { EVENT_STEAL_RED_BAG_RET: (theft) => this.rotateStealResult(theft) });
    page.thief.visible = true;
    page.boxTurntable.visible = false;
    showSender(page.playerInfo, event, GameLanguage.getTextById(RED_PACKET_UNGUARDED));
    showPresent(page.stealPresent, event, coinsLeft(event));
    const left = page.stealPresent.getChildByName('gold_num');
    // Must follow `showPresent`, which writes the bare number into this label.
    left.text = `=${left.text}`;
    this.showThieves();
    // A visitor with a recorded try starts with the ad button, so reopening the page doesn't offer
    // the free try again.
    this.offerTry(triesOf(event, playerId()) > 0);
  }

  private showThieves(): void {
    // Sorting works in place, so a copy keeps the event's own list in its order. The largest share
    // comes first.
    const thieves = [...(this.event.meta_info?.steal_list ?? [])].sort((a, b) => b.coin - a.coin);
    this.page.msg.text = GameLanguage.getFormatTextByTextID(thieves.length > 0 ? SHARES_TAKEN : NO_THIEVES, [
      thieves.length,
    ]);
    // The page has a fixed set of slots. Spare ones are hidden; thieves beyond the last slot still
    // count in the message above.
    for (const [i, slot] of this.page.thieves.children.entries()) {
      const thief = thieves[i];
      slot.visible = thief !== undefined;
      if (!thief) continue;
      const head = slot.getChildByName<PlayerHeadBox>('box_head')!;
      Object.assign(head, { player_id: thief.player_id, parentView: 'petevent_steal_redbag' });
      head.skin = thief.icon;
      slot.getChildByName<Label>('num')!.text =
        GameLanguage.getTextById(TOOK_SHARE) + makeSplitNumberText(thief.coin);
    }
  }

  private offerTry(needsAd: boolean): void {
    this.page.stealRedbagBtn.visible = !needsAd;
    this.page.stealAgainBtn.visible = needsAd;
    if (needsAd) TelvoMgr.getInstance().postIOSAdToTelvo(AD_POS.STEALREDBAG_AD, Telvotype.OnAdUIShow);
  }

  private steal(by_ad: 0 | 1): void {
    // The event's `player_id` is the sender of the bag, not the owner of the home, who is passed
    // separately.
    sendReqStealRedbag(this.ownerId, this.event.player_id, by_ad, this.controls);
  }

  private watchAd(): void {
    if (Platform.isOnPCDebug()) return this.steal(1);
    watchAd({ pos: AD_POS.STEALREDBAG_AD, hold: this.controls, log: LOG }, () => this.steal(1));
  }

  /** The server has decided; the odds only size the sector in or beside which the needle stops. */
  private rotateStealResult(theft: RedBagTheft): void {
    const { page } = this;
    const odds = stealOdds(theft.event, playerId(), ConstVal('STEAL_RED_BAG_MAX_CNT', 0));
    const needle = page.wheel.getChildByName('needle');
    // The release travels to `showResult`, since the spin outlasts this method.
    const release = holdClicks(...this.controls);
    page.boxTurntable.visible = true;
    // Also clears the picture of an earlier result, which would otherwise stay visible during the
    // next spin.
    page.boxThieves.visible = page.sucImg.visible = page.failImg.visible = false;
    page.stake.text = makeSplitNumberText(Math.min(theft.coin, mostCoins()));
    showOdds(page.wheel.getChildByName('sucArea'), odds);
    notify('PLAY_EFFECT', 'ui_pet_turnplate_start');
    // A further try finds the needle where the last one stopped; without the reset the first turn
    // would be cut short or run backwards.
    needle.rotation = 0;
    // Three turns in 1300 ms, then 1200 ms of slowing down. Rotation 0 points to 12 o'clock, so 90
    // is added to an angle measured from 3 o'clock: a resting angle of 180 ends at 1350, which is
    // 9 o'clock.
    tween(needle, { rotation: 360 }, 500)
      .append(needle, { rotation: 1080 }, 800)
      .append(needle, { rotation: 1080 + 90 + restingAngle(odds, theft.success === 1) }, 1200, 'circOut')
      .once('complete', page, () => this.showResult(theft, release));
  }

  private showResult({ success, coin, event }: RedBagTheft, release: () => void): void {
    const { page } = this;
    page.sucImg.visible = success === 1;
    page.failImg.visible = success !== 1;
    if (success === 1) {
      showRedBagEffect(page.stealPresent, event, 3);
      // While the home is shown, `sendReqStealRedbag` leaves the sync to this place, so the coin
      // counter doesn't give the result away during the spin.
      notify('REQ_SYNC_BASIC_INFO');
    } else
      page.stake.text = makeSplitNumberText(
        raisedStake(coin, ConstVal('GRAB_ENVELOPE_ARISE', 0), mostCoins()),
      );

    // If another try is allowed, the controls are freed and the ad button appears. Otherwise they
    // stay held until the page closes, leaving time to see the result.
    if (PetEventManager.getInstance().checkVisit_PET_RED_BAG(event)) {
      release();
      this.offerTry(true);
      page.jiesuan.play();
      sendActionStatistic('PageView', 'steal_redbag_again');
    } else clock.once(CLOSE_MS, page, page.closeView);
    notify('CHECK_SHOW_AD_VIP', AD_POS.STEALREDBAG_AD);
  }
}

/** Degrees clockwise from 3 o'clock, well inside the winning or the losing part. */
function restingAngle(odds: number, hasWon: boolean): number {
  // The winning part is centred on 180 degrees and the losing part fills the rest; 5 percent at
  // either edge is left out. With odds of 0.5 a win rests between 99 and 261 degrees, a loss
  // between 279 and 441, where values past 360 wrap round.
  const [start, share] = hasWon ? [180 - 180 * odds, odds] : [180 + 180 * odds, 1 - odds];
  return start + 360 * share * (0.05 + 0.9 * Math.random());
}
