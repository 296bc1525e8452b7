import { many, rays, sparkle } from '../bg/nature';
import { figure } from '../dogs/figure';
import type { Look } from '../dogs/look';
import { sit } from '../dogs/sit';
import { area, around, box, type Picture, picture, put, shadow, spot, type Tone } from '../kit';

const [WIDTH, HEIGHT] = [500, 400];
const PRIZES = [
  { x: 78, y: 110, turn: -16, scale: 1.05 },
  { x: 424, y: 96, turn: 14, scale: 0.9 },
  { x: 62, y: 276, turn: 10, scale: 0.7 },
  { x: 432, y: 262, turn: -10, scale: 1.1 },
];

/** A laughing dog among the prizes that an invitation brings. */
export function invitation(look: Look, tone: Tone, prize: string): Picture {
  const dog = put(250, 372, sit(figure(look, { mood: 'laughing', line: 7 })), { scale: 0.88 });
  return shareCard(shadow(250, 372, 120) + dog, tone, prize);
}

/** A card for the host's share sheet: its hero in front of rays and prizes. */
export function shareCard(hero: string, tone: Tone, prize: string): Picture {
  const svg =
    area(box(0, 0, WIDTH, HEIGHT), spot(tone.light, tone.base)) +
    put(250, 210, rays('#ffffff', 14, 420), { opacity: 0.4 }) +
    many(9, (i) => put(...around(i * 40 + 12, 150 + (i % 3) * 22, 250, 200), sparkle(), { scale: 1.2 })) +
    PRIZES.map(({ x, y, ...place }) => put(x, y, prize, place)).join('') +
    hero;
  return picture(WIDTH, HEIGHT, svg);
}
