/*
 * Shows the result of a boss fight and carries out what the player decides next. `show` fills the
 * page and offers a retry only after a loss, for an ad at first and for a ticket later. A retry
 * closes the page and asks for the next fight shortly afterwards, while leaving settles the result
 * with the server. Both ways out pass through `end`.
 */
import { GameLanguage } from '#config/GameLanguage';
import {
  ADVENTURE_TICKET_SHORT,
  BOSS_FIRST_LOST,
  BOSS_GIVE_UP,
  BOSS_LOST,
  BOSS_LOST_TITLE,
  BOSS_WON,
  BOSS_WON_TITLE,
  NO_PLACE,
  OK,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { AD_POS } from '#platform/AD_POS';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { AniProxy } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import { restoreSceneMusic } from '#res/sound/sceneMusic';
import { applyAdIconSwitch } from '#ui/adIcon';
import * as ui from '#ui/pages';
import { watchAd } from '#ui/watchAd';
import { AD_LOG } from './adLog';
import { DogAdventureMgr } from './DogAdventureMgr';
import { sendQueryDogAdventure, sendReqAbandonChallenge, sendReqChallenge } from './requests';
import { showTickets, ticketCount } from './tickets';

const THROTTLE = 1000;
/** Between leaving this page and the next fight. */
const RETRY_MS = 500;
/** From this fight on, a retry takes a ticket. Before, it takes an ad. */
const FIRST_PAID = 2;
const WON_HEIGHT = 590;

export interface BossOutcome {
  win: boolean;
  challenge_count: number;
  /** The levels that the dogs have gained against this boss. */
  level_delta: number;
  /** From 0; -1 without a place. */
  my_rank: number;
}

/** How a fight against the boss has ended. After a lost one, the player tries again or gives up. */
export class DogAdventureBattleResultView extends ui.game.operatingActivities.DogAdventure
  .DogAdventureResultUI {
  /**
   * Kept from `show`, because `leave` needs it once the player taps.
   */
  private isWon = false;

  override init(): void {
    super.init();
    this.loop.play(0, true);
    applyAdIconSwitch(this.btnWatch.getChildByName('iconWatch')!);
    this.btnWatch.onClick(this, this.watchAd, { throttle: THROTTLE });
    this.btnTicket.onClick(this, this.useTicket, { throttle: THROTTLE });
    this.btnDone.onClick(this, this.leave, { throttle: THROTTLE });
    showTickets(this.ticketNum);
    TelvoMgr.getInstance().postIOSAdToTelvo(AD_POS.DOG_ADVERTURE_RESULT, Telvotype.OnAdUIShow);
  }

  /**
   * A rank of 0 is shown as 1. After a loss with a level_delta of 3 the text is BOSS_LOST with
   * level 3; with 0 it is BOSS_FIRST_LOST.
   */
  show({ win, challenge_count, level_delta, my_rank }: BossOutcome): void {
    const rank = my_rank < 0 ? getTextById(NO_PLACE) : my_rank + 1;
    this.isWon = win;
    this.labTitle.text = getTextById(win ? BOSS_WON_TITLE : BOSS_LOST_TITLE);
    const text = win ? BOSS_WON : level_delta > 0 ? BOSS_LOST : BOSS_FIRST_LOST;
    this.labText.text = GameLanguage.getFormatTextByTextID(text, { rank, level: level_delta });
    if (win) this.imgHero.skin = ResManager.getResDir('dogs/1003_adult_sit.png');
    this.boxRetry.visible = !win;
    // With a challenge_count of 1 the ad button shows, from 2 on the ticket button, never both.
    this.btnWatch.visible = challenge_count < FIRST_PAID;
    this.btnTicket.visible = !this.btnWatch.visible;
    this.boxTickets.visible = !win && this.btnTicket.visible;
    this.btnDone.label = getTextById(win ? OK : BOSS_GIVE_UP);
    if (win) this.celebrate();
  }

  private celebrate(): void {
    this.clickArea.height = WON_HEIGHT;
    notify('PLAY_EFFECT', 'ui_settlement');
    AniProxy.playLiHua(this);
  }

  private watchAd(): void {
    // The button for giving up is held too, since leaving during the ad would abandon the
    // challenge that is about to be retried.
    const hold = [this.btnWatch, this.btnDone];
    watchAd({ pos: AD_POS.DOG_ADVERTURE_RESULT, hold, log: AD_LOG }, () => this.retry());
  }

  private useTicket(): void {
    // This only checks that there is a ticket. Without one the page stays open under the shop, so
    // the player can come back and try again.
    if (ticketCount() > 0) return this.retry();
    tip(ADVENTURE_TICKET_SHORT, 'dogadventure');
    notify('SHOW_DOG_ADVENTURE_SHOP');
  }

  private retry(): void {
    // Set before the page closes: until the fight begins, the mediator then ignores updates and
    // refuses searches and further fights.
    DogAdventureMgr.getInstance().isFighting = true;
    this.end();
    // The timer belongs to a fresh object and not to this page, which is closed by the time it
    // fires.
    clock.once(RETRY_MS, {}, sendReqChallenge);
  }

  private leave(): void {
    // A lost challenge has to be abandoned, because the mediator opens this page again for as long
    // as the data has a challenge_state of 1.
    if (this.isWon) sendQueryDogAdventure();
    else sendReqAbandonChallenge(this.btnDone);
    // Only here, not in `end`, because a retry leads straight into another fight.
    restoreSceneMusic();
    this.end();
  }

  private end(): void {
    notify('HIDE_BATTLE_PLAYER');
    this.closeView();
  }
}
