/*
 * Draws the prizes: red bags, loose coins, a chest and a seal. Small builders return SVG strings
 * around their own origin, and the exported functions place them in a picture of fixed size.
 * Strings that come later in a sum are painted on top, so the order of the terms decides what
 * hides what.
 */
import { many, sparkle } from '../bg/nature';
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import { looks } from '../dogs/looks';
import { chest } from '../icons/gifts';
import { coin, paw } from '../icons/wealth';
import {
  around,
  box,
  centred,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  put,
  shadow,
  slant,
  solid,
  star,
} from '../kit';

const RED = down(P.red.base, P.red.dark);
const FLAP = down(P.red.light, P.red.base);

/**
 * Two rows of six crests, each 48 wide. The upper row is shifted by half a crest, running from
 * -108 to 180, the lower from -132 to 156, so both cover the bag's width of -104 to 104.
 */
const waves = (): string =>
  many(12, (i) => {
    const [x, y] = [-132 + (i % 6) * 48 + (i < 6 ? 24 : 0), i < 6 ? 104 : 126];
    return line(`M${x} ${y}q24 -34 48 0`, 4, P.gold.base, 0.6);
  });

/**
 * The height is a parameter because the closed bag wears it at -10, over the flap's lowest point
 * (-14), and the open bag at 44, below the dip of its front edge.
 */
const medal = (y: number): string =>
  solid(ellipse(0, y, 42), slant(P.gold.light, P.gold.base, P.gold.dark), { line: 7, depth: 9 }) +
  line(ellipse(0, y, 31), 3, P.gold.deep, 0.6) +
  put(0, y, paw(P.gold.deep, 1.3));

const closedBag = (): string =>
  solid(box(-104, -134, 208, 268, 30), RED, { line: 8, depth: 18, inside: waves() }) +
  solid('M-104 -104Q-104 -134 -74 -134H74Q104 -134 104 -104V-58Q0 30 -104 -58Z', FLAP, {
    line: 8,
    depth: 10,
  }) +
  line('M-88 -66Q0 4 88 -66', 4, P.gold.light, 0.8) +
  medal(-10) +
  gloss('M-82 -96Q-80 -112 -62 -114', 9, 0.8);

/** A bag whose flap is up, with `inside` looking out of it. */
const openedBag = (inside: string): string =>
  solid('M-104 -56Q-96 -150 0 -168Q96 -150 104 -56Z', down(P.red.dark, P.red.deep), { line: 8, depth: 8 }) +
  inside +
  solid('M-104 -60Q0 0 104 -60V104Q104 134 74 134H-74Q-104 134 -104 104Z', RED, {
    line: 8,
    depth: 18,
    inside: waves(),
  }) +
  line('M-90 -34Q0 16 90 -34', 4, P.gold.light, 0.8) +
  medal(44);

/**
 * The tilt depends on the position in the list, so it is the same on each run: -30, 17, 4 and so
 * on, within -30 to 29 degrees. Later coins cover earlier ones.
 */
const coins = (places: readonly (readonly [number, number, number])[]): string =>
  places.map(([x, y, scale], i) => put(x, y, coin(), { scale, turn: ((i * 47) % 60) - 30 })).join('');

/**
 * Spreads the sparkles from -80 to 80 degrees; six of them stand 32 apart. Odd ones sit 26 nearer
 * and are smaller. The count must be at least 2, since count - 1 is the divisor.
 */
const glints = (radius: number, count: number): string =>
  many(count, (i) =>
    put(...around(-80 + (i * 160) / (count - 1), radius - (i % 2) * 26), sparkle('#fffbe0'), {
      scale: 1.9 - (i % 2) * 0.7,
    }),
  );

/**
 * The three bag pictures share this size and the shift of 36, so the bag stays in place when one
 * replaces another.
 */
export const bigRedBag = (): Picture => centred(300, 380, put(0, 36, closedBag()));

export function openRedBag(): Picture {
  const heap = coins([
    [0, -112, 0.9],
    [-56, -80, 0.9],
    [56, -84, 0.9],
    [-24, -52, 0.95],
    [32, -48, 0.95],
  ]);
  // The heap goes behind the bag's front, while the two small coins come after it and hover above.
  return centred(
    300,
    380,
    put(
      0,
      36,
      openedBag(heap) +
        coins([
          [-118, -150, 0.55],
          [116, -166, 0.62],
        ]),
    ),
  );
}

export function dogRedBag(): Picture {
  const dog = put(0, -92, head(figure(looks.shiba, { mood: 'laughing', line: 10 })), { scale: 0.76 });
  // Added after the bag, so the paws lie over its front edge, which is at about -39 where they are
  // centred at -34.
  const paws = [-58, 58].map((x) => solid(ellipse(x, -34, 24, 19), looks.shiba.pale, { depth: 5 })).join('');
  return centred(300, 380, put(0, 36, openedBag(dog) + paws));
}

/** Rows of coins that narrow towards the top. */
function heapOf(rows: number): string {
  // Row r holds r + 1 coins, 62 apart and centred on 0. The last row lies at height 0 and the
  // first at -44 * (rows - 1): five rows give 15 coins with the top one at -176. The small
  // remainder term lowers some coins by 4 or 8 to break the straight lines.
  const row = (r: number) =>
    Array.from(
      { length: r + 1 },
      (_, i) => [(i - r / 2) * 62, (r - rows + 1) * 44 + ((i * 7) % 3) * 4, 1] as const,
    );
  return coins(Array.from({ length: rows }, (_, r) => row(r)).flat());
}

export const coinPile = (): Picture =>
  centred(
    460,
    340,
    put(
      0,
      104,
      shadow(0, 40, 200) +
        heapOf(5) +
        coins([
          [-178, 14, 0.7],
          [180, 16, 0.7],
        ]),
    ) + put(0, 50, glints(200, 6)),
  );

/** The coins on top of the open chest. */
const SPILLING = [
  [-34, -62, 0.95],
  [36, -60, 0.95],
  [-82, -14, 0.95],
  [84, -12, 0.95],
  [-28, -16, 1],
  [30, -14, 1],
] as const;

/**
 * The coins are placed outside the chest's group, so its scale of 3.5 doesn't enlarge them. The
 * side heaps hold 3 and 6 coins and cover the chest where they overlap it.
 */
export const coinChest = (): Picture =>
  centred(
    520,
    400,
    shadow(0, 172, 230) +
      put(0, 20, chest(P.purple, true), { scale: 3.5 }) +
      put(0, 4, coins(SPILLING)) +
      put(-168, 140, heapOf(2), { scale: 0.95 }) +
      put(160, 140, heapOf(3), { scale: 0.85 }) +
      put(0, 40, glints(230, 7)),
  );

/** The jagged seal behind a multiplier. */
export const seal = (): Picture =>
  centred(
    170,
    170,
    solid(star(0, 0, 80, 62, 12, 7), slant(P.red.light, P.red.base, P.red.dark), { depth: 9 }) +
      line(ellipse(0, 0, 52), 3, P.gold.light, 0.9),
  );
