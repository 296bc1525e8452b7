import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/State';
import type { Family } from './families';
import { playersOf } from './records';

declare module '#server/State' {
  interface WorldState {
    /** Who has left a family this week, the latest first. */
    family_leavers: Leaver[];
  }
}

interface Leaver {
  user_id: string;
  family_id: string;
  /** In milliseconds. */
  time: number;
}

/** A season in which families compete. */
export interface FamilyContest {
  /** When it began, in milliseconds. */
  readonly start: number;
  takesPart(family: Family): boolean;
  /** Whether a player has done something for their family. */
  hasHelped(player: PlayerState): boolean;
}

export function noteLeaver(server: GameServer, { id: family_id }: Family, { user_id }: PlayerState): void {
  const { world } = server.state;
  const others = world.family_leavers.filter(
    (leaver) => leaver.user_id !== user_id || leaver.family_id !== family_id,
  );
  world.family_leavers = [{ user_id, family_id, time: server.time.now() }, ...others];
}

/** Who competes for a family: its members, and those who have helped it and left, unless they now compete for another. */
export function participants(server: GameServer, family: Family, contest: FamilyContest): PlayerState[] {
  const left = server.state.world.family_leavers
    .filter(({ family_id, time }) => family_id === family.id && time >= contest.start)
    .flatMap(({ user_id }) => server.state.player(user_id) ?? [])
    .filter((player) => player.family_id !== family.id && contest.hasHelped(player))
    .filter((player) => familyInContest(server, player, contest) === family);
  return [...playersOf(server, family), ...left];
}

/** The families that take part, also those that everybody has left meanwhile. */
export function competingFamilies(server: GameServer, contest: FamilyContest): Family[] {
  return Object.values(server.state.world.families).filter(
    (family) => contest.takesPart(family) && participants(server, family, contest).length > 0,
  );
}

/** The last family of a player that takes part. */
function familyInContest(
  { state }: GameServer,
  { user_id, family_id }: PlayerState,
  { takesPart }: FamilyContest,
): Family | undefined {
  const { families, family_leavers } = state.world;
  const left = family_leavers.filter((leaver) => leaver.user_id === user_id);
  return [family_id, ...left.map((leaver) => leaver.family_id)]
    .map((id) => families[Number(id)])
    .find((family) => family && takesPart(family));
}
