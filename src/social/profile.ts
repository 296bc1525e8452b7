import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { renderName } from '#dogs/model/texts';
import { GameLogger } from '#log/GameLogger';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { toSocialPlayer } from './model/convert';
import type { PlayerEntry } from './model/records';

/** The player's card alone. */
export const MODE_SIMPLE = 0;
/** The chat with the player. */
export const MODE_CHAT_DIALOG = 1;

/** Whose profiles are loading for a list. It asks for all it lacks whenever it is drawn, so once for each that arrives. */
const loading = perPlayer(() => new Set<string>());

/** A player who has left the scene meanwhile no longer waits for a page. */
const inScene = () => ({ page: getRunningScene() ?? undefined });

/** Requests a player's profile. `from` names the calling view. Only a failure that the player waits for is shown. */
export function getPlayerInfo(player_id: string, show_ui = false, from = '', mode = MODE_SIMPLE): void {
  if (!player_id) return GameLogger.LogWarning('getPlayerInfo player_id is null or empty');
  const pending = loading();
  if (!show_ui && pending.has(player_id)) return;
  if (!show_ui) pending.add(player_id);
  GameMessageMgr.ask(
    'profile/profile_basic_info',
    { player_id },
    ({ pet_list, ...entry }) => {
      pending.delete(player_id);
      pet_list.forEach(renderName);
      notify('SOCIALDATA_BASICINFO', [show_ui, toSocialPlayer(entry), from, mode, pet_list]);
    },
    show_ui ? inScene() : { onRefused: () => pending.delete(player_id) },
  );
}

export function chatToFamilyLeader(family_id: string): void {
  if (!family_id) return GameLogger.LogWarning('getLeaderInfo player_id is null or empty');
  const chat = (leader: PlayerEntry) => notify('CHAT_WITH_PLAYER', toSocialPlayer(leader));
  GameMessageMgr.ask('family/get_family_leader_basic_info', { family_id }, chat, inScene());
}
