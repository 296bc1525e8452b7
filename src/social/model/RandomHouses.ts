import { NOBODY_TO_VISIT } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { homeData } from '#home/data/homeData';
import { GameMessageMgr } from '#net/GameMessageMgr';

/** The players whose homes the next random visits lead to. */
export class RandomHouses {
  private readonly _random_house_player_list: string[] = [];

  add(player_ids: readonly string[]): void {
    this._random_house_player_list.push(...player_ids);
  }

  /** Takes a player off the list; empty if there is none. The last one waits until no other is left. */
  getRandomHousePlayerId(): string {
    const list = this._random_house_player_list;
    const at = Math.max(0, Math.floor(Math.random() * list.length) - 1);
    return list.splice(at, 1)[0] ?? '';
  }

  /** Visits the next home, after refilling the list if it is empty. */
  visitNext(): void {
    this.skipShownHome();
    if (this._random_house_player_list.length > 0) return this.visit();
    const refilled = ({ player_ids }: { player_ids: string[] }) => {
      notify('SOCIALDATA_ADD_RANDOM_GOTO_HOUSE_PLAYER_LIST', player_ids);
      this.skipShownHome();
      this.visit();
    };
    GameMessageMgr.ask('profile/get_random_players', {}, refilled, { page: getRunningScene()! });
  }

  private skipShownHome(): void {
    const list = this._random_house_player_list;
    const others = list.filter((id) => id !== homeData().houseUserId);
    list.splice(0, list.length, ...others);
  }

  private visit(): void {
    const playerId = this.getRandomHousePlayerId();
    if (playerId) notify('REQ_GET_HOME_INFO', { playerId });
    else tip(NOBODY_TO_VISIT, 'no random house');
  }
}
