/*
 * Draws a fruit stall, a lucky bag scene and two invitations. Both scenes are layered from back to
 * front. In the stall the counter is painted after the dog's head and the crates, so that it hides
 * their lower ends, and the two paws come last so that they rest on top of it. In the other scene
 * the glow and the shadow lie under the bag, and the puppy, the coins and the sparkles lie over
 * it.
 */
import { many, sparkle } from '../bg/nature';
import { fruits } from '../board/things';
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { invitation } from '../home_share/invitation';
import { luckyBag, redBag } from '../icons/gifts';
import { coin } from '../icons/wealth';
import {
  area,
  around,
  artSet,
  box,
  centred,
  down,
  ellipse,
  line,
  P,
  type Picture,
  picture,
  put,
  shadow,
  solid,
} from '../kit';

/**
 * Nine stripes of 66 make 594, which with a margin of 6 on both sides fills the stall's width of
 * 606. Another count needs another stripe width.
 */
const STRIPES = 9;

/** A crate that is heaped with one kind of fruit. */
const crate = (fruit: string): string =>
  [
    [0, -66],
    [-32, -46],
    [32, -46],
  ]
    .map(([x, y]) => put(x!, y!, fruit, { scale: 0.72 }))
    .join('') +
  solid(box(-62, -38, 124, 42, 8), down(P.wood.light, P.wood.base), { line: 5, depth: 6 }) +
  line('M-50 -17H50', 3, P.wood.deep, 0.5);

const awning = (): string =>
  many(STRIPES, (i) => {
    // Even stripes are red. As the count is odd, the awning begins and ends in red, with five red
    // stripes and four white ones.
    const fill = i % 2 ? down('#ffffff', P.paper) : down(P.red.light, P.red.base);
    // The arc's radius of 33 is half a stripe, so the scallop spans it exactly. It hangs down to y
    // 66: 6 for the top, 34 for the straight part and 26 for the arc.
    return solid(`M${6 + i * 66} 6h66v34a33 26 0 0 1 -66 0Z`, fill, { line: 5, depth: 6 });
  });

/** A dog behind the counter of its fruit stall. */
const stall = (): Picture =>
  picture(
    606,
    236,
    solid(box(14, 20, 578, 200, 12), down(P.sky.base, P.sky.light), { line: 5, depth: 0 }) +
      awning() +
      put(303, 146, head(figure(looks.golden, { mood: 'laughing', line: 10 })), { scale: 0.58 }) +
      put(84, 200, crate(fruits.apple()), { scale: 0.88 }) +
      put(184, 204, crate(fruits.grape()), { scale: 0.7 }) +
      put(422, 204, crate(fruits.strawberry()), { scale: 0.7 }) +
      put(522, 200, crate(fruits.orange()), { scale: 0.88 }) +
      solid(box(4, 200, 598, 30, 12), down(P.wood.light, P.wood.dark), { depth: 6 }) +
      [262, 344]
        .map((x) => solid(ellipse(x, 204, 20, 15), looks.golden.pale, { line: 5, depth: 4 }))
        .join(''),
  );

/** The lucky bag between a puppy and its coins. */
const fortune = (): Picture =>
  centred(
    560,
    270,
    area(ellipse(0, 0, 150, 130), P.gold.light, 0.45) +
      shadow(0, 116, 240, 14) +
      put(0, 4, luckyBag(P.red), { scale: 2.7 }) +
      put(-180, 120, sit(figure(looks.corgi, { age: 'puppy', mood: 'laughing', line: 10 })), {
        scale: 0.56,
      }) +
      [
        [190, 50],
        [160, 90],
        [222, 90],
        [112, 102],
      ]
        .map(([x, y], i) => put(x!, y!, coin(), { scale: 0.72, turn: i * 25 - 30 }))
        .join('') +
      many(4, (i) =>
        put(...around(-50 + i * 42, 142 + i * 14, 20, 14), sparkle(P.gold.base), { scale: 1.5 }),
      ),
  );

/**
 * The file type belongs to a whole set, so the jpg and the png need a set each, although both have
 * the name main_share. The keys are quoted to keep their leading zeros.
 */
export default [
  artSet({ pictures: { stall, fortune } }),
  artSet({
    name: 'main_share',
    files: 'jpg',
    scale: 1,
    pictures: { '00001': () => invitation(looks.golden, P.orange, fruits.apple()) },
  }),
  artSet({
    name: 'main_share',
    files: 'png',
    scale: 1,
    pictures: { '00007': () => invitation(looks.shiba, P.gold, redBag()) },
  }),
];
