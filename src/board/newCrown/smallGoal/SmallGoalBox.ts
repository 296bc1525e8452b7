/*
 * Keeps the HUD's small goal box in step with the server and lets the player claim its reward. A
 * query stores the state and redraws the box, and it runs again after a level-up, a skipped level,
 * a claim, a refused claim or the end of the countdown. A sub-level change only moves the bar, and
 * an activity digest redraws from the stored state, since the reward can depend on the running
 * activities. A tap claims, shows the unlocking level, or queries if there is no state yet.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { LEVEL_SHORT, UNLOCKS_AT_LEVEL } from '#config/TextId';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { Now } from '#core/serverTime';
import { clock, holdClicks } from '#engine';
import { flyCoins } from '#hud/currency/flyCoins';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { syncItems } from '#player/bag/syncItems';
import { ImageUrlMapMgr } from '#res/ImageUrlMapMgr';
import { ResManager } from '#res/ResManager';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import type * as ui from '#ui/pages';
import { renderText } from '#util/text/renderText';
import { ncrownLevelInfo } from '../levelInfo';
import { SmallGoalMgr } from './SmallGoalMgr';
import { GoalState, type SmallGoalInfo } from './wire';

const COIN_FLIGHTS_MS = [0, 100, 200];
const ACTIVITY_ITEMS: readonly number[] = [T.DRAGON_FLY, T.DOG_ADVENTURE_BUFF_TICKET, T.KING_DOG_TICKET];
const DOG_ITEMS: readonly number[] = [T.DOG_FOOD, T.PET_CLOTHES_TICKET, T.COMMON_PET_TICKET];

/**
 * Builds the refusal handling for a request: a tip if the server gave a reason, then an optional
 * follow-up even without one.
 */
const tipAs = (key: string, then?: () => void) => ({
  onRefused: ({ reason }: Refusal) => {
    if (reason) notify('SHOW_TIPS', { text: reason, key });
    then?.();
  },
});

/** The HUD's box with the next small goal: a reward to claim, or the level that unlocks it. */
export class SmallGoalBox {
  private info: SmallGoalInfo | null = null;
  /** The time until the chain starts again. */
  private readonly reset: CountdownRenderer<ui.game.main.Turntable1UI>;

  constructor(private readonly page: ui.game.main.Turntable1UI) {
    this.reset = new CountdownRenderer(page);
    page.boxDonutRewards.onClick(page, () => this.tapped(), { throttle: 1000 });
    listen(page, {
      UPDATE_NCROWN_LEVEL_INFO: () => this.updateProgress(),
      NCROWN_MAIN_LEVEL_UP: () => this.query(),
      EVENT_SUPER_DAMAGE_SKIP_LEVEL: () => this.query(),
      GET_LITTLE_ACTIVITY_DIGEST_RET: () => this.info && this.updateSmallGoal(this.info),
    });
    this.query();
  }

  /**
   * The id of the first unlocked box that is still unclaimed. Callers compare it with undefined,
   * because a plain truth test would miss an id of 0.
   */
  private get claimable(): number | undefined {
    return this.info?.unlock_box?.find(({ state }) => state === GoalState.UNCLAIMED)?.id;
  }

  /**
   * An arrow function in a field, because it is handed over bare as a callback and still needs
   * `this`. Fields are set before the constructor's body runs, so the constructor can call it.
   */
  private readonly query = (): void => {
    const take = (info: SmallGoalInfo) => {
      this.updateSmallGoal(info);
      // The server sends seconds and Now() is in milliseconds: 3600 sets the next query 3,600,000
      // ms ahead.
      this.reset.refreshAt(Now() + info.expire_time * 1000, this.query);
    };
    GameMessageMgr.ask('small_goal/query_small_goal_info', {}, take, {
      ...tipAs('QuerySmallGoalInfo'),
      page: this.page,
    });
  };

