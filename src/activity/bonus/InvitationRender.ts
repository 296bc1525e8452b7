/*
 * Runs the invitation tab: a button that shares the game, the players who have come, and a reward
 * for each number of them. One query fills both lists, and `claim` of the base class repeats it
 * after a reward has been claimed or refused. Sharing doesn't load the tab again, as a new player
 * can only come later. The layout depends on the reply too, because the panel of players is hidden
 * while it is empty.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { GameLanguage } from '#config/GameLanguage';
import { getRewardContentByRewardId } from '#config/rewards';
import { INVITE_PROGRESS, PUPPIES_SHARE_TITLE, TOO_FEW_INVITED } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { type Button, clock, type Node } from '#engine';
import { EventTrackingKind, EventTrackingSubKind } from '#log/eventTracking';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ReplyOf } from '#net/Requests';
import { sdkPlatform } from '#platform/sdkPlatform';
import { SHARE_TYPE } from '#platform/share/enums';
import { logShare } from '#platform/share/logShare';
import { shareQuery } from '#platform/share/query';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { showHead } from '#ui/components/showHead';
import { onClaim, showTrackRow } from '#ui/showRewardTrack';
import { BonusTab } from './BonusTab';
import type { PresentView } from './PresentView';
import { type InvitedPlayer, type InviteReward, REWARD_STATE } from './wire';

/**
 * The server's reward states in terms of the states that the track rows and their buttons
 * understand. A reward that isn't valid yet is shown as not reached.
 */
const STATES = {
  [REWARD_STATE.NOT_RECEIVED]: CLAIM_STATE.READY,
  [REWARD_STATE.RECEIVED]: CLAIM_STATE.CLAIMED,
  [REWARD_STATE.INVALID]: CLAIM_STATE.NOT_REACHED,
};
/** The places for invited players that are always shown. */
const PLACES = 10;
/** The list of rewards takes the place of the players until somebody has come. */
const [BELOW_FRIENDS, LIST_END] = [336, 692];

/** The tab with the invite button, the players who have come, and the rewards for them. */
export class InvitationRender extends BonusTab {
  readonly box;
  private readonly rewards;
  private readonly friends;
  /**
   * The players invited so far, kept here because the rows are rendered one at a time and each
   * needs the total.
   */
  private count = 0;

  constructor(page: PresentView) {
    super(page);
    this.box = page.boxInvitation;
    this.rewards = page.listInviteReward.onRender(page, (row, reward: InviteReward, i) =>
      this.renderReward(row, reward, i),
    );
    this.friends = page.listInviteFriend.onRender(page, renderFriend);
    page.btnInvite.onClick(page, () => this.onBtnInvite(), { throttle: 1000 });
  }

  override load(): void {
    GameMessageMgr.ask('invite/query_state', {}, (state) => this.update(state), { page: this.page });
  }

  private update({ invite_num, content, invite_user }: ReplyOf<'invite/query_state'>): void {
    const { banner, listInviteReward: list } = this.page;
    // Set before the list gets its rewards, since rendering a row reads it.
    this.count = invite_num;
    banner.visible = invite_num > 0;
    // With players the list runs from 336 to 692 and is 356 high. Without them it starts at the
    // hidden panel's own 216 and is 476 high, so its lower end stays above the invite button.
    list.y = banner.visible ? BELOW_FRIENDS : banner.y;
    list.height = LIST_END - list.y;
    this.rewards.array = content;
    // Three players leave seven empty places; from ten players on there are none, and the list
    // simply grows.
    const empty = Math.max(0, PLACES - invite_user.length);
    this.friends.array = [...invite_user, ...Array<null>(empty).fill(null)];
  }

  private renderReward(
    row: Node,
    { need_invite_num: needed, reward_id, state }: InviteReward,
    index: number,
  ): void {
    const { count } = this;
    const title = GameLanguage.getFormatTextByTextID(INVITE_PROGRESS, { val0: count, val1: needed });
    const rewards = getRewardContentByRewardId(reward_id);
    // The title has the real count but the progress stops at the goal: with 7 invited and 5
    // needed, the title gets 7 and the progress is 5 of 5.
    const progress = { count: Math.min(count, needed), needed };
    const button = showTrackRow(row, { title, rewards, state: STATES[state] }, progress);
    onClaim(button, () => this.onBtnGet(index, button), TOO_FEW_INVITED, 'invitationTips');
  }

  /**
   * The server knows a reward by its position in `content`, so the list must keep the order of the
   * reply.
   */
  private onBtnGet(type: number, hold: Button): void {
    this.claim('invite/get_invite_reward', { type }, hold, ({ reward: data }) =>
      notify('COMMON_GET_AWARD', { data, with_bg: true }),
    );
  }

  private onBtnInvite(): void {
    const { userId: user_id, star } = PlayerProxy.getCurPlayerProxy();
    const message = {
      shareId: String(PUPPIES_SHARE_TITLE),
      title: GameLanguage.getTextById(PUPPIES_SHARE_TITLE),
      imagePath: ResManager.getShareDir('home_share/00006.jpg'),
      query: shareQuery(SHARE_TYPE.SHARE_INVITE),
    };
    // Without a platform nothing is shared, but the log, the tracking event and the sound still
    // follow.
    sdkPlatform()?.share(message, undefined, undefined, this.page.btnInvite);
    logShare('InvitationView', SHARE_TYPE.SHARE_INVITE, { component: 'invite btn' });
    // The clock counts in milliseconds and the event takes seconds.
    notify('SEND_EVENT_TRACKING', {
      kind: EventTrackingKind.INVITE,
      sub_kind: EventTrackingSubKind.InviteBtnClick,
      detail: { press_time: clock.wallTime() / 1000, user_id, star },
    });
    notify('PLAY_EFFECT', 'ui_hint');
  }
}

/**
 * A null player stands for an empty place, which keeps its blank head but doesn't react to taps.
 */
function renderFriend(cell: Node, player: InvitedPlayer | null): void {
  const head = cell.getChildByName<PlayerHeadBox>('box_head')!;
  if (player) showHead(head, player.user_id, player, 'invite_newplayer');
  else head.mouseEnabled = false;
}
