/*
 * Lists the pictures of the cat's flight in two sets: the flying things, and the skies as
 * smaller-scaled jpg files.
 */
import { cats } from '../cats/looks';
import { figure } from '../dogs/figure';
import { jump } from '../dogs/jump';
import { sit } from '../dogs/sit';
import { artSet, P, picture, put } from '../kit';
import { copter } from '../named/pieces';
import { eagle } from './eagle';
import { balloon, burst } from './props';
import { day, dusk, night } from './skies';

const cat = (mood: 'happy' | 'laughing') => figure(cats.ginger, { mood, line: 9.5 });

/**
 * The copter is added after the cat, so it lies on top. The cat's markup is built when the module
 * loads, and the returned function only assembles the picture.
 */
const withCopter = (svg: string) => () =>
  picture(250, 304, put(112, 292, svg, { scale: 0.6 }) + put(110, 66, copter(), { scale: 1.1 }));

/** The cat's flight: what flies, and the sky at each height. */
export default [
  artSet({
    name: 'catAdventure',
    pictures: {
      fly: withCopter(jump(cat('laughing'), false)),
      ready: withCopter(sit(cat('happy'))),
      eagle,
      balloon: () => balloon(P.red, P.gold),
      balloon_gold: () => balloon(P.gold, P.purple),
      burst,
    },
  }),
  artSet({
    name: 'catSky',
    files: 'jpg',
    scale: 0.66,
    pictures: { day, dusk, night },
  }),
];
