import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { HomeSceneData } from '#scene/SceneCommand';

declare module '#net/Requests' {
  interface Requests {
    'home/get_home_info': { args: { player_id: string }; reply: HomeInfo };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** A home has been loaded from the server, and its scene can be entered. */
    INIT_HOME_INFO: HomeSceneData;
  }
}

export interface HomeInfo {
  /** Whose home it is. */
  player_id: string;
}

/** Fetches a player's home before its scene is entered. */
export class HomeInfoCommand extends FeatureCommand implements Handles<'REQ_GET_HOME_INFO'> {
  static override readonly commands = ['REQ_GET_HOME_INFO'] as const;

  _do_req_get_home_info({ playerId: player_id }: { playerId: string }): void {
    GameMessageMgr.ask({}, 'home/get_home_info', { player_id }, responseGetHomeInfo);
  }
}

function responseGetHomeInfo({ player_id: houseUserId }: HomeInfo): void {
  notify('INIT_HOME_INFO', { houseUserId, isOwnHouse: houseUserId === playerId() });
}
