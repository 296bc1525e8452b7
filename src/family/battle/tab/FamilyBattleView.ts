/*
 * Runs the battle tab by the state that the server reports. Entering the tab or a refresh leads to
 * `load`, which asks for that state and sends the notification that SCREENS assigns to it. The
 * listeners from `start` then show the matching boxes and ask for the data these need. The
 * family's own data set a countdown, and its end starts the round again, even while another tab is
 * shown. Four helpers draw the parts and share this view's nodes.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import {
  BATTLE_ENDS_IN,
  BATTLE_HAS_ENDED,
  BATTLE_OPENS_IN,
  PEAK_BATTLE_ENDS_IN,
  PEAK_OPENS_SOON,
  PEAK_WITHOUT_FAMILY,
  type TextId,
  UNKNOWN_BATTLE_STATE,
} from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { NotificationName } from '#core/Notifications';
import { clock, cloneUIElmentEx, type Node } from '#engine';
import { familyBadge } from '#hud/badges/familyBadge';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { showTimeBySecond } from '#util/time/durations';
import { FamilyPkMode, FamilyPkStatus as Status } from '../../enums';
import type { MainFamilyView } from '../../main/MainFamilyView';
import type { FamilyTab } from '../../main/tabs';
import { FamilyMgr } from '../../model/FamilyMgr';
import {
  sendQueryBattleProgress,
  sendReqFamilyPkMode,
  sendReqPkFamilyBase,
  sendReqQueryPeakPkUserRankReward,
} from '../requests';
import { isUnderWay } from '../rules';
import type { FamilyPkFamilyData } from '../wire';
import { BattleHeader } from './BattleHeader';
import { bindFightResult } from './bindFightResult';
import { PeakHeader } from './PeakHeader';
import { Preparation } from './Preparation';
import { RivalHouse } from './RivalHouse';

declare module '#core/Notifications' {
  interface Notifications {
    /** Show the battle tab in one of its states. */
    SHOW_BATTLE_PREPARE: void;
    SHOW_BATTLE_FIGHTING_NO_JOIN: void;
    SHOW_BATTLE_FIGHTING: void;
    SHOW_PEAK_BATTLE_PREPARE: void;
    SHOW_PEAK_BATTLE_FIGHTING: void;
  }
}

/**
 * States can share a screen: a fight that is over keeps the screen it was fought on, and a peak
 * battle without this family looks like its preparation. The type demands an entry for each
 * status, so a new one can't be forgotten here.
 */
const SCREENS: Record<Status, NotificationName> = {
  [Status.PREPARE]: 'SHOW_BATTLE_PREPARE',
  [Status.BATTLE_FIGHTING_NO_JOIN]: 'SHOW_BATTLE_FIGHTING_NO_JOIN',
  [Status.BATTLE_FIGHTING_NO_JOIN_END]: 'SHOW_BATTLE_FIGHTING_NO_JOIN',
  [Status.BATTLE_FIGHTING_JOINED]: 'SHOW_BATTLE_FIGHTING',
  [Status.BATTLE_FIGHTING_JOINED_END]: 'SHOW_BATTLE_FIGHTING',
  [Status.PEAK_PREPARE]: 'SHOW_PEAK_BATTLE_PREPARE',
  [Status.PEAK_BATTLE_NO_JOINING]: 'SHOW_PEAK_BATTLE_PREPARE',
  [Status.PEAK_BATTLE_FIGHTING]: 'SHOW_PEAK_BATTLE_FIGHTING',
  [Status.PEAK_BATTLE_FIGHTING_END]: 'SHOW_PEAK_BATTLE_FIGHTING',
};

/** What a countdown leads to, by the battle's state. States without an entry have ended. */
const DEADLINES: { readonly [S in Status]?: readonly [time: 'pk_time' | 'result_time', text: TextId] } = {
  [Status.PREPARE]: ['pk_time', BATTLE_OPENS_IN],
  [Status.BATTLE_FIGHTING_JOINED]: ['result_time', BATTLE_ENDS_IN],
  [Status.BATTLE_FIGHTING_NO_JOIN]: ['result_time', BATTLE_ENDS_IN],
  [Status.PEAK_PREPARE]: ['pk_time', BATTLE_OPENS_IN],
  [Status.PEAK_BATTLE_FIGHTING]: ['result_time', PEAK_BATTLE_ENDS_IN],
  [Status.PEAK_BATTLE_NO_JOINING]: ['pk_time', BATTLE_OPENS_IN],
};

/**
 * The server's times are in seconds, the clock's delays in milliseconds.
 */
const SECOND = 1000;
/** Not all clients ask for the end of a normal battle at the same moment. */
const LONGEST_WAIT = 3000;
/**
 * Long enough to gather changes that arrive together, and also the wait after a phase of the peak
 * battle.
 */
const SOON = 100;
/** Neighbours beat a kind every few minutes, which only a refresh shows. */
const REFRESH = 60 * SECOND;

