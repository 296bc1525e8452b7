import type { MusicName } from '#res/sound/SoundDef';
import { crown } from './crown';
import { donut } from './donut';
import { home } from './home';
import { pets } from './pets';
import type { Piece } from './piece';

/** The music by its name in the game. */
export const music: Readonly<Record<MusicName, Piece>> = {
  donut_bg_music: donut,
  other_bg_music: home,
  pet_bg_music: pets,
  crown_bg_music: crown,
};
