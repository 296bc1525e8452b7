/*
 * Draws dogs' heads without bodies on pictures of one fixed size, set by `peeking`. `face` draws a
 * single head; `between` puts it amid two icons, while `friends` lines up three heads itself.
 */
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import type { Look } from '../dogs/look';
import { looks } from '../dogs/looks';
import { gift } from '../icons/gifts';
import { home, kennel, tasks } from '../icons/places';
import { bell, gear, heart } from '../icons/signs';
import { P, type Picture, picture, put } from '../kit';

/**
 * The outline of 10 is halved by the scale, so it shows 5 wide. A new scale needs a new `line`.
 */
const face = (x: number, y: number, look: Look, turn: number): string =>
  put(x, y, head(figure(look, { mood: 'laughing', line: 10 })), { scale: 0.5, turn });

/** Dogs that look over a window's ribbon, which hides the lower edge. */
const peeking = (svg: string): Picture => picture(440, 160, svg);

/**
 * The icons sit 116 to either side of the middle, 220, and lean apart. The head comes last, in
 * front of both.
 */
const between = (left: string, look: Look, right: string): Picture =>
  peeking(
    put(104, 104, left, { scale: 0.85, turn: -14 }) +
      put(336, 104, right, { scale: 0.85, turn: 14 }) +
      face(220, 96, look, -4),
  );

/**
 * The corgi follows its neighbours so that its head lies in front of theirs.
 */
export const friends = (): Picture =>
  peeking(
    face(108, 112, looks.samoyed, -12) +
      face(332, 112, looks.golden, 12) +
      face(220, 100, looks.corgi, 0) +
      put(28, 62, heart(P.pink), { scale: 0.36, turn: -18 }) +
      put(408, 44, heart(), { scale: 0.42, turn: 16 }),
  );

export const bonus = (): Picture => between(tasks(), looks.shiba, gift(P.pink));
export const account = (): Picture => between(gear(), looks.husky, bell());
export const giving = (): Picture => between(gift(), looks.samoyed, gift(P.teal));
export const servers = (): Picture => between(home(), looks.corgi, kennel());
