import { PeakArenaPlayerState as Part, PeakArenaState as Stage } from '#compete/peak/enums';
import { placesOf } from '#compete/peak/rules';
import type { PeakDigest } from '#compete/peak/wire';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { toSeconds } from '#server/time/days';
import { type Season, seasonAt, seasonNow } from '#server/time/seasons';
import { isOpenTo } from './competitors';
import { groupOf } from './groups';

export type PeakSeason = Season<'peak_championship'>;

/** There are too few players for more than one division. */
export const DIVISION = 1;

export function currentSeason(server: GameServer): PeakSeason {
  return seasonAt('peak_championship', seasonNow(server));
}

export function stageOf({ phase }: PeakSeason): Stage {
  return phase === 'OVER' ? Stage.NONE : Stage[phase];
}

/** Whether the player has a match at the end of the running stage, or moves on without one. */
export function isStillIn(actor: Actor): boolean {
  return isIn(actor, stageOf(currentSeason(actor.server)));
}

/** Whether the running stage began with the outcome of a match of the player's. */
export function hasJustPlayed(actor: Actor): boolean {
  const { phaseStart } = currentSeason(actor.server);
  return isIn(actor, stageOf(seasonAt('peak_championship', phaseStart - 1)));
}

function isIn({ server, player }: Actor, stage: Stage): boolean {
  if (stage === Stage.GROUP) return groupOf(server, player).length > 0;
  const { bracket } = server.state.world.peak;
  return placesOf(stage).some((place) => bracket[place] === player.user_id);
}

export function digestOf({ server, player }: Actor): PeakDigest {
  const season = currentSeason(server);
  const stage = isOpenTo(player) ? stageOf(season) : Stage.NOT_OPEN;
  const isOpen = stage !== Stage.NOT_OPEN;
  const next = phaseFrom(season.phaseEnd, 'GROUP');
  // Between two championships, the next one is said to begin with its groups, wherever players read it.
  const start = stage === Stage.NONE ? next.phaseStart : season.start;
  const end = stage === Stage.NONE ? next.end : stage === Stage.FINISH ? next.phaseStart : season.end;
  return {
    state: stage,
    player_state: partOf({ server, player }, stage),
    division_id: DIVISION,
    start_time: isOpen ? toSeconds(start) : 0,
    end_time: isOpen ? toSeconds(end) : 0,
    next_start_time: toSeconds(next.phaseStart),
    next_glory_time: toSeconds(phaseFrom(season.phaseStart, 'TOP2').phaseEnd),
  };
}

/** The first phase of that name from a time on. */
function phaseFrom(time: number, phase: PeakSeason['phase']): PeakSeason {
  let season = seasonAt('peak_championship', time);
  while (season.phase !== phase) season = seasonAt('peak_championship', season.phaseEnd);
  return season;
}

function partOf({ server, player }: Actor, stage: Stage): Part {
  const own = groupOf(server, player).find(({ id }) => id === player.user_id);
  if (!own || stage < Stage.GROUP) return Part.NONE;
  return own.isPromoted || stage === Stage.GROUP ? Part.PARTICIPANT : Part.LOSER;
}
