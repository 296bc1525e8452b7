/*
 * Draws the separate objects of the shop: two bags, a gift, a handbook shelf and a level frame.
 * Each picture is a string of shapes joined from back to front, so a part must come after whatever
 * it should cover. The tied bag's tail comes before the sack, which hides its root, while the bow
 * and the seal come last. `bow` and `seal` draw around their own origin, so the bags and the gift
 * can place them at any point and the bow at any scale.
 */
import { many, sparkle } from '../bg/nature';
import { paw } from '../icons/wealth';
import {
  area,
  both,
  box,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  picture,
  put,
  shadow,
  solid,
  star,
  type Tone,
} from '../kit';

/**
 * Runs from the tone's light colour through its base to its dark one, which gives the bags, bows
 * and boxes the same shading in any tone.
 */
const fill = (tone: Tone): string => down(tone.light, tone.base, tone.dark);

/**
 * The cream disc has a radius of 62 and the star's notches reach in to about 76, so a coloured rim
 * stays visible all round. The whole seal reaches 88 from its origin: on the open bag, centred at
 * 222, it starts at 134 and stays clear of the gold band, whose lower edge sags to 96.
 */
const seal = (tone: Tone, colour: string): string =>
  solid(star(0, 0, 88, 76, 14, 8), fill(tone), { line: 6 }) +
  solid(ellipse(0, 0, 62), P.cream, { line: 4, depth: 6, shade: 0.1 }) +
  put(0, 2, paw(colour, 2.3));

/** A bow, with its knot at the origin. */
const bow = (tone: Tone): string =>
  both(
    0,
    solid('M0 0L-44 84L-56 58L-84 62Z', tone.dark) +
      solid('M0 -6Q-104 -92 -100 -12Q-100 46 0 6Z', fill(tone)) +
      line('M-24 -4Q-50 -18 -70 -14', 4, tone.deep),
  ) + solid(box(-21, -22, 42, 44, 16), fill(tone), { depth: 6 });

/** The day's free bag: tied up, with a tail sticking out. */
export const tiedSack = (): Picture =>
  picture(
    460,
    480,
    shadow(230, 458, 180, 14) +
      solid('M380 340Q446 330 436 250Q432 226 414 246Q416 300 366 296Z', down(P.cream, P.dough.base), {
        line: 7,
      }) +
      solid('M190 140L126 44Q160 14 190 42Q230 0 268 42Q302 14 334 44L270 140Z', fill(P.orange), {
        line: 8,
      }) +
      solid('M186 130H274Q404 210 404 360Q404 458 230 458Q56 458 56 360Q56 210 186 130Z', fill(P.orange), {
        line: 8,
        depth: 24,
        inside: many(14, (i) =>
          put(
            90 + (i % 5) * 72 + (Math.floor(i / 5) % 2) * 30,
            230 + Math.floor(i / 5) * 90,
            area(ellipse(0, 0, 9), P.cream, 0.4),
          ),
        ),
      }) +
      gloss('M92 320Q98 250 146 204', 12, 0.6) +
      put(230, 330, seal(P.teal, P.orange.dark)) +
      put(230, 136, bow(P.teal), { scale: 0.9 }),
  );

/** The front of the open paid bag. The dogs look out from behind it. */
export const openSack = (): Picture =>
  picture(
    540,
    380,
    shadow(270, 358, 220, 14) +
      solid('M66 50H474Q512 150 506 260Q500 358 270 358Q40 358 34 260Q28 150 66 50Z', fill(P.purple), {
        line: 8,
        depth: 26,
        inside: many(8, (i) =>
          put(80 + i * 55, 150 + ((i * 67) % 170), sparkle(P.gold.light), { scale: 1.4 }),
        ),
      }) +
      gloss('M66 250Q60 190 76 130', 12, 0.6) +
      solid('M44 10Q270 44 496 10Q530 40 500 76Q270 116 40 76Q10 40 44 10Z', fill(P.gold), {
        line: 8,
        depth: 12,
      }) +
      gloss('M60 32Q130 44 200 46', 7) +
      put(270, 222, seal(P.gold, P.purple.dark)),
  );

/** The gift that the ten dogs jump out of. */
export const bigGift = (): Picture =>
  picture(
    300,
    300,
    shadow(150, 286, 126, 9) +
      solid(box(40, 140, 220, 144, 18), fill(P.red), {
        line: 7,
        depth: 16,
        inside: area(box(126, 130, 48, 170), P.gold.base),
      }) +
      solid(box(22, 96, 256, 62, 16), fill(P.red), {
        line: 7,
        inside: area(box(122, 90, 56, 80), P.gold.light),
      }) +
      gloss('M42 114H96') +
      put(150, 76, bow(P.gold), { scale: 0.95 }),
  );

/** A shelf of the handbook: a carpeted step with a wooden front. */
export const shelf = (carpet: Tone) => (): Picture =>
  picture(
    700,
    130,
    solid('M40 6H660L694 88H6Z', down(carpet.base, carpet.light), { line: 5, shade: 0.1 }) +
      line('M52 18H648', 3, P.white, 0.5) +
      solid(box(4, 84, 692, 40, 10), down(P.wood.light, P.wood.dark), { line: 5, depth: 6 }),
  );

/**
 * Takes the tone first and returns the drawing function, so that a list of tones can be mapped
 * straight into an art set. The radius of 15 is half the height of 30, which makes the ends fully
 * round, and the margin of 3 leaves room for half of the outline's 4.
 */
export const levelFrame = (tone: Tone) => (): Picture =>
  picture(84, 36, solid(box(3, 3, 78, 30, 15), down(tone.base, tone.dark), { line: 4, depth: 4 }));
