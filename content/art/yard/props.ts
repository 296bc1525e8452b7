/*
 * Draws the yard's small props, from the puppy's bed to the show cushion. The bed comes in two
 * pictures of the same size, 164 by 110, so that a puppy can lie between back and front, and both
 * have to keep that size to line up. The factories for beds and balloon bags take tones and return
 * a painter. Symmetrical things are drawn as one half and mirrored by both.
 */
import { many } from '../bg/nature';
import { heart } from '../icons/signs';
import { foodBag, paw } from '../icons/wealth';
import {
  area,
  both,
  box,
  centred,
  clear,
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
  type Tone,
} from '../kit';

/** The back of a puppy's wicker bed, with its cushion. */
export const bedBack = (cushion: Tone) => (): Picture =>
  picture(
    164,
    110,
    shadow(82, 96, 76, 9) +
      solid(ellipse(82, 42, 74, 32), down(P.wood.dark, P.wood.deep), { line: 5 }) +
      solid(ellipse(82, 48, 63, 25), down(cushion.light, cushion.base), { line: 3.5, depth: 6 }),
  );

/** The front of the bed, which covers the puppy's body. */
export const bedFront = (cushion: Tone) => (): Picture => {
  // The strands lean towards the middle to follow the basket as it narrows: the first goes from 18
  // to 24, the fifth stays upright at 82, and the last goes from 146 to 140.
  const weave = many(9, (i) => line(`M${18 + i * 16} 50l${(4 - i) * 1.5} 54`, 2.5, P.wood.dark, 0.55));
  const bands = line('M8 66Q82 102 156 66M14 82Q82 112 150 82', 2.5, P.wood.dark, 0.55);
  // The padded edge is one curve drawn twice, 17 wide and then 9 wide in the cushion's colour,
  // which leaves a border of 4 on both sides.
  return picture(
    164,
    110,
    solid('M9 44Q82 84 155 44Q156 84 132 95Q82 110 32 95Q8 84 9 44Z', down(P.dough.light, P.dough.base), {
      line: 5,
      inside: weave + bands,
    }) +
      line('M11 45Q82 84 153 45', 17) +
      line('M11 45Q82 84 153 45', 9, cushion.light) +
      solid(ellipse(82, 88, 15, 13), P.cream, { line: 3.5, depth: 3 }) +
      put(82, 88, paw(cushion.dark, 0.5)),
  );
};

/** The button on an empty bed. */
export const matingHeart = (): Picture =>
  centred(84, 84, put(0, 0, heart(P.pink), { scale: 0.86 }) + line('M0 -14V12M-13 -1H13', 8, '#ffffff'));

/** The wooden board that shows the bank's dog food. */
export const pantry = (): Picture =>
  picture(
    496,
    124,
    shadow(248, 112, 236, 8) +
      solid(box(5, 5, 486, 106, 28), down(P.wood.light, P.wood.base), { line: 6 }) +
      solid(box(17, 16, 462, 82, 19), down(P.cream, P.paper), { line: 3.5, depth: 5, shade: 0.1 }),
  );

export const bowl = (): Picture =>
  picture(
    150,
    60,
    solid(
      'M20 8H130Q136 8 138 16L145 44Q146 54 136 54H14Q4 54 5 44L12 16Q14 8 20 8Z',
      down(P.red.light, P.red.base),
      { line: 5 },
    ) +
      solid(box(8, 3, 134, 14, 7), P.red.light, { line: 4.5, depth: 3 }) +
      put(75, 36, paw('#ffffff', 0.7)),
  );

export const kibble = (): Picture =>
  centred(26, 24, solid(ellipse(0, 0, 10.5, 9), down(P.dough.base, P.choco.light), { line: 3, depth: 3 }));

/** A thought bubble, with its tail at the lower left. */
export const bubble = (): Picture =>
  picture(
    130,
    136,
    solid('M30 104A57 57 0 1 1 52 116Q34 132 14 130Q28 120 30 104Z', down('#ffffff', '#fff1cf'), {
      line: 7,
      depth: 7,
      shade: 0.1,
    }),
  );

/** A dog bag that hangs from balloons. */
export const balloonBag = (bag: Tone, tones: readonly Tone[]) => (): Picture => {
  const balloons = tones.map((tone, i) => {
    // There are places for three balloons. Fewer tones work, but a fourth would find no place and
    // fail here, since the cast hides that from the compiler. The third is in the middle and
    // overlaps the other two.
    const [x, y] = [
      [32, 44],
      [88, 44],
      [60, 30],
    ][i] as [number, number];
    // The string starts 24 below the balloon's centre, inside its radius of 26, so the balloon
    // painted over it hides the end. The strings meet at (60, 92).
    return (
      line(`M${x} ${y + 24}L60 92`, 2.5) +
      solid(ellipse(x, y, 23, 26), down(tone.light, tone.base), { line: 4, depth: 6 }) +
      gloss(`M${x - 13} ${y - 6}q2 -9 9 -12`, 4)
    );
  });
  return picture(120, 170, balloons.join('') + put(60, 122, foodBag(bag), { scale: 0.9 }));
};

/**
 * One wing is mirrored about x = 20, and the body is drawn last to cover the line where the halves
 * meet.
 */
export const butterfly = (): Picture =>
  picture(
    40,
    34,
    both(40, area('M20 17Q10 -4 2 5Q-1 16 12 18Q2 24 8 31Q16 34 20 19Z', down('#ffffff', P.gold.light))) +
      line('M20 10V26', 3, clear(P.ink, 0.8)),
  );

/** A tasselled cushion on which a dog is presented. */
export const cushion = (): Picture =>
  picture(
    440,
    130,
    both(440, solid('M30 66L12 112Q28 124 46 112Z', down(P.gold.light, P.gold.dark), { line: 5 })) +
      solid('M26 62Q70 8 220 8Q370 8 414 62Q380 116 220 116Q60 116 26 62Z', down(P.red.light, P.red.dark), {
        line: 6,
        depth: 16,
      }) +
      line('M40 64Q220 124 400 64', 6, P.gold.base),
  );
