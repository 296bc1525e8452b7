import { accounts } from '#net/accounts';

const GROUP = 10;

/** How players know a server. */
export const serverName = (server: number): string => `${server + 1}区`;

/** The servers with a role of the account, the one with the most stars first, and then those that the game recommends. */
export function recommendedServers(): number[] {
  const roles = [...accounts.roles.values()].sort((a, b) => b.star - a.star || a.server_id - b.server_id);
  return [...new Set([...roles.map(({ server_id }) => server_id), ...accounts.recommandServer])];
}

/** All servers in tens. */
export function serverGroups(): number[][] {
  const servers = Array.from({ length: accounts.serverCount }, (_, i) => i);
  return Array.from({ length: Math.ceil(servers.length / GROUP) }, (_, i) =>
    servers.slice(i * GROUP, (i + 1) * GROUP),
  );
}

/** A group's name spans ten servers, also where there are fewer as yet. */
export const groupName = ([first = 0]: readonly number[]): string =>
  `${serverName(first)}-${serverName(first + GROUP - 1)}`;
