import { Proxy as FacadeProxy } from '@puremvc/puremvc-typescript-multicore-framework';
import type { ChannelPlayer } from '#core/currentPlayer';
import { GameFacade, notify } from '#core/GameFacade';
import { onPlayerChange, playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { release } from '#engine';
import { GENDER } from '#util/gender';
import { Badges } from './Badges';
import { Bag } from './bag/Bag';
import { ThrowCost } from './bag/ThrowCost';
import { Guides } from './Guides';
import { Messages } from './records/Messages';
import { PetClothes } from './records/PetClothes';
import { Pets } from './records/Pets';
import { Ranks } from './records/Ranks';
import { Records } from './records/Records';
import { RewardStates } from './records/RewardStates';
import { PlayerSkillData } from './skills/PlayerSkillData';
import { Views } from './Views';
import { Vip } from './Vip';

declare module '#core/Notifications' {
  interface Notifications {
    UPDATE_NICKNAME: void;
    /** The player's avatar frame has changed. */
    UPDATE_AVATAR: void;
    /** The number of alarm bells guarding the backyard has changed. */
    UPDATE_ALARM_BELL: void;
  }
}

/**
 * The signed-in player: their identity and their server data, grouped by subject. Another player gets a new instance, so
 * don't cache it: `const { bag } = PlayerProxy.getCurPlayerProxy()`.
 */
export class PlayerProxy extends FacadeProxy implements ChannelPlayer {
  static override readonly NAME = 'PlayerProxy';

  readonly bag = new Bag();
  readonly throwCost = new ThrowCost();
  readonly vip = new Vip();
  readonly views = new Views();
  readonly guides = new Guides();
  readonly badges = new Badges();
  readonly skills = new PlayerSkillData();
  readonly pets = new Pets();
  readonly petClothes = new PetClothes();
  readonly ranks = new Ranks();
  readonly messages = new Messages();
  readonly rewardStates = new RewardStates();
  readonly records = new Records();

  /** Set when another player signs in. This instance then receives no more responses. */
  destroyed = false;
  /** The account's name, and whether it is a guest's. */
  urs = '';
  is_anonymous = false;
  /** The number of the game server. */
  lsid: number | undefined = 0;
  nickname = '';
  /** The avatar image: a path or a URL. */
  userIcon = '';
  gender = GENDER.UNKNOWN;
  province = '';
  city = '';
  country = '';
  /** Who may send the player private messages. */
  accept_type = 0;
  /** Empty without a family. */
  family_id = '';
  /** The item types of the selected title and chat bubble. */
  title = '';
  bubble = '';
  /** When the account was created, in seconds. Undefined until loaded. */
  initTime: number | undefined;
  online_time_in_today = 0;
  /** The home's current task. */
  cur_task = 0;
  alarm_bell = 0;
  /** True until a game scene has finished its entry sequence. Share links are not handled before that. */
  firstCheck = true;
  /** Guides and summons that have been unlocked by the server or by the dogs. */
  hasOpenServerGuide = false;
  isPetAdvancedOpen = false;
  is4sSummonOpen = false;
  is5sSummonOpen = false;

  /** The players that this player has blocked. */
  private blockUsers = new Set<string>();
  private frame = { avatar: '', avatar_ext_param: 0, expire_date: 0 };

  constructor() {
    super(PlayerProxy.NAME);
  }

  static getCurPlayerProxy(): PlayerProxy {
    return GameFacade.getInstance().retrieveProxy(PlayerProxy.NAME) as PlayerProxy;
  }

  get userId(): string {
    return playerId();
  }

  /** The account on the channel. */
  get sdkuid(): string {
    return this.urs.split('@')[0]!;
  }

  /** A number for distributing players evenly into groups. */
  get userCode(): number {
    let code = 0;
    for (const char of this.userId) code = (code * 31 + char.charCodeAt(0)) % 1_000_003;
    return code;
  }

  updateNickname(nickname: string): void {
    this.nickname = nickname;
    notify('UPDATE_NICKNAME');
  }

  updateUserIcon(icon: string): void {
    this.userIcon = icon;
  }

  updateAlarmBell(count: number): void {
    this.alarm_bell = count;
    notify('UPDATE_ALARM_BELL');
  }

  isUserBlock(playerId: string): boolean {
    return this.blockUsers.has(playerId);
  }
  setBlockUsers(playerIds: readonly string[]): void {
    this.blockUsers = new Set(playerIds);
  }
  updateBlockUsers(playerId: string, isBlocked: boolean): void {
    if (isBlocked) this.blockUsers.add(playerId);
    else this.blockUsers.delete(playerId);
  }

  /** The item type of the player's avatar frame. Empty if there is none or it has expired. */
  avatar(): string {
    const { avatar, expire_date } = this.frame;
    return expire_date && Now() / 1000 <= expire_date ? avatar : '';
  }
  realAvatar(): string {
    return this.frame.avatar;
  }
  avatar_expire_date(): number {
    return this.frame.expire_date;
  }
  avatarExtParam(): number {
    return this.frame.avatar_ext_param;
  }
  updateAvatar(avatar = '', avatar_ext_param = 0, expire_date = 0): void {
    this.frame = { avatar, avatar_ext_param, expire_date };
    notify('UPDATE_AVATAR');
  }

  /** What the player has reached. Every rule that opens something at a number of stars goes by this. */
  get highestStar(): number {
    return this.bag.highestStar;
  }

  // The interface used by lower layers

  get star(): number {
    return this.bag.star;
  }
  get monthVIPLevel(): number {
    return this.vip.monthVIPLevel;
  }
  hasBuff(buff: string): boolean {
    return this.vip.hasBuff(buff);
  }
  updateUrs(urs: string): void {
    this.urs = urs;
  }
  updateIsAnonymous(isAnonymous: boolean): void {
    this.is_anonymous = isAnonymous;
  }
}

/** Replaces the current player with a new one. The old player's timers stop and its pending responses are dropped. */
function startPlayer(): void {
  const facade = GameFacade.getInstance();
  const last = facade.retrieveProxy(PlayerProxy.NAME) as PlayerProxy | null;
  if (last) {
    last.destroyed = true;
    for (const part of [last, ...Object.values(last)]) if (part instanceof Object) release(part);
  }
  facade.registerProxy(new PlayerProxy());
}

onPlayerChange(startPlayer);
