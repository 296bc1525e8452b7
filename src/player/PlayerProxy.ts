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
import { BreedLocks } from './records/BreedLocks';
import { Donuts } from './records/Donuts';
import { Kennel } from './records/Kennel';
import { LuckyBag } from './records/LuckyBag';
import { Messages } from './records/Messages';
import { PetClothes } from './records/PetClothes';
import { Pets } from './records/Pets';
import { Ranks } from './records/Ranks';
import { Records } from './records/Records';
import { RewardStates } from './records/RewardStates';
import { Travels } from './records/Travels';
import { PlayerSkillData } from './skills/PlayerSkillData';
import { Views } from './Views';
import { Vip } from './Vip';

declare module '#core/Notifications' {
  interface Notifications {
    UPDATE_NICKNAME: void;
    /** The frame around the player's head has changed. */
    UPDATE_AVATAR: void;
    /** How many alarm bells guard the backyard has changed. */
    UPDATE_ALARM_BELL: void;
  }
}

/**
 * The player who is signed in: who that is, and by subject what the server has told. Another player gets another one, so
 * ask for it each time: `const { bag } = PlayerProxy.getCurPlayerProxy()`.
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
  readonly travels = new Travels();
  readonly petClothes = new PetClothes();
  readonly kennel = new Kennel();
  readonly breedLocks = new BreedLocks();
  readonly donuts = new Donuts(this.bag);
  readonly luckyBag = new LuckyBag();
  readonly ranks = new Ranks();
  readonly messages = new Messages();
  readonly rewardStates = new RewardStates();
  readonly records = new Records();

  /** Another player has signed in: no answer comes here any more. */
  destroyed = false;
  /** The account's name, and whether it is a guest's. */
  urs = '';
  is_anonymous = false;
  /** The number of the game server. */
  lsid = 0;
  nickname = '';
  /** The picture of the head: a path or an address. */
  userIcon = '';
  gender = GENDER.UNKNOWN;
  province = '';
  city = '';
  country = '';
  /** From whom the player takes private messages. */
  accept_type = 0;
  /** Empty without a family. */
  family_id = '';
  /** The title and the chat bubble that the player has chosen: items. */
  title = '';
  bubble = '';
  /** When the account was made, in seconds; undefined before the server has told. */
  initTime: number | undefined;
  online_time_in_today = 0;
  /** The home's current task. */
  cur_task = 0;
  alarm_bell = 0;
  /** No scene of the game has gone through its entry yet: shared links are left alone. */
  firstCheck = true;
  /** Guides and summons that the server, or the dogs, have opened. */
  hasOpenServerGuide = false;
  isPetAdvancedOpen = false;
  is4sSummonOpen = false;
  is5sSummonOpen = false;

  /** Players from whom this one wants to hear nothing. */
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

  /** A number that spreads the players evenly. */
  get userCode(): number {
    let code = 0;
    for (const char of this.userId) code = (code * 31 + char.charCodeAt(0)) % 1_000_003;
    return code;
  }

  updateNickname(nickname: string): void {
    this.nickname = nickname;
    notify('UPDATE_NICKNAME');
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

  /** The frame around the player's head, an item; empty without one, or when it has run out. */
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

  // What the layers below ask of the player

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

/** Puts a new player in the place of the last one, whose timers end and whose answers come to nobody. */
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
