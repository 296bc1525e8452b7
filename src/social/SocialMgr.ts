import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { WORLD_CHAT_WAIT } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import type { PetBreedInfo } from '#dogs/model/wire';
import { clock, own, release } from '#engine';
import { talkerOf } from './model/convert';
import type { SocialMessageType } from './model/enums';
import { FollowList } from './model/FollowList';
import { PetTouchStates } from './model/PetTouchStates';
import { RandomHouses } from './model/RandomHouses';
import type { SocialPlayer, WorldMessage } from './model/records';
import { Sessions } from './model/Sessions';
import { Snapshots } from './model/Snapshots';
import type { WorldDraft } from './model/wire';
import { getPlayerInfo } from './profile';
import { type ChatDraft, sendSocialMessage } from './requests/chat';
import { sendWorldMessage } from './world/requests';
import { WorldChannel } from './world/WorldChannel';
import { WorldPlayback } from './world/WorldPlayback';

interface Entry {
  player: SocialPlayer;
  timestamp: number;
  player_pet_list?: readonly PetBreedInfo[];
}

const VALID_MS = 300_000;
/** The client waits a fifth longer than the server's interval, so that a slow connection doesn't cause a rejection. */
const MS_PER_GAP_SECOND = 1200;

/** The player's social data: a cache of other players, and the parts that hold follows and chats. */
export class SocialMgr {
  static readonly getInstance = perPlayer(() => new SocialMgr());

  readonly follows = new FollowList((player) => this.saveTempPlayerInfo(player));
  readonly snapshots = new Snapshots((player) => this.saveTempPlayerInfo(player));
  readonly sessions = new Sessions(this.snapshots, (player_id) => this.getPlayerData(player_id));
  readonly playback: WorldPlayback = new WorldPlayback(() => this.world.history?.length ?? 0);
  readonly world = new WorldChannel(this.playback, (message) => this.saveTalker(message));
  readonly randomHouses = new RandomHouses();
  readonly touchStates = new PetTouchStates();
  /** When the player last sent a message to any chat, by the device's clock. 0 before the first. */
  last_send_time = 0;

  private readonly _temp_player_list = new Map<string, Entry>();

  private constructor() {
    for (const part of [
      this.follows,
      this.snapshots,
      this.sessions,
      this.playback,
      this.world,
      this.randomHouses,
    ])
      own(this, { end: () => release(Object.assign(part, { destroyed: true })) });
  }

  // Other players

  saveTempPlayerInfo(
    player: SocialPlayer,
    player_pet_list?: readonly PetBreedInfo[],
    timestamp = clock.wallTime(),
  ): void {
    this._temp_player_list.set(player.id, { player, timestamp, player_pet_list });
    if (this.follows.has(player.id)) notify('EVENT_UPDATE_CONCERN_LIST');
    if (this.snapshots.of(player.id)) notify('EVENT_UPDATE_SESSION_SNAPSHOT', 0);
  }

  isTempPlayerValid(player_id: string): boolean {
    return this.entryOf(player_id) !== undefined;
  }

  /** Returns the cached player, or requests them and returns nothing. With `show_ui`, the response opens their card. */
  getPlayerData(player_id: string, show_ui = false, from = ''): SocialPlayer | undefined {
    const entry = this.entryOf(player_id);
    if (!entry) getPlayerInfo(player_id, show_ui, from);
    return entry?.player;
  }

  /** Like `getPlayerData`, for the player's dogs. */
  getPlayerPets(player_id: string, show_ui = false, from = ''): readonly PetBreedInfo[] | undefined {
    const pets = this.entryOf(player_id)?.player_pet_list;
    if (pets?.length) return pets;
    getPlayerInfo(player_id, show_ui, from);
    return undefined;
  }

  setBanned(player_id: string, is_banned: boolean): void {
    const entry = this._temp_player_list.get(player_id);
    if (entry) entry.player.is_banned = is_banned;
    notify('EVENT_BAN_STATE_CHANGE', [player_id, is_banned]);
  }

  private entryOf(player_id: string): Entry | undefined {
    const entry = this._temp_player_list.get(player_id);
    return entry && clock.wallTime() - entry.timestamp <= VALID_MS ? entry : undefined;
  }

  /** Blocked players' messages never get here. A message lacks login times and dogs, so those don't count as new. */
  private saveTalker(message: WorldMessage): void {
    const id = talkerOf(message);
    const cached = this._temp_player_list.get(id);
    const player = { ...cached?.player, ...message.talker_info, id, is_banned: false };
    this.saveTempPlayerInfo(player, cached?.player_pet_list, cached?.timestamp);
  }

  // Sending

  /** The seconds until `interval` milliseconds have passed since the last message to any chat; 0 if they have. */
  secondsUntilSend(interval: number): number {
    const left = this.last_send_time > 0 ? this.last_send_time + interval - clock.wallTime() : 0;
    return Math.max(0, Math.ceil(left / 1000));
  }

  /**
   * Returns 0 if the message went out, and 1 if it came too soon after the last. `sendOnce` skips that check. `answered`
   * learns whether the server has accepted what went out.
   */
  onSendWorldMessage(
    type: SocialMessageType,
    meta: WorldDraft,
    sendOnce = false,
    answered?: (isAccepted: boolean) => void,
  ): 0 | 1 {
    const wait = this.secondsUntilSend(ConstVal('WORLD_CHAT_MSG_TIME_GAP', 0) * MS_PER_GAP_SECOND);
    if (wait > 0 && !sendOnce) {
      const text = GameLanguage.getFormatTextByTextID(WORLD_CHAT_WAIT, { val0: wait });
      notify('SHOW_TIPS', { text, key: 'worldChatInvTip' });
      return 1;
    }
    sendWorldMessage(this.world, type, meta, answered);
    this.last_send_time = clock.wallTime();
    notify('PLAY_EFFECT', 'ui_information_send');
    return 0;
  }

  /** Sends a private message. The caller checks its own interval. */
  onSendSocialMessage(type: SocialMessageType, player_id: string, draft: ChatDraft): void {
    sendSocialMessage(player_id, type, draft);
    this.last_send_time = clock.wallTime();
  }

  /** Opens the hub: on the conversations if one has a new message, otherwise on the world chat. */
  onOpenSocialChatBox(): void {
    if (this.snapshots.getNewMessageCnt() > 0) this.snapshots.queryMessageSnapshot(true);
    else this.openWorldChat();
  }

  /** Opens the hub at once. The history follows without opening it again, in case it has been closed by then. */
  openWorldChat(): void {
    this.world.queryWorldChatMessages();
    this.world.setWorldChatData(undefined, true);
  }
}