  private updateSmallGoal(info: SmallGoalInfo): void {
    this.info = info;
    const { boxDonutRewards: box, Dragonfly_loop } = this.page;
    const canClaim = this.claimable !== undefined;
    box.getChildByName('Available').visible = box.getChildByName('lightBoxAvailable').visible = canClaim;
    box.getChildByName('Checkpoint').visible = !canClaim;
    box.getChildByName('Checkpoint').text = renderText(getTextById(LEVEL_SHORT), {
      level: info.next_box.level,
    });
    if (canClaim) Dragonfly_loop.play(0, true);
    else Dragonfly_loop.reset();
    // A claimable box takes precedence over the next one, so the picture matches what a tap would
    // give.
    const reward = SmallGoalMgr.getInstance().getReward(this.claimable ?? info.next_box.id);
    box.getChildByName('imgTreasure').skin = ResManager.getResDir(reward?.icon || 'icons/chest.png');
    // A single item shows no number, and neither does an unknown reward, which also falls back to
    // the chest icon.
    box.getChildByName('Num').text =
      reward && reward.amount !== 1 ? `X${toBigNumberShortString(reward.amount)}` : '';
    this.updateProgress();
  }

  /** Fills the bar with the share of the box's levels that the player has passed. */
  private updateProgress(): void {
    if (!this.info) return;
    const { main_level_id, cur_sub_level, sub_level_count } = ncrownLevelInfo();
    // The main levels left, less the part of the current one that is done. With the box at level
    // 14, the player on level 12 at sub-level 3 of 4, it is 14 + 1 - 12 - 2/4 = 2.5. With 5 levels
    // per box the share is 1 - 2.5/5 = 0.5. The `|| 1` avoids dividing by 0 when the sub-level
    // count is missing or zero.
    const left = this.info.next_box.level + 1 - main_level_id - (cur_sub_level - 1) / (sub_level_count || 1);
    const share = this.claimable === undefined ? 1 - left / SmallGoalMgr.getInstance().levelsPerBox : 1;
    // More levels than one box spans can be left, which would make the share negative.
    this.page.goalProgress.value = Math.max(0, share);
  }

  private tapped(): void {
    const { page, info, claimable: box_id } = this;
    if (box_id !== undefined) {
      const take = ({ reward_list }: { reward_list: readonly ItemAmount[] }) =>
        this.claimed(box_id, reward_list);
      // A refused claim queries again, since the stored state may no longer match the server's.
      const options = {
        ...tipAs('GetSmallGoalReward', this.query),
        hold: page.boxDonutRewards,
        needReSend: true,
      };
      GameMessageMgr.ask('small_goal/get_small_goal_reward', { box_id }, take, options);
    } else if (info) {
      notify('SHOW_TIPS', {
        text: renderText(getTextById(UNLOCKS_AT_LEVEL), { level: info.next_box.level }),
        key: 'smallgoal',
      });
    } else this.query();
  }

  private claimed(boxId: number, rewards: readonly ItemAmount[]): void {
    // The page can be destroyed while the claim is under way. The reward is then announced and
    // synced without touching the page or its animations.
    if (this.page.destroyed) {
      notify('COMMON_GET_AWARD', { data: rewards });
      return syncItems(rewards);
    }
    // Don't offer the box again while the new state is on its way, or if that request fails.
    this.updateSmallGoal({
      ...this.info!,
      unlock_box: this.info!.unlock_box?.filter(({ id }) => id !== boxId),
    });
    if (rewards.length === 1) this.playSmallGoalRewardAni(rewards[0]!);
    this.query();
  }

  private playSmallGoalRewardAni({ type }: ItemAmount): void {
    const { page } = this;
    const box = page.boxDonutRewards;
    box.getChildByName('imgTreasure_fly').skin = ImageUrlMapMgr.getItemIconImgUrl(type);
    const flight = ACTIVITY_ITEMS.includes(type)
      ? page.getreward02
      : DOG_ITEMS.includes(type) && page.getreward01;
    // holdClicks(box) is called right here, and what it returns becomes the handler for the end of
    // the flight. Items in neither list have no flight.
    if (flight) flight.once('complete', page, holdClicks(box)).play();
    // Coins start three flights, 100 ms apart. The delays belong to the page.
    if (type === T.COIN)
      for (const delay of COIN_FLIGHTS_MS) clock.once(delay, page, () => this.playSmallGoalCoin());
    notify('PLAY_EFFECT', 'ui_award_open');
    notify('REQ_SYNC_PROP', [type]);
  }

  private playSmallGoalCoin(): void {
    flyCoins(this.page, { from: this.page.boxDonutRewards, withSound: false });
  }
}
