/*
 * Runs the leaderboards' popup, where `area` and `type` hold the choice that all drawing reads.
 * `show` changes the choice, draws what has already loaded and asks for the rest. Replies are
 * stored under the area and type that they were asked for, and then the current choice is redrawn,
 * so a late reply for another leaderboard doesn't take over the page. `init` only connects the
 * controls; `show` has to follow to fill the page. A reply that carries a round's end also starts
 * the countdown, which reloads the hall when it runs out.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import {
  HALL_RULES,
  HALL_RULES_TITLE,
  HALL_TEASER,
  LEADERBOARDS,
  POPULARITY_RANKING,
  RANKED_SERVER,
  ROUND_ENDS_IN,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { getShortDayHourMinCNBySecondV3 } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Image, Node } from '#engine';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { openView } from '#scene/view/openView';
import type { FameNotice } from '#social/notices/wire';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { ShowMsg } from '#ui/message/ShowMsg';
import * as ui from '#ui/pages';
import { showRankedRow } from '#ui/showRankedRow';
import { inOrder } from '../inOrder';
import { RankBuffView } from '../perks/RankBuffView';
import { markSeen } from '../WorldPlaces';
import {
  type HallOfFame,
  LISTED_PLACES,
  RANK_AREA,
  RANK_TYPE,
  RANKED_BY,
  type WorldRankEntry,
  type WorldRankList,
  type WorldRankType,
} from '../wire';
import { RoundRewardBox } from './RoundRewardBox';

const { LOCAL_AREA_RANK, WORLD_PEEK_RANK } = RANK_AREA;
const { WORLD_STAR_RANK, WORLD_PET_RANK, WORLD_POPULARITY_RANK } = RANK_TYPE;

const SCORE_ICONS = {
  [WORLD_STAR_RANK]: 'game/icons/star.png',
  [WORLD_PET_RANK]: 'game/icons/worth.png',
  [WORLD_POPULARITY_RANK]: 'game/icons/heart.png',
};

/** The world leaderboards of the player's server and, from enough stars on, of the hall of fame. */
export class RealtimeRankView extends ui.game.home.RankNewUI {
  /**
   * Starts outside the hall, so a page that opens directly on the hall also counts as entering it.
   */
  private area = LOCAL_AREA_RANK;
  private type: WorldRankType = WORLD_STAR_RANK;
  /** What has loaded since the page opened, by area and type. */
  private readonly loaded = new Map<string, WorldRankList | HallOfFame>();
  private readonly reward = new RoundRewardBox(this);
  private readonly round = new CountdownRenderer(this.labelFameTime);
  /**
   * Field initialisers run right after the base constructor, so `rankList` has to exist by then.
   * The callback reads `type` at drawing time and so follows the choice.
   */
  private readonly rows = this.rankList.onRender(this, (row, entry: WorldRankEntry) => this.draw(row, entry));

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.tab_star.onClick(this, () => this.choose(this.area, WORLD_STAR_RANK));
    this.tab_petprice.onClick(this, () => this.choose(this.area, WORLD_PET_RANK));
    // The arrows do the same as the area tabs. Changing the area always goes back to the stars.
    for (const button of [this.btnRank, this.btnLeft])
      button.onClick(this, () => this.choose(LOCAL_AREA_RANK, WORLD_STAR_RANK));
    for (const button of [this.btnFame, this.btnRight])
      button.onClick(this, () => this.choose(WORLD_PEEK_RANK, WORLD_STAR_RANK));
    this.btnTips.onClick(this, () =>
      ShowMsg(getTextById(HALL_RULES), null, null, null, null, 0, null, getTextById(HALL_RULES_TITLE)),
    );
    this.btnPerks.onClick(this, () => this.showPerks());
    // Reloads only the leaderboard chosen at that moment; the others keep what they had loaded.
    listen(this, { RESYNC_PLAYER: () => this.load(this.area, this.type) });
    this.showStyleByStar();
    markSeen();
    this.reward.query();
  }

  /** Shows a leaderboard. The popularity ranking has no tab: only the page that it belongs to opens it. */
  show(area: RANK_AREA, type: WorldRankType): void {
    const inHall = area === WORLD_PEEK_RANK;
    // Has to be compared before `area` is overwritten. Going from stars to dogs within the hall
    // doesn't count as entering.
    const entersHall = inHall && area !== this.area;
    this.area = area;
    this.type = type;
    this.labTitle.text = getTextById(type === WORLD_POPULARITY_RANK ? POPULARITY_RANKING : LEADERBOARDS);
    this.btnRank.selected = this.btnLeft.disabled = !inHall;
    this.btnFame.selected = this.btnRight.disabled = inHall;
    this.btnLeft.gray = !inHall;
    this.btnRight.gray = inHall;
    this.tab_star.selected = type === WORLD_STAR_RANK;
    this.tab_petprice.selected = type === WORLD_PET_RANK;
    this.imgBg.skin = `game/worldRank/${inHall ? 'hall' : 'park'}.png`;
    this.boxFameInfo.visible = inHall;
    this.btnPerks.visible = !inHall && type !== WORLD_POPULARITY_RANK;
    this.rows.scrollTo(0);
    this.switch1.play();
    // Draws before loading: without a reply the list is emptied, so no rows of the previous
    // leaderboard stay under the new tab.
    this.redraw();
    if (!this.loaded.has(key(area, type))) this.load(area, type);
    // Goes through the reward box, which decides when the notices are asked for.
    if (entersHall) this.reward.afterwards(() => this.askForNotices());
  }

  private choose(area: RANK_AREA, type: WorldRankType): void {
    // A tap on the current choice does nothing. The check isn't in `show`, because the first call
    // may ask for just the values that the fields start with and must still draw.
    if (area === this.area && type === this.type) return;
    notify('PLAY_EFFECT', 'common_click');
    this.show(area, type);
  }

  /** What the places on the chosen leaderboard bring. */
  private showPerks(): void {
    // A local constant keeps its narrowed type inside the callback below, which `this.type`
    // wouldn't.
    const { type } = this;
    if (type === WORLD_POPULARITY_RANK) return;
    openView(RankBuffView, { layer: this.zOrder + 1, opened: (view) => view.openBuffListTips(type) });
  }

  /** Players without enough stars see their own server only. */
  private showStyleByStar(): void {
    const stars = ConstVal('RANKING_UPGRADE_STAR', 0);
    // Having exactly the required stars is enough. This is checked once, when the page opens.
    const isFull = PlayerProxy.getCurPlayerProxy().highestStar >= stars;
    this.boxAreas.visible = this.btnLeft.visible = this.btnRight.visible = isFull;
    this.singleTopImg.visible = !isFull;
    this.labTeaser.text = GameLanguage.getFormatTextByTextID(HALL_TEASER, { num: stars });
  }

  private load(area: RANK_AREA, type: WorldRankType): void {
    const store = (reply: WorldRankList | HallOfFame) => {
      this.loaded.set(key(area, type), reply);
      // Only some replies have this field. Each one that does sets the countdown anew.
      if ('cur_round_end_time' in reply) this.countDown(reply.cur_round_end_time);
      this.redraw();
    };
    const options = { page: this };
    if (area === WORLD_PEEK_RANK) GameMessageMgr.ask('realtime_rank/get_peek_rank', { type }, store, options);
    else GameMessageMgr.ask('realtime_rank/get_rank', { type, begin: 0, end: LISTED_PLACES }, store, options);
  }

  /** When the round ends, loads the next one and its reward. */
  private countDown(end: number): void {
    const reload = () => {
      // Reloads both leaderboards of the hall, even if the player is looking at their own server.
      // Their replies bring the next round's end and so restart the countdown.
      for (const type of [WORLD_STAR_RANK, WORLD_PET_RANK]) this.load(WORLD_PEEK_RANK, type);
      this.reward.query();
    };
    // `end` is in seconds, the renderer works in milliseconds. Rounding up turns 59,001 ms into 60
    // seconds, and the last moment reads 1 rather than 0.
    this.round.refreshAt(end * 1000, reload, (label, ms) => {
      const time = getShortDayHourMinCNBySecondV3(Math.ceil(ms / 1000));
      label!.text = GameLanguage.getFormatTextByTextID(ROUND_ENDS_IN, { time });
    });
  }

  private askForNotices(): void {
    // With an empty list `first` is undefined, and nothing is announced.
    const show = ({ notice_list: [first] }: { notice_list: readonly FameNotice[] }) =>
      first && notify('PEEK_FAME_RANK_NOTICE_INFO', first);
    GameMessageMgr.ask('peek_rank/get_peek_fame_notice_info', {}, show, { ...quietly, page: this });
  }

  /** Draws the chosen leaderboard as far as it has loaded. */
  private redraw(): void {
    const reply = this.loaded.get(key(this.area, this.type));
    const { list, me } = reply ? inOrder(reply) : { list: [], me: undefined };
    this.rows.array = list;
    // An empty list counts only once a reply is there; while loading, the page doesn't claim that
    // nobody is ranked.
    this.boxEmpty.visible = !!reply && list.length === 0;
    // `inOrder` gives `me` a rank if the player is among the entries: second of three has rank 1
    // and gets a row. Without a rank, the hall shows the hint in the row's place, while the
    // player's own server still shows the row.
    const isOutside = this.area === WORLD_PEEK_RANK && !!me && me.rank === undefined;
    this.boxFameTips.visible = isOutside;
    this.boxMe.visible = !!me && !isOutside;
    if (me) this.draw(this.boxMe, me);
    if (reply) this.showServer(reply);
  }

  private showServer(reply: WorldRankList | HallOfFame): void {
    const isHall = 'peak_server_level' in reply;
    // `String` joins a list with commas, so [3, 7] reads "3,7" and an empty one gives "", which
    // hides the whole plate below.
    const num = isHall ? String(reply.show_id_list) : reply.show_id;
    this.labServer.parent!.visible = num !== '';
    this.labServer.text = GameLanguage.getFormatTextByTextID(RANKED_SERVER, { num });
    if (!isHall) return;
    this.imgNum.visible = reply.peak_server_level > 0;
    this.imgNum.getChildByName('num').text = `Lv.${reply.peak_server_level}`;
  }

  /**
   * Draws the list's rows and the player's own one. The icon is set each time, as the same row
   * serves every type; a missing score counts as 0.
   */
  private draw(row: Node, entry: WorldRankEntry): void {
    showRankedRow(row, entry, entry[RANKED_BY[this.type]] ?? 0);
    row.getChildByName<Image>('imgStar')!.skin = SCORE_ICONS[this.type];
  }
}

/**
 * The slash keeps pairs apart: 1 and 12 give "1/12", 11 and 2 give "11/2".
 */
const key = (area: RANK_AREA, type: WorldRankType) => `${area}/${type}`;
