import { donuts } from '../board/donuts';
import { classic, ice, royal } from '../board/knives';
import { cats } from '../cats/looks';
import { type Figure, type FigureOptions, figure } from '../dogs/figure';
import { head } from '../dogs/head';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { seat, sit, tailRoot } from '../dogs/sit';
import { tail } from '../dogs/tail';
import { area, around, clear, ellipse, P, type Picture, picture, put, star } from '../kit';

/** The login page's characters and props, each drawn at its displayed size. */

type Breed = keyof typeof looks;

/** A box in which a drawing has its origin at (x, y). */
interface Frame {
  readonly w: number;
  readonly h: number;
  readonly x: number;
  readonly y: number;
}

const framed = ({ w, h, x, y }: Frame, svg: string, scale: number): Picture =>
  picture(w, h, put(x, y, svg, { scale }));

/** A character made of three separately animated images: body, head and tail. */
export interface Puppet {
  readonly scale: number;
  readonly dog: (mood: FigureOptions['mood']) => Figure;
}

const puppet = (look: (typeof looks)[Breed], scale: number): Puppet => ({
  scale,
  dog: (mood) => figure(look, { mood, line: 6.5 / scale }),
});

export const puppets = {
  shiba: puppet(looks.shiba, 0.78),
  cat: puppet(cats.ginger, 0.66),
  grey_cat: puppet(cats.smoky, 0.66),
} as const;
export type PuppetName = keyof typeof puppets;

/** The boxes of a puppet's images. The head pivots at the neck, the tail at its root. */
export const BODY: Frame = { w: 220, h: 190, x: 110, y: 176 };
export const HEAD: Frame = { w: 240, h: 230, x: 120, y: 140 };
export const TAIL: Frame = { w: 110, h: 130, x: 24, y: 104 };
export const NECK = 64;

/** The positions of the face and the tail's root, relative to the ground below the puppet. */
export function jointsOf(name: PuppetName) {
  const { scale, dog } = puppets[name];
  const sitting = dog('happy');
  const root = tailRoot(sitting);
  return {
    face: { x: 0, y: Math.round(seat(sitting).headY * scale) },
    tail: { x: Math.round(root.x * scale), y: Math.round(root.y * scale) },
  };
}

export const partsOf = (name: PuppetName): Record<string, () => Picture> => {
  const { scale, dog } = puppets[name];
  return {
    [`${name}_body`]: () => framed(BODY, sit(dog('happy'), true), scale),
    [`${name}_head`]: () => framed(HEAD, head(dog('happy')), scale),
    [`${name}_head_shut`]: () => framed(HEAD, head(dog('laughing')), scale),
    [`${name}_tail`]: () => framed(TAIL, tail(dog('happy')), scale),
  };
};

/** The box of a single-image character, which stands on its ground line. */
export const FRIEND: Frame = { w: 240, h: 270, x: 112, y: 256 };

const seated = (breed: Breed, mood: FigureOptions['mood'], scale: number): Picture =>
  framed(FRIEND, sit(figure(looks[breed], { mood, line: 6.5 / scale })), scale);

const leaping = (breed: Breed): Picture =>
  framed(FRIEND, jump(figure(looks[breed], { mood: 'laughing', line: 6.5 / 0.62 })), 0.62);

/** A knife stuck in the donut's rim at an angle. */
const stuck = (knife: string, angle: number, radius: number): string => {
  const [x, y] = around(angle, radius);
  return put(x, y, knife, { turn: angle + 180, scale: 1.55 });
};

/** The target, in the middle of its box. */
const target = (): Picture =>
  framed(
    { w: 580, h: 520, x: 290, y: 300 },
    stuck(classic(), 33, 236) +
      stuck(ice(), 327, 236) +
      stuck(royal(), 56, 238) +
      stuck(classic(P.purple), 304, 238) +
      put(0, 0, donuts.strawberry(), { scale: 1.16, turn: -8 }),
    1,
  );

/** A scrap of confetti, tinted by code. */
const paper = (): Picture => picture(20, 16, area('M2 3Q10 -2 18 3V13Q10 8 2 13Z', '#ffffff'));

export const cast: Record<string, () => Picture> = {
  ...partsOf('shiba'),
  ...partsOf('cat'),
  samoyed: () => seated('samoyed', 'happy', 0.62),
  collie: () => seated('collie', 'happy', 0.6),
  poodle: () => seated('poodle', 'laughing', 0.58),
  corgi: () => leaping('corgi'),
  husky: () => leaping('husky'),
  target,
  /** Drawn at half its displayed size. */
  target_shade: () =>
    framed({ w: 220, h: 220, x: 110, y: 110 }, area(ellipse(0, 0, 108), clear('#8b4a26', 0.2)), 1),
  paper,
  star: () => picture(24, 24, area(star(12, 12, 11, 5, 5, 2), '#ffffff')),
};
