import { GameLanguage } from '#config/GameLanguage';
import { SERVER_NUMBER } from '#config/TextId';
import { accounts } from '#net/accounts';

const GROUP = 10;

/** Returns a server's display name. */
export const serverName = (server: number): string =>
  GameLanguage.getFormatTextByTextID(SERVER_NUMBER, { num: server + 1 });

/** Returns the servers where the account has a role, most stars first, followed by the recommended ones. */
export function recommendedServers(): number[] {
  const roles = [...accounts.roles.values()].sort((a, b) => b.star - a.star || a.server_id - b.server_id);
  return [...new Set([...roles.map(({ server_id }) => server_id), ...accounts.recommandServer])];
}

/** Returns all servers in groups of ten. */
export function serverGroups(): number[][] {
  const servers = Array.from({ length: accounts.serverCount }, (_, i) => i);
  return Array.from({ length: Math.ceil(servers.length / GROUP) }, (_, i) =>
    servers.slice(i * GROUP, (i + 1) * GROUP),
  );
}

/** A group's name always spans ten servers, even if the group isn't full yet. */
export const groupName = ([first = 0]: readonly number[]): string =>
  `${serverName(first)}-${serverName(first + GROUP - 1)}`;
