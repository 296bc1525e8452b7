import { text } from '../check';
import type { Feature } from '../Feature';

declare module '../State' {
  interface PlayerState {
    /** Where the player came from, such as an advertisement. */
    source?: string;
  }
}

/** The game servers to choose from, and the account's roles on them. */
export const account: Feature = {
  handlers: {
    'user/update_source': ({ source }, { player }) => {
      player.source = text(source);
      return {};
    },
    'account_service/get_server_list': (_, { server }) => ({
      server_count: server.serverCount,
      recommand_server: [server.serverCount - 1],
    }),
    'account_service/get_account_info': (_, { server, player }) => ({
      role_list: [...server.state.allPlayers()]
        .filter((role) => role.account === player.account)
        .map(({ user_id, icon, name, star, gender, lsid }) => ({
          user_id,
          icon,
          name,
          star,
          gender,
          server_id: lsid,
        })),
    }),
  },
};
