import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import type { Look } from '../dogs/look';
import { looks } from '../dogs/looks';
import { heart } from '../icons/signs';
import { artSet, P, picture, put } from '../kit';
import { cinema, salon, showroom } from './indoors';
import { cheering, garden, stars } from './outdoors';

const face = (x: number, y: number, look: Look, turn: number): string =>
  put(x, y, head(figure(look, { mood: 'laughing', line: 10 })), { scale: 0.5, turn });

/** Three friends who look over a window's ribbon. */
const friends = (): string =>
  face(108, 112, looks.samoyed, -12) +
  face(332, 112, looks.golden, 12) +
  face(220, 100, looks.corgi, 0) +
  put(28, 62, heart(P.pink), { scale: 0.36, turn: -18 }) +
  put(408, 44, heart(), { scale: 0.42, turn: 16 });

/** The illustrations of windows that have no atlas of their own. Each is a file, loaded with its window. */
export default artSet({
  files: 'png',
  pictures: { cheering, cinema, garden, salon, showroom, stars, friends: () => picture(440, 160, friends()) },
});