/** The battle tab: choosing a rival, storming their house, and the peak battle's ladder. */
export class FamilyBattleView extends ui.game.union.BattleUI implements FamilyTab {
  static readonly showsCommonDogs = true;
  /**
   * These initialisers run after the base constructor and from top to bottom. The helpers'
   * constructors use the page's nodes at once, but must not read fields further down, such as
   * `main`.
   */
  private readonly preparation: Preparation = new Preparation(this);
  private readonly house: RivalHouse = new RivalHouse(this);
  private readonly header: BattleHeader = new BattleHeader(this);
  private readonly peak: PeakHeader = new PeakHeader(this);
  private readonly countdown = new CountdownRenderer<Node>(this.prepareBattleBox);
  /**
   * Null until `start`. Until then `isShown` is false, so nothing that depends on it runs.
   */
  private main: MainFamilyView | null = null;

  start(main: MainFamilyView): this {
    this.main = main;
    this.btnRetry.onClick(this, this.enter);
    bindFightResult(this);
    listen(this, {
      SHOW_BATTLE_PREPARE: () => this.showBattlePrepare(),
      // Both kinds of quiet day differ only in the box they show.
      SHOW_BATTLE_FIGHTING_NO_JOIN: () => this.showQuietDay('boxNotget'),
      SHOW_PEAK_BATTLE_PREPARE: () => this.showQuietDay('boxPeak'),
      SHOW_BATTLE_FIGHTING: () => this.showFighting(FamilyPkMode.NORMAL),
      SHOW_PEAK_BATTLE_FIGHTING: () => this.showFighting(FamilyPkMode.PEAK),
      UPDATE_BATTLE_MY_FAMILY: (family) => this.showMyFamily(family),
      UPDATE_BATTLE_PROGRESS: (progress) => this.header.updateBattleProgress(progress),
      UPDATE_PEAK_PK_USER_RANK_REWARD: (standing) => this.peak.updateUserScore(standing),
      // The new member is drawn at once. The refresh after it asks for the battle's state and the
      // whole house, as the fight may have changed more than one floor.
      UPDATE_BATTLE_MEMBER: (member) => {
        this.house.update(member);
        this.refreshSoon();
      },
      // A leader may have chosen the rival.
      UPDATE_FAMILY_DATA: () =>
        this.isShown &&
        this.prepareBattleBox.visible &&
        this.boxChoosetarget.visible &&
        this.preparation.loadChoice(),
      REFRESH_BATTLE: () => this.refreshSoon(),
      SHOW_KILL_PET: (kill) => this.house.showKillPet(kill),
      UPDATE_FAMILY_PK_TICKET: () => this.showTickets(),
      // A refresh asks for nothing unless a fight is under way. Entering asks in any state.
      RESYNC_PLAYER: () => this.isShown && this.enter(),
    });
    this.showTickets();
    // Counts down to the next phase, also while another tab is shown.
    sendReqPkFamilyBase();
    return this;
  }

  private showTickets(): void {
    this.labTickets.text = PlayerProxy.getCurPlayerProxy().bag.getItemAmount(T.FAMILY_PK_TICKET);
  }

  /** Shows the battle, and the lowest floor that still stands. */
  enter(): void {
    familyBadge().seeBattle();
    this.boxRetry.visible = false;
    // This only notes the wish, and the scroll follows when the members arrive. A plain refresh
    // doesn't note it, so the list stays where the player left it unless the house has a new
    // owner.
    this.house.seek();
    this.load(showReason);
    clock.once(REFRESH, this, this.refresh);
  }

  /** Asks for the battle's state, and shows what belongs to it. */
  private load(onRefused: (refusal: Refusal) => void): void {
    const show = ({ pk_status }: { pk_status: Status }) => {
      const screen = SCREENS[pk_status];
      // The value comes from the server, so it may be one that the table doesn't know, and then a
      // tip is shown. The cast merely satisfies `notify`: the five screen notifications all carry
      // no data.
      if (screen) notify(screen as 'SHOW_BATTLE_PREPARE');
      else tip(UNKNOWN_BATTLE_STATE, 'pkstate error');
      // Read by `refresh` to tell whether a fight is under way.
      FamilyMgr.getInstance().family_pk_status = pk_status;
    };
    GameMessageMgr.ask('family_pk/pk_status', {}, show, {
      page: this,
      onRefused: (refusal) => {
        onRefused(refusal);
        // Retrying is offered only if neither part is on screen. When a refresh fails during a
        // fight, the fight stays visible as it was.
        this.boxRetry.visible = !this.prepareBattleBox.visible && !this.doBattleBox.visible;
      },
    });
  }

  createProgressItem(): Node {
    return cloneUIElmentEx('game/union/Battle', this.giftItem)!;
  }

  createHeadMoveDegreeBox(): Node {
    return cloneUIElmentEx('game/union/Battle', this.degreeBox)!;
  }

  /** Whether the player is on this tab, if only below another page. */
  get isShown(): boolean {
    return this.main?.isOpen === true && this.main.cur_box === 'boxBattle';
  }

  // States

  private showBattlePrepare(): void {
    this.showPart('prepareBattleBox');
    // The candidates' box is a first guess. The answer to `load` switches to `boxGet` if a rival
    // has been chosen already.
    this.preparation.show('boxChoosetarget');
    this.preparation.load();
    sendReqPkFamilyBase();
  }

