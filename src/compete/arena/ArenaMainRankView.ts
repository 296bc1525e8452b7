/*
 * Shows the ladder with the player's own row, the food waiting in the chest and the time left in
 * the season. The command passes the first ladder to `updateView`; later ones come through
 * `reload`, which asks the server again and ends in the same method. A tap on the chest plays its
 * opening first and claims the food when that animation completes. Until the claim is finished,
 * new ladders leave the chest and its amount alone.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { OFF_THE_LADDER, SEASON_ENDS_IN } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { Handler, type RowOf } from '#engine';
import { bindBadge } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import { GameMessageMgr } from '#net/GameMessageMgr';
import * as ui from '#ui/pages';
import { arenaMgr } from './ArenaMgr';
import { claimDailyReward, queryArenaBasicInfo, querySelectRank, queryTeam } from './requests';
import { rowFor } from './rules';
import { countDown } from './seasonTime';
import { showCompetitor } from './showCompetitor';
import { type Ladder, type LadderRow, LISTED } from './wire';

type Row = RowOf<ui.game.dogBattle.RankBattleUI['rankList']>;

const THROTTLE = 200;

/** The ladder of the arena, and the dog food that the player's place earns. */
export class ArenaMainRankView extends ui.game.dogBattle.RankBattleUI {
  private hasSeeds = false;
  /** From the tap on the chest until the player has seen the food. */
  private isClaiming = false;
  /**
   * Runs for a row of the list when it is drawn, so what it reads from the page must be set before
   * the rows are.
   */
  private readonly rows = this.rankList.onRender(this, (row, entry: LadderRow) => this.showRow(row, entry));

  override init(): void {
    super.init();
    const { btnClose, btnDone, btnDeploy, btnDefense, btnPlayer, boxReward } = this;
    btnClose.onClick(this, this.closeView, { throttle: THROTTLE });
    // Each leads to a page of its own.
    const hold = [btnDone, btnDefense];
    // Both buttons are handed over as `hold`, as they also are for the defence team, so the two
    // requests share one set of held buttons.
    btnDone.onClick(this, () => querySelectRank(false, { page: this, hold }), { throttle: THROTTLE });
    btnDeploy.onClick(this, this.openRecords, { throttle: THROTTLE });
    btnPlayer.onClick(this, () => notify('SHOW_ARENA_SEED_PLAYER'), { throttle: THROTTLE });
    boxReward.onClick(this, this.openChest, { throttle: THROTTLE });
    btnDefense.onClick(
      this,
      () => {
        // The badge is cancelled by the tap itself, without waiting for the team to load.
        notify('CANCEL_RED_POINT', RedPointType.ARENA_DEFENSE);
        queryTeam(hold, this);
      },
      { throttle: THROTTLE },
    );
    this.boxMe.getChildByName('labelRank').text = getTextById(OFF_THE_LADDER);
    bindBadge(btnDeploy.getChildByName('img_red'), RedPointType.ARENA_RECORD);
    bindBadge(btnDefense.getChildByName('img_red'), RedPointType.ARENA_DEFENSE);
    bindBadge(boxReward.getChildByName('img_red'), RedPointType.ARENA_DAY_REWARD);
    // Another defence team, a new day or a new season changes the places.
    listen(this, { UPDATE_ARENA_BASIC_INFO: () => this.reload() });
  }

  updateView({ list, me, show_score_rank, day_reward_list }: Ladder): void {
    // Set before the rows are assigned, because `showRow` reads it to decide on the star of a
    // seed.
    this.hasSeeds = this.btnPlayer.visible = show_score_rank > 0;
    this.rows.array = list;
    // Ranks count from 0, so the listed ones run from 0 to `LISTED - 1`. A player without a rank,
    // or one at `LISTED` or beyond, is shown as a copy without a rank, and the real rank goes
    // along as the last argument.
    const isListed = me.rank !== undefined && me.rank < LISTED;
    showCompetitor(this.boxMe, isListed ? me : { ...me, rank: undefined }, me.score, me.rank);
    const food = day_reward_list.filter(({ type }) => type === T.DOG_FOOD);
    // `updateReward` resets both animations, so a ladder that arrives during a claim would cut off
    // the opening chest and bring the old amount back.
    if (!this.isClaiming) this.updateReward(food.reduce((sum, { amount }) => sum + amount, 0));
    const rates = getGeneralConfig('pet_arena/day_reward') ?? [];
    // The table counts places from 1, the ladder from 0: rank 0 looks up the row for place 1. No
    // rank or no matching row shows 0.
    this.textRewardRate.text = (me.rank !== undefined && rowFor(rates, me.rank + 1)?.iAmount1) || 0;
    const { arena_digest } = arenaMgr();
    if (arena_digest) countDown(this.textTime, arena_digest.end_time, SEASON_ENDS_IN);
  }

  override closeComplete(): void {
    super.closeComplete();
    // The menu below shows the player's place too.
    queryArenaBasicInfo();
  }

  private showRow(row: Row, entry: LadderRow): void {
    showCompetitor(row, entry, entry.score);
    const seed = row.getChildByName('btnPlayer');
    seed.visible = this.hasSeeds && entry.seed > 0;
    seed.onClick(this, () => notify('SHOW_ARENA_SEED_PLAYER'));
  }

  /** Someone who has attacked the player may have taken their place. */
  private openRecords(): void {
    notify('SHOW_ARENA_RECORD_LIST');
    // Asked for at once, while the records open on top, so the ladder below is fresh when the
    // player returns.
    this.reload();
  }

  private reload(): void {
    const show = (ladder: Ladder) => this.updateView(ladder);
    GameMessageMgr.ask('pet_arena/query_user_rank_list', {}, show, { page: this });
  }

  private updateReward(amount: number): void {
    const { textRank, textRewardLimit } = this;
    textRank.text = amount;
    textRewardLimit.text = `/${getGeneralConfig('pet_arena/args')?.ARENA_REWARD_LIMIT ?? 0}`;
    // Follows the amount, whose width changes with its digits, so the text must be set first. With
    // the amount at x 318 and 60 wide, the limit starts at 382.
    textRewardLimit.x = textRank.x + textRank.width + 4;
    // Both animations go back to their start before one may play, so an empty chest stands still
    // and closed.
    this.open_box.reset();
    this.Can_receive.reset();
    if (amount > 0) this.Can_receive.play(0, true);
  }

  private openChest(): void {
    this.Can_receive.reset();
    // Drops listeners left from an earlier tap. Otherwise one `complete` could send more than one
    // claim.
    this.open_box.offAll();
    this.isClaiming = true;
    // Only this handler ends the claim. It clears the flag before it empties the chest, so later
    // ladders may write the amount again.
    const emptied = Handler.once(this, () => {
      this.isClaiming = false;
      this.updateReward(0);
    });
    // The listener is added before `play`, and the request waits for the end of the animation.
    this.open_box.once('complete', this, () => claimDailyReward(emptied, this.boxReward));
    this.open_box.play();
  }
}
