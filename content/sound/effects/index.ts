/*
 * Joins the groups of effects into one lookup table, typed to hold a builder for each EffectName.
 */
import type { EffectName } from '#res/sound/SoundDef';
import type { Sound } from '../synth';
import { board } from './board';
import { dogs } from './dogs';
import { pages } from './pages';
import { rewards } from './rewards';
import { summons } from './summons';

/**
 * If two groups share a name, the later spread wins.
 */
export const effects: Readonly<Record<EffectName, () => Sound>> = {
  ...board,
  ...pages,
  ...rewards,
  ...dogs,
  ...summons,
};
