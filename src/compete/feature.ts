/*
 * Gathers the feature objects of the competition folders into one read-only array, so that code
 * which needs them can import a single list; a new feature has to be both imported and entered
 * here to be included.
 */
import type { Feature } from '#scene/Feature';
import { arena } from './arena/feature';
import { battle } from './battle/feature';
import { bets } from './bets/feature';
import { goldTournament } from './goldTournament/feature';
import { peak } from './peak/feature';
import { peakRecords } from './peak/records/feature';
import { worldRanks } from './ranks/feature';
import { seasonRewards } from './seasonRewards/feature';
import { summons } from './summons/feature';
import { team } from './team/feature';
import { tournaments } from './tournaments/feature';

export const competeFeatures: readonly Feature[] = [
  battle,
  arena,
  team,
  peak,
  peakRecords,
  bets,
  worldRanks,
  tournaments,
  seasonRewards,
  goldTournament,
  summons,
];
