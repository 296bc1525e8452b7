/*
 * Builds SVG strings for heaps of goods: helpers take the string of one icon and stamp scaled,
 * tilted copies of it around a bag, bowl or chest. Strings are joined from back to front, so what
 * comes later in an expression covers what comes before. The helpers fill the arrays of piles, and
 * packs then picks some piles by index, so the order inside those arrays matters.
 */
import { chest, crown, gift, luckyBag, memberCard, redBag, ticket } from '../icons/gifts';
import { home } from '../icons/places';
import { video } from '../icons/signs';
import { bone, coin, diamond, food, foodBag, paw, strength } from '../icons/wealth';
import { area, down, ellipse, line, P, put, shadow, solid, star, type Tone } from '../kit';

// Heaps of goods, drawn around the origin in a box of about 200 x 180.

type Spot = readonly [x: number, y: number, scale: number, turn?: number];

/**
 * The order of the spots is the order of painting, so list the ones at the back first; a spot
 * without a turn stands upright.
 */
const scatter = (svg: string, ...spots: Spot[]): string =>
  spots.map(([x, y, scale, turn = 0]) => put(x, y, svg, { scale, turn })).join('');

const glint = (x: number, y: number, size: number): string =>
  area(star(x, y, size, size * 0.3, 4, 1), '#ffffff');
const ground = (width: number): string => shadow(0, 72, width, 9);
const glints = glint(-66, -44, 13) + glint(72, -20, 10) + glint(44, -66, 7);

const few = (svg: string): string =>
  ground(66) + scatter(svg, [-34, 38, 0.72, -14], [36, 40, 0.66, 16], [0, 12, 1.05]);

const heap = (svg: string): string =>
  ground(84) +
  scatter(
    svg,
    [0, -26, 0.8],
    [-32, 6, 0.76, -14],
    [32, 6, 0.76, 12],
    [-58, 44, 0.7, -22],
    [58, 44, 0.7, 20],
    [0, 38, 0.92],
  );

/**
 * Callers append this after the container, so that the small copies lie on the ground before it.
 */
const inFront = (svg: string): string =>
  scatter(svg, [-68, 52, 0.52, -18], [68, 50, 0.56, 16], [40, 62, 0.4, -8]);

const sack = (svg: string, tone: Tone): string =>
  ground(82) +
  scatter(svg, [-20, -58, 0.5, -20], [20, -60, 0.52, 18]) +
  put(0, 6, luckyBag(tone), { scale: 1.65 }) +
  inFront(svg);

/**
 * The goods come first because the bowl's body, which starts at y 16, has to hide the lower parts
 * of the nearest ones, centred at y 4 and 6.
 */
const bowl = (svg: string): string =>
  ground(82) +
  scatter(
    svg,
    [0, -38, 0.72],
    [-26, -14, 0.66, -12],
    [28, -14, 0.66, 14],
    [-48, 6, 0.56, -24],
    [48, 6, 0.56, 22],
    [0, 4, 0.7],
  ) +
  solid('M-64 16H64L80 62Q82 72 70 72H-70Q-82 72 -80 62Z', down(P.red.light, P.red.base, P.red.dark)) +
  put(0, 45, bone(), { scale: 0.5, turn: 30 });

/** An open chest that overflows. */
const treasure = (svg: string, tone: Tone, top = ''): string =>
  ground(90) +
  put(0, 0, chest(tone, true), { scale: 1.85 }) +
  scatter(
    svg,
    [0, -38, 0.62],
    [-44, -16, 0.56, -18],
    [44, -16, 0.56, 18],
    [-16, -12, 0.56, -6],
    [18, -12, 0.56, 8],
  ) +
  top +
  inFront(svg) +
  glints;

/**
 * packs.gems takes index 4, the wooden chest, so add new piles after it or adjust that index.
 */
export const diamondPiles = [
  few(diamond()),
  heap(diamond()),
  bowl(diamond()),
  sack(diamond(), P.purple),
  treasure(diamond(), P.wood),
  treasure(diamond(), P.purple, put(0, -62, crown(0.72))) + scatter(diamond(P.pink), [-36, 60, 0.46, 10]),
];

export const coinPiles = [few(coin()), sack(coin(), P.dough), treasure(coin(), P.red)];
export const strengthPiles = [few(strength()), heap(strength()), treasure(strength(), P.blue)];
/**
 * scatter repeats a single string, so three bags of different colours need three calls; the large
 * middle one comes last and overlaps its neighbours.
 */
export const foodPiles = [
  ground(66) + put(0, 16, food(), { scale: 1.5 }),
  ground(80) + put(-16, 2, foodBag(), { scale: 1.6 }) + put(46, 42, food(), { scale: 0.9 }),
  ground(90) +
    scatter(foodBag(P.green), [-48, 8, 1.15, -10]) +
    scatter(foodBag(P.purple), [48, 8, 1.15, 10]) +
    scatter(foodBag(), [0, 6, 1.6]) +
    inFront(bone()),
];

/** A present with its contents bursting out behind it. */
const present = (tone: Tone, band: Tone, left: string, top: string, right: string): string =>
  ground(84) +
  scatter(left, [-58, -22, 0.8, -22]) +
  scatter(right, [58, -22, 0.8, 22]) +
  scatter(top, [0, -52, 0.8]) +
  put(0, 18, gift(tone, band), { scale: 1.4 }) +
  scatter(left, [-68, 52, 0.5, -14]) +
  scatter(right, [68, 52, 0.5, 14]);

const homeTicket = ticket(P.green, put(0, 0, home(), { scale: 0.42 }));
/**
 * One path holds the ring and its slash, whose ends lie 46 across and 46 up or down from the
 * centre, about 65 away and so on the ring of 66. no_ads strokes it 24 wide in ink, then 14 in
 * red, which leaves an ink edge of 5 on both sides.
 */
const ban = (width: number, colour: string): string =>
  line(`${ellipse(0, 4, 66)}M-46 -42L46 50`, width, colour);

export const packs = {
  daily: present(P.red, P.gold, strength(), coin(), food()),
  strength: strengthPiles[2]!,
  gold: coinPiles[2]!,
  food: foodPiles[2]!,
  gems: diamondPiles[4]!,
  value: present(P.pink, P.gold, diamond(), crown(), coin()),
  tickets: present(P.blue, P.gold, homeTicket, ticket(P.gold, paw(P.gold.deep, 0.95)), homeTicket),
  train: present(P.orange, P.red, foodBag(P.purple), bone(P.gold.light, P.gold.dark), foodBag()),
  vip: ground(84) + put(0, 6, memberCard(P.red, crown(0.6)), { scale: 2.05 }) + inFront(diamond()) + glints,
  no_ads: put(0, 4, video(), { scale: 1.15 }) + ban(24, P.ink) + ban(14, P.red.base),
  holiday: present(P.red, P.gold, redBag(), diamond(), redBag()) + glints,
};
