/*
 * Sends the player's choices about others to the server: whom to follow, whom to block and which
 * accept type applies. Nothing is changed locally until the reply arrives, and a notification then
 * tells the views.
 */
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import type { Node } from '#engine';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal, ReplyOf } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import type { AcceptType } from '../model/enums';
import { getPlayerInfo } from '../profile';
import { SocialMgr } from '../SocialMgr';

/** Follows a player or stops following them. `from` names the calling view. */
export function concernPlayer(player_id: string, flag: boolean, from = '', hold?: Node): void {
  const { follows } = SocialMgr.getInstance();
  const announce = (reply: ReplyOf<'profile/follow'>) => notify('SOCIALACTION_CONCERNRESULT', reply);
  // If the server disagrees with the list, the list is corrected.
  const onRefused = (refusal: Refusal & { is_follow?: 0 | 1 }) => {
    const { is_follow } = refusal;
    // If the list says not followed, 0, and the refusal carries 1, the two differ, and 1 is
    // announced like a normal reply instead of an error. With an equal value or none, the reason
    // is shown.
    const differs = is_follow !== undefined && is_follow !== Number(follows.isConcernedPlayer(player_id));
    if (differs && player_id !== playerId()) announce({ player_id, is_follow });
    else showReason(refusal);
  };
  GameMessageMgr.ask('profile/follow', { player_id, flag, from }, announce, { hold, onRefused });
}

/** Blocks a player or lifts the block. */
export function banSocialPlayer(player_id: string, flag: boolean, hold?: Node): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const changed = (reply: ReplyOf<'profile/block'>) => {
    // Comes before the notification, so that its listeners already find the new block state.
    player.updateBlockUsers(reply.player_id, reply.is_block > 0);
    notify('SOCIALACTION_BANPLAYERESULT', reply);
  };
  const onRefused = (refusal: Refusal) => {
    showReason(refusal);
    // Fetches the profile again after a refusal. Without `show_ui` it loads in the background, and
    // not twice at the same time.
    getPlayerInfo(player_id);
  };
  GameMessageMgr.ask('profile/block', { player_id, flag }, changed, { hold, onRefused });
}

/** The response arrives as `EVENT_UPDATE_CLOSEFRIEND_LIST`. */
export function sendGetCloseFriendPlayers(): void {
  GameMessageMgr.ask('profile/get_close_friends', {}, (reply) =>
    notify('SOCIALDATA_CLOSEFRIEND_LIST', reply),
  );
}

export function sendSetAcceptType(accept_type: AcceptType, hold?: Node): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const changed = (reply: { accept_type: AcceptType }) => {
    player.accept_type = reply.accept_type;
    notify('ACCEPT_TYPE_KEY');
  };
  GameMessageMgr.ask('profile/set_accept_type', { accept_type }, changed, { hold });
}
