/*
 * Runs the championship page: one division, one tab and one panel at a time. `load` asks for the
 * records, and `updateView` draws from the shared manager's state instead of taking them as
 * arguments. From there `onChangeTab` settles the tab, derives the panel from tab and stage, hides
 * the other panels and fills that one. Two divisions must be kept apart: `division` is the one
 * being looked at, `digest.division_id` the player's own, and the group and match panels use the
 * latter.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { FIGHTS_BEGIN_IN, PEAK_MY_MATCH, TIME_LEFT_ONLY } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Box, Label } from '#engine';
import { RedPointType } from '#hud/badges/enums';
import { CountdownRenderer, earliest } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import type { RuleDescription } from '#ui/rule/RuleDescView';
import { getHourMinuteSecondText } from '#util/time/durations';
import { countDown } from '../arena/seasonTime';
import { bindBetsButton } from '../bets/bindBetsButton';
import { BracketView } from './BracketView';
import { DivisionList } from './DivisionList';
import { PeakArenaPlayerState as Part, PeakArenaState as Stage } from './enums';
import { GloryView } from './GloryView';
import { GroupPanel } from './GroupPanel';
import { MatchPanel } from './MatchPanel';
import { PeakArenaMainRankViewMediator } from './PeakArenaMainRankViewMediator';
import { peakArenaMgr } from './PeakArenaMgr';
import { queryPeakDigest, queryPeakInfo } from './requests';
import { BRACKET_PLACES, groupOfPlace, placesUnder } from './rules';
import { hasGroups, stageName, tabTitle } from './stageNames';
import type { BetSlot } from './wire';

declare module '#config/Tables' {
  interface Tables {
    'pet_arena/peak_rules': RuleDescription;
  }
}

type Tab = 'glory_peak' | 'schedule' | 'saicheng';

/** The places of the champion bracket, which ends with the last eight. */
const LAST_EIGHT = 15;
const THROTTLE = 500;

/** The peak championship: the last season's best, the groups, the bracket and the player's own match. */
export class PeakArenaMainRankView extends ui.game.dogBattle.PeakRankUI {
  static readonly mediator = PeakArenaMainRankViewMediator;

  private readonly peak = peakArenaMgr();
  /**
   * A digest must be there before the view is built, as `!` checks nothing at run time. The number
   * is copied once, so a later digest doesn't move the player away from the division they look at.
   */
  private division = this.peak.digest!.division_id;
  private tab: Tab = 'glory_peak';
  /** What was drawn last. Undefined once the player has chosen a division. */
  private stage: Stage | undefined;
  private readonly stageEnd = new CountdownRenderer(this);
  private readonly groups = new GroupPanel(this);
  private readonly match = new MatchPanel(this);
  private readonly divisions = new DivisionList(this.boxQu, (division) => this.showDivision(division));
  // These have many nodes, so they are built when they are first shown.
  private glory: GloryView | null = null;
  private bracket: BracketView | null = null;

  override init(): void {
    super.init();
    this.coverScreen();
    this.btnBack.onClick(this, this.closeView, { throttle: THROTTLE });
    bindBetsButton(this.btnQuiz);
    this.btnTips.onClick(this, () => {
      const description = getGeneralConfig('pet_arena/peak_rules');
      if (description) notify('SHOW_COMMON_RULE_DESC_VIEW', { description, zOrder: UI_ZORDER_POPUP });
    });
    // The two bars, with and without the match tab, are shown in turn; both are bound here, as
    // `updateView` can swap them.
    for (const bar of [this.boxPlayer, this.boxTab]) {
      bar.getChildByName('tabPeak').onClick(this, () => this.onChangeTab('glory_peak'));
      bar.getChildByName('tabSchedule').onClick(this, () => this.onChangeTab('schedule'));
    }
    this.boxTab.getChildByName('tabSaicheng').onClick(this, () => this.onChangeTab('saicheng'));
  }

