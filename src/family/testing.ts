import { PlayerProxy } from '#player/PlayerProxy';
import { sendReqPlayerFamilyData } from './model/membership';

interface Game {
  ask(name: 'family/join_family', args: { family_id: string }): unknown;
}

/** Makes the player a member of a family, without the pages that usually open. */
export function joinQuietly(game: Game, family_id: string): void {
  game.ask('family/join_family', { family_id });
  PlayerProxy.getCurPlayerProxy().family_id = family_id;
  sendReqPlayerFamilyData();
}
