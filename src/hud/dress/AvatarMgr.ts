import { perPlayer, playerId } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { Now } from '#core/serverTime';
import { clock, stage } from '#engine';
import type { NoArgs } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { requestFresh } from '#player/requests/requestFresh';

declare module '#net/Requests' {
  interface Requests {
    /** The player's avatar frame, its number, and its expiry in server seconds. */
    'redis_rank_reward/query_avatar': {
      args: NoArgs;
      reply: { avatar: string; avatar_ext_param: number; expire_date: number };
    };
  }
}

const HOUR = 3600;
/** The server may extend a frame shortly before it expires. */
const EARLY = 300;

/** Keeps the player's avatar frame up to date: frames expire, and new ones are awarded hourly. */
export class AvatarMgr {
  static readonly getInstance = perPlayer(() => new AvatarMgr());

  /** The frames that the player owns. Undefined until loaded. */
  avatarList: readonly string[] | undefined;

  constructor() {
    // Timers don't run in the background.
    stage.on('PLATFORM_ON_SHOW', this, this.queryAvatarLoop);
    this.queryAvatarLoop();
  }

  /** Requests the frame now, and again whenever it may have changed. */
  queryAvatarLoop(): void {
    if (!playerId()) return;
    const next = () => this.queryAvatarResponse();
    requestFresh(
      'redis_rank_reward/query_avatar',
      {},
      function ({ avatar, avatar_ext_param, expire_date }) {
        this.updateAvatar(avatar, avatar_ext_param, expire_date);
        next();
      },
      next,
    );
  }

  /** Schedules the next request. */
  queryAvatarResponse(): void {
    const now = Now() / 1000;
    const remaining = PlayerProxy.getCurPlayerProxy().avatar_expire_date() - now;
    if (this.isAvatarEmpty() || this.isAvatarExpire()) {
      this.create_timer((Math.floor(now / HOUR) + 1) * HOUR - now);
    } else if (remaining >= EARLY) {
      this.create_timer(remaining - EARLY);
    } else if (getRunningScene()?.sceneType !== SceneEnum.LOGIN) {
      this.create_timer(remaining);
    }
  }

  isAvatarEmpty(): boolean {
    return !PlayerProxy.getCurPlayerProxy().realAvatar();
  }

  isAvatarExpire(): boolean {
    return Now() / 1000 >= PlayerProxy.getCurPlayerProxy().avatar_expire_date();
  }

  /** Seconds. */
  create_timer(delay: number): void {
    clock.once(delay * 1000, this, this.queryAvatarLoop);
  }
}