  /** Draws everything anew, a new stage on its default tab. The player's match has a tab only while there is one. */
  updateView(): void {
    const { state } = this.digest;
    // Comes before the tab is chosen, because `defaultTab` and `onChangeTab` read this visibility.
    this.boxTab.visible = this.own?.opponent_info !== undefined;
    this.boxPlayer.visible = !this.boxTab.visible;
    for (const bar of [this.boxPlayer, this.boxTab])
      bar.getChildByName('tabSchedule').label = GameLanguage.getTextById(tabTitle(state));
    this.boxTab.getChildByName('tabSaicheng').label = GameLanguage.getTextById(PEAK_MY_MATCH);
    this.boxQu.getChildByName('title').text = stageName(state);
    // Until the division's record is there, the count is 1, which keeps the list from dropping
    // down.
    this.divisions.show(this.division, this.peak.basic_info[this.division]?.max_division_id ?? 1);
    // Compares before `stage` is overwritten; the other way round, a new stage would keep the old
    // tab.
    this.onChangeTab(state === this.stage ? this.tab : 'default');
    this.stage = state;
    const end = earliest(this.peak.opponent_info[this.division]?.state_end_time);
    // When the stage of the division on show ends, its records are requested again, whichever tab
    // is open.
    this.stageEnd.refreshAt(end, () => this.load());
  }

  load(): void {
    queryPeakInfo(this, this.division);
  }

  onChangeTab(name: Tab | 'default'): void {
    this.tab = name === 'default' ? this.defaultTab : name;
    const bar = this.boxTab.visible ? this.boxTab : this.boxPlayer;
    bar.getChildByName('tabPeak').selected = this.tab === 'glory_peak';
    bar.getChildByName('tabSchedule').selected = this.tab === 'schedule';
    this.boxTab.getChildByName('tabSaicheng').selected = this.tab === 'saicheng';
    // Read after `tab` is set, as the getter depends on it. It yields one of the five boxes below,
    // so exactly one is visible.
    const shown = this.panel;
    for (const panel of [this.boxPeak, this.boxGroup, this.boxGrouping, this.boxJinji, this.boxSchedule])
      panel.visible = panel === shown;
    this.fill(shown);
  }

  showDivision(division: number): void {
    this.division = division;
    // No state equals undefined, so the next `updateView` opens the default tab. Until then, only
    // the division's name and list have been redrawn.
    this.stage = undefined;
    this.divisions.show(division, this.peak.basic_info[division]?.max_division_id ?? 1);
    this.load();
  }

  /** Shows the bracket's group in which the player has just bet. */
  showBet({ division_id, slot_id }: BetSlot): void {
    if (!division_id || !slot_id) return;
    // Slots count from 1 and places from 0: slot 10 is place 9. The guard above drops slot 0 as
    // well as a missing one.
    const group = groupOfPlace(slot_id - 1);
    // Choosing a group draws the bracket at once through the strip's callback, with the division
    // shown so far; the bet's division is set and loaded afterwards.
    if (group && hasGroups(this.digest.state)) this.getBracket().strip.choose(group);
    this.showDivision(division_id);
  }

  /** Only the first tab, the summit itself, leaves with an animation. */
  override closeView(): void {
    if (this.tab === 'glory_peak' || !this.visible) super.closeView();
    else this.closeComplete();
  }

  override closeComplete(): void {
    queryPeakDigest();
    for (const key of [RedPointType.PEAK_ARENA, RedPointType.PEAK_ARENA_DEFENSE])
      notify('PULL_RED_POINT_DATA', key);
    super.closeComplete();
  }

  private getBracket(): BracketView {
    // The callback comes back to this method, so it must not run while the view is being built:
    // `bracket` would still be null, and another view would be started.
    this.bracket ??= this.boxSchedule.addChild(new BracketView(() => this.drawBracket()));
    return this.bracket;
  }

