/*
 * Shows two ranking boards in one window, with a tab for each and the player's own row below.
 * `init` sets up listeners and the first tab, then `openComplete` asks for both boards, and each
 * answer fills its own list whichever tab is open. Families are read from the player's stored
 * ranks, while players come with the notification itself. Switching tabs loads nothing; it changes
 * what is visible.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardContentByRewardId } from '#config/rewards';
import { AHEAD_OF, NEXT_PEAK_IN, PEAK_ENDS_IN, PEAK_REWARDS } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { playerId } from '#core/playerChange';
import type { Node } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import type { RankEntry } from '#player/records/Ranks';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { drawFamilyLevel, familyLevelIcon } from '#ui/components/drawFamilyLevel';
import * as ui from '#ui/pages';
import { showRankedRow } from '#ui/showRankedRow';
import { showTimeBySecond } from '#util/time/durations';
import { FamilyPkStatus } from '../../enums';
import { FamilyMgr } from '../../model/FamilyMgr';
import { sendReqQueryPeakPkUserRankList } from '../requests';
import { sharePercent } from '../rules';
import type { FamilyPeakUserRankItem, S2CFamilyPeakUserRankList } from '../wire';

const FAMILIES = 'world_family_area_rank';
const LISTED = 100;
const SECOND = 1000;

/** The families by area, and the players by what they have beaten in the peak battle. */
export class FamilyRankView extends ui.game.union.rankUI {
  /**
   * The rank that the list passes replaces the one in the entry. The own row has no place in the
   * list and keeps the rank from its entry.
   */
  private readonly families = this.rankList.onRender(this, (row, entry: RankEntry, rank) =>
    showFamily(row, { ...entry, rank }),
  );
  private readonly players = this.rankPersonal.onRender(this, showPlayer);
  private readonly season = new CountdownRenderer(this.box_time);

  override init(): void {
    super.init();
    this.btn_close.onClick(this, this.closeView);
    this.btnTabUnion.onClick(this, () => this.changeTab('union'), { throttle: 200 });
    this.btnTabUser.onClick(this, () => this.changeTab('user'), { throttle: 200 });
    const rewards = {
      confName: 'family_peak_pk/rank_user_reward',
      title: GameLanguage.getTextById(PEAK_REWARDS),
    };
    this.btn_question.onClick(this, () => notify('SEASON_AWARD', rewards), { throttle: 200 });
    listen(this, {
      UPDATE_FAMILY_RANK_DATA: () => this.showFamilies(),
      UPDATE_PEAK_PK_USER_RANK_LIST: (list) => this.showPlayers(list),
    });
    this.changeTab('union');
  }

  /**
   * The replies arrive through the listeners from `init`, so those must be in place before
   * anything is asked.
   */
  override openComplete(): void {
    notify('REQ_GET_RANK', { type: FAMILIES, begin: 0, end: LISTED });
    sendReqQueryPeakPkUserRankList();
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_personal_open');
  }

  override playCloseSound(): void {
    notify('PLAY_EFFECT', 'ui_personal_close');
  }

  /**
   * The own rows and the hints of the two tabs lie in the same spots on the page, so each pair
   * must be switched together or they would overlap.
   */
  changeTab(key: 'union' | 'user'): void {
    const isUnion = key === 'union';
    this.btnTabUnion.selected =
      this.rankList.visible =
      this.boxMineUnion.visible =
      this.labHint.visible =
        isUnion;
    this.btnTabUser.selected = this.rankPersonal.visible = this.boxMine.visible = !isUnion;
    this.labPercent.visible = this.btn_question.visible = !isUnion;
    // The lists may have been filled while hidden, so the notes for empty lists are worked out
    // again here.
    this.showEmpty();
  }

  private showFamilies(): void {
    // Without a stored board the window stays as it is. A board without `me` fills the list but
    // leaves the own row untouched.
    const board = PlayerProxy.getCurPlayerProxy().ranks.rankData[FAMILIES];
    if (!board) return;
    this.families.array = board.list;
    if (board.me) showFamily(this.boxMineUnion, board.me);
    this.showEmpty();
  }

  private showPlayers({ list, me, end_time, next_start_time }: S2CFamilyPeakUserRankList): void {
    this.players.array = list;
    showPlayer(this.boxMine, me);
    this.labPercent.text = GameLanguage.getFormatTextByTextID(AHEAD_OF, {
      per: sharePercent(me.percentage),
    });
    this.showEmpty();
    // One flag picks both the text and the time, so the end of a running battle can't be shown
    // with the words for the next start.
    const isRunning = FamilyMgr.getInstance().family_pk_status === FamilyPkStatus.PEAK_BATTLE_FIGHTING;
    const text = isRunning ? PEAK_ENDS_IN : NEXT_PEAK_IN;
    // Times come in seconds and the countdown works in milliseconds. With 90500 left, the label
    // shows 90 whole seconds.
    this.season.resetAndStart((isRunning ? end_time : next_start_time) * SECOND, (label, left) => {
      const time = ` ${showTimeBySecond(Math.floor(left / SECOND))}`;
      if (label) label.text = GameLanguage.getFormatTextByTextID(text, { time });
    });
  }

  /**
   * Depends on both the open tab and the length of its list, so it has to run after a change to
   * either.
   */
  private showEmpty(): void {
    this.box_empty.visible = this.rankList.visible && this.families.array.length === 0;
    this.box_empty_personal.visible = this.rankPersonal.visible && this.players.array.length === 0;
  }
}

function showFamily(row: Node, entry: RankEntry): void {
  const { id = '', name, score = 0, area = 0, rank } = entry;
  // An entry without an id falls back to an empty one, which must not count as the player's family
  // even if the player has none. Just the own family passes a player id on to the row.
  const isOwn = id !== '' && id === PlayerProxy.getCurPlayerProxy().family_id;
  showRankedRow(row, { player_id: isOwn ? playerId() : '', name, rank }, String(area));
  const badge = row.getChildByName('boxLevel')!;
  drawFamilyLevel(badge, score);
  const open = () => notify('SHOW_COMMON_FAMILY_DETAIL_INFO', { family_id: id, scene_type: 1 });
  // Rows are filled again with other families, so the old handler goes first. Otherwise a click
  // could still open the family shown before.
  badge.offAll('click').onClick(badge, open, { strict: true, throttle: 500 });
}

function showPlayer(row: Node, player: FamilyPeakUserRankItem): void {
  const { family_name, reward_level, cnt } = player;
  // A missing table, level or reward ends in an empty reward list, not an error.
  const reward = getGeneralConfig('family_peak_pk/rank_user_reward')?.[reward_level]?.iReward;
  // Without a level icon the whole badge is dropped, and the family name with it.
  const icon = familyLevelIcon(player);
  showRankedRow(row, player, cnt, {
    badge: icon ? { icon, text: family_name } : undefined,
    rewards: reward ? getRewardContentByRewardId(reward) : [],
  });
}
