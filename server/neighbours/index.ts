import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import { mergeUnique } from '../mergeUnique';
import { offeredIcons } from '../player/profile';
import type { PlayerState } from '../State';
import { DAY, toSeconds } from '../time/days';
import { people } from './people';

declare module '../State' {
  interface WorldState {
    neighbour_ids: string[];
    /** The names of the features' `neighbours` steps that have run in this world. */
    neighbour_steps: string[];
  }
}

/** Stars that an ordinary player earns in a day. */
const STARS_PER_DAY = 20;

/** Seeded players who fill the world. They have the same state as anyone else. */
export const neighbours: Feature = {
  newWorld: () => ({ neighbour_ids: [], neighbour_steps: [] }),

  repair: ({ state }) => {
    state.world.neighbour_ids = state.world.neighbour_ids.filter((id) => state.player(id));
  },

  neighbours: {
    profile: ({ server, player }) => {
      const { star } = player;
      player.icon = server.random.pick(offeredIcons(server));
      player.init_time = toSeconds(server.time.now() - (1 + star / STARS_PER_DAY) * DAY);
      player.expire_date = 0;
      player.avatar = '';
      player.coin = star * server.random.int(500, 2000);
    },
  },
};

/** The seeded players, the one with the fewest stars first. Empty on a server without neighbours. */
export function neighboursOf({ state }: GameServer): PlayerState[] {
  return state.world.neighbour_ids.flatMap((id) => state.player(id) ?? []);
}

/** Adds the neighbours to a world that has none, and runs each feature's steps that the world has not had yet. */
export function seedNeighbours(server: GameServer): void {
  const { state } = server;
  if (state.world.neighbour_ids.length === 0) {
    state.world.neighbour_ids = people().map(
      (person) => (state.player(person.user_id) ?? state.addPlayer(person)).user_id,
    );
  }
  const steps = mergeUnique(
    'neighbour step',
    server.features.map(({ neighbours }) => neighbours),
  );
  for (const [name, fill] of Object.entries(steps)) {
    if (state.world.neighbour_steps.includes(name)) continue;
    server.attempt(`the neighbours' ${name}`, () => {
      for (const player of neighboursOf(server)) fill({ server, player });
      state.world.neighbour_steps.push(name);
    });
  }
}