  private get digest() {
    return this.peak.digest!;
  }

  /** How the player stands in their own division. */
  private get own() {
    // Undefined until that division's record is there; the match tab is then hidden, and `fill`
    // leaves the group and match panels alone.
    return this.peak.opponent_info[this.digest.division_id];
  }

  private get defaultTab(): Tab {
    const { state, division_id } = this.digest;
    // Relies on the order of the enum's values: `GROUP` is included, `FINISH` is not.
    const isRunning = state >= Stage.GROUP && state < Stage.FINISH;
    if (!isRunning) return 'glory_peak';
    // A player of division 2 who looks at division 3 lands on the bracket, since the match tab is
    // about their own division.
    return this.boxTab.visible && this.division === division_id ? 'saicheng' : 'schedule';
  }

  private get panel(): Box {
    const { state, player_state } = this.digest;
    if (this.tab === 'glory_peak') return this.boxPeak;
    if (this.tab === 'saicheng') return this.boxJinji;
    if (state === Stage.GROUP) return player_state === Part.PARTICIPANT ? this.boxGroup : this.boxGrouping;
    // Those who lost still see their group during `TOP64`, now with its results, as `fill` passes
    // false for `isPlaying`. After that they get the bracket like the others.
    return state === Stage.TOP64 && player_state === Part.LOSER ? this.boxGroup : this.boxSchedule;
  }

  private fill(panel: Box): void {
    const { digest, own } = this;
    const shown = this.peak.basic_info[this.division];
    // Taken from the player's own division, unlike `shown`: the match is theirs whichever division
    // they browse.
    const bracket = this.peak.basic_info[digest.division_id]?.top_map ?? [];
    if (panel === this.boxPeak) {
      this.glory ??= this.boxPeak.addChild(new GloryView());
      this.glory.show(shown?.glory_peak ?? [], digest);
    } else if (panel === this.boxSchedule) this.drawBracket();
    else if (!own) return;
    else if (panel === this.boxGroup) this.groups.show(own, digest.state === Stage.GROUP);
    else if (panel === this.boxJinji) this.match.show(digest.state, bracket, own);
    else this.countTo(this.boxGrouping.getChildByName('labelTime'), own.state_end_time, TIME_LEFT_ONLY);
  }

  /** Up to the last 16, one group at a time; then the last eight. */
  private drawBracket(): void {
    const { state } = this.digest;
    const bracket = this.getBracket();
    const info = this.peak.basic_info[this.division];
    bracket.boxGroups.visible = hasGroups(state);
    // Groups 1 to 8 start at places 7 to 14, the last level of the 15-place bracket: group 3 is
    // drawn from place 6 + 3 = 9.
    const places = hasGroups(state)
      ? placesUnder(6 + bracket.strip.chosen, BRACKET_PLACES)
      : placesUnder(0, LAST_EIGHT);
    const { slot_id, division_id } = info?.quiz_slot_info ?? {};
    // Slot 12 marks place 11. A bet in another division marks nothing here, though its number may
    // fit a place.
    const bet = slot_id && division_id === this.division ? slot_id - 1 : undefined;
    // A place without a record spreads to nothing and keeps just its number, so it is still drawn,
    // as an empty seat.
    bracket.draw(
      places.map((index) => ({ ...info?.top_map[index], index })),
      bet,
    );
    const end = this.peak.opponent_info[this.division]?.state_end_time;
    // The check for an end also backs the `end!` below: without a known end, no countdown is
    // started.
    bracket.time.visible = end !== undefined && state >= Stage.GROUP && state < Stage.FINISH;
    if (bracket.time.visible) this.countTo(bracket.time, end!, FIGHTS_BEGIN_IN);
  }

  private countTo(label: Label, end: number, caption: typeof FIGHTS_BEGIN_IN | typeof TIME_LEFT_ONLY): void {
    countDown(label, end, caption, getHourMinuteSecondText);
  }
}
