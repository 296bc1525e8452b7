import { currentPlayer } from '#core/currentPlayer';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { CMD } from './CMD';
import { GameMessageMgr } from './GameMessageMgr';
import type { ReplyArgs } from './Requests';
import type { RoleRecord } from './requests/connection';

declare module '#core/Notifications' {
  interface Notifications {
    /** The servers or the account's roles on them have arrived. */
    EVNET_ON_SERVER_LIST: void;
  }
}

const READ = { isReadOnly: true };
const DEFAULT_ICON = 'game/social/img_head.png';

/** The game servers that a player can choose from, and the account's role on each. */
export const accounts = {
  serverCount: 0,
  recommandServer: [] as number[],
  roles: new Map<number, RoleRecord>(),
};

export function setRoleInfo(roles: RoleRecord[] = []): void {
  accounts.roles = new Map(
    roles.map((role) => [role.server_id, { ...role, icon: role.icon || DEFAULT_ICON }]),
  );
}

/** Requested after every login. If the player's own server isn't known yet, that is requested first. */
export function getServerList(): void {
  const player = currentPlayer();
  if (player?.userId && player.lsid === undefined) notify('FIRST_GET_USER_INFO');
  GameMessageMgr.send(
    CMD.MAIN.account_service,
    CMD.SUB.get_server_list,
    {},
    Handler.once(null, onServerList),
    READ,
  );
}

export function getRoleList(): void {
  GameMessageMgr.send(
    CMD.MAIN.account_service,
    CMD.SUB.get_account_info,
    {},
    Handler.once(null, onRoleList),
    READ,
  );
}

function onServerList(...[ok, details]: ReplyArgs<'account_service/get_server_list'>): void {
  if (!ok) return;
  accounts.serverCount = details.server_count;
  accounts.recommandServer = details.recommand_server;
  notify('EVNET_ON_SERVER_LIST');
}

function onRoleList(...[ok, details]: ReplyArgs<'account_service/get_account_info'>): void {
  if (!ok) return;
  setRoleInfo(details.role_list);
  notify('EVNET_ON_SERVER_LIST');
}
