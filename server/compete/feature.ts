import type { Feature } from '#server/Feature';
import { arena } from './arena';
import { bets } from './bets';
import { goldTournament } from './goldTournament';
import { peak } from './peak';
import { worldRanks } from './ranks';
import { summons } from './summons';
import { familyTournament, starTournament } from './tournaments';

/** The server's side of competitions. */
export const competeFeatures: readonly Feature[] = [
  arena,
  peak,
  bets,
  worldRanks,
  starTournament,
  familyTournament,
  goldTournament,
  summons,
];