  /**
   * No rival has to be loaded here. The family's data alone fill these boxes and set the
   * countdown.
   */
  private showQuietDay(box: 'boxNotget' | 'boxPeak'): void {
    this.showPart('prepareBattleBox');
    this.preparation.show(box);
    sendReqPkFamilyBase();
  }

  /**
   * Both modes share the house and differ in the header. This runs again with each refresh during
   * a fight, so what it calls must bear repetition: the house and the normal battle's progress
   * skip data that they have drawn already.
   */
  private showFighting(mode: FamilyPkMode): void {
    const isPeak = mode === FamilyPkMode.PEAK;
    this.showPart('doBattleBox');
    this.mainProgressBox.visible = !isPeak;
    this.mainPeakbattleBox.visible = isPeak;
    sendReqPkFamilyBase();
    this.house.load();
    if (isPeak) {
      this.peak.load();
      sendReqQueryPeakPkUserRankReward();
    } else {
      this.header.loadRival();
      sendQueryBattleProgress();
    }
    notify('REQ_SYNC_PROP', [T.FAMILY_PK_TICKET]);
  }

  private showPart(name: 'prepareBattleBox' | 'doBattleBox'): void {
    // A state has arrived, so an earlier failure to load no longer matters.
    this.boxRetry.visible = false;
    this.prepareBattleBox.visible = name === 'prepareBattleBox';
    this.doBattleBox.visible = name === 'doBattleBox';
  }

  // The player's family

  private showMyFamily(family: FamilyPkFamilyData): void {
    // Each helper is filled, whichever part is visible, so a later change of screen finds its
    // texts in place.
    this.preparation.showMine(family);
    this.header.showMine(family);
    this.peak.showRank(family);
    this.showLeader(family);
    // An ended state has no entry. It still counts towards `result_time`, but the text then says
    // only that the battle has ended, without a time.
    const [time, text] = DEADLINES[family.pk_status] ?? ['result_time', null];
    const render = (_: Node | null, left: number) => {
      // Whole seconds, rounded down: 61,500 ms left count as 61. This `time` is the written rest
      // and hides the outer one, which names a field.
      const time = showTimeBySecond(Math.floor(left / SECOND));
      this.writeTime(GameLanguage.getTextById(text ?? BATTLE_HAS_ENDED) + (text ? time : ''));
      if (family.pk_status === Status.PREPARE) this.preparation.showTimeLeft(time);
    };
    this.countdown.refreshAt(family[time] * SECOND, () => this.goOn(), render);
  }

  /** A phase has ended. */
  private goOn(): void {
    notify('QUERY_FAMILY_BATTLE_RESULT');
    // With a random draw of 0.4 a normal battle waits 1200 ms. A peak battle waits 100 ms.
    clock.once(this.isPeak ? SOON : Math.random() * LONGEST_WAIT, this, this.showNextPhase);
  }

  /** While another tab is shown, only the ways into this one change. */
  private showNextPhase(): void {
    // Even on another tab the family's data must be asked for again: their answer sets the next
    // countdown, and without it the chain of phases would stop here.
    if (this.isShown) return this.enter();
    sendReqFamilyPkMode();
    sendReqPkFamilyBase();
  }

  /**
   * Writes the time into all five places, hidden or not, so that a change of box needs no extra
   * call. `boxChoosetarget` isn't among them, as `Preparation.showTimeLeft` writes its time.
   */
  private writeTime(text: string): void {
    const { boxGet, boxNotget, boxPeak, mainProgressBox, mainPeakbattleBox } = this;
    for (const box of [boxGet, boxNotget, boxPeak])
      box.getChildByName('banner').getChildByName('time').text = text;
    for (const header of [mainProgressBox, mainPeakbattleBox]) header.getChildByName('time').text = text;
  }

  private showLeader({ leader_info, pk_status }: FamilyPkFamilyData): void {
    const isLate = pk_status === Status.PEAK_BATTLE_NO_JOINING;
    this.boxPeak.getChildByName('text').text = GameLanguage.getTextById(
      isLate ? PEAK_WITHOUT_FAMILY : PEAK_OPENS_SOON,
    );
    showHead(this.boxPeak.getChildByName('imgHead'), '', leader_info);
    this.boxPeak.getChildByName('title').text = leader_info.star;
  }

  // Fights

  /** Follows the fights, also those of others. In a peak battle, a beaten rival makes way for the next one. */
  private refresh(): void {
    // A refusal is not reported, since the player asked for nothing and the next round tries
    // again.
    if (this.isShown && isUnderWay(FamilyMgr.getInstance().family_pk_status)) this.load(() => {});
    // Renewed even if nothing was asked, so the rounds go on while the tab is hidden and take
    // effect again once it is back.
    clock.once(REFRESH, this, this.refresh);
  }

  /** Several changes that come together need one refresh. */
  private refreshSoon(): void {
    clock.once(SOON, this, this.refresh);
  }

  private get isPeak(): boolean {
    return FamilyMgr.getInstance().family_pk_mode === FamilyPkMode.PEAK;
  }
}
