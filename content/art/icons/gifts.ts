/*
 * Draws presents, tickets, bags, a shield, a chest and other reward icons around the origin, as
 * SVG strings that callers can scale or combine. Tones are parameters on many of them, so one
 * shape serves several variants. Shapes are stacked from back to front, and many joints are hidden
 * simply by the next shape, so the order of the pieces in a sum matters. `dogTicket` builds on
 * `ticket`, which accepts any emblem as a string.
 */
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import { looks } from '../dogs/looks';
import {
  area,
  around,
  box,
  clear,
  down,
  ellipse,
  gloss,
  line,
  P,
  put,
  rounded,
  slant,
  solid,
  star,
  type Tone,
} from '../kit';
import { gradeLetters, gradeTones } from '../named/pieces';
import { bone, paw } from './wealth';

export function gift(tone: Tone = P.red, band: Tone = P.gold): string {
  // Two mirrored loops that both end at -22, just inside the top edge of the lid.
  const bow =
    solid('M0 -22Q-10 -44 -26 -38Q-36 -30 -24 -22Z', slant(band.light, band.base, band.dark), {
      line: 5,
      depth: 5,
    }) +
    solid('M0 -22Q10 -44 26 -38Q36 -30 24 -22Z', slant(band.light, band.base, band.dark), {
      line: 5,
      depth: 5,
    });
  // The bow goes between box and lid, so the lid hides the foot of its loops. The knot comes after
  // the lid and covers the middle.
  return (
    solid(box(-32, -6, 64, 44, 8), down(tone.base, tone.dark), {
      depth: 8,
      inside:
        area(box(-9, -10, 18, 50), down(band.base, band.dark)) + area(box(-40, -6, 80, 12), tone.deep, 0.45),
    }) +
    bow +
    solid(box(-38, -23, 76, 21, 8), down(tone.light, tone.base), {
      depth: 6,
      light: 0.8,
      inside: area(box(-10, -25, 20, 26), band.base),
    }) +
    solid(ellipse(0, -23, 8, 7), band.light, { line: 5, depth: 3 }) +
    gloss('M-29 -14H-22', 5, 0.9)
  );
}

/** A ticket with a bitten edge and any emblem on it. */
export function ticket(tone: Tone, emblem: string): string {
  // The bites are part of the outline: on each side the edge runs in from 38 to 29 between -9 and
  // 9.
  const d =
    'M-32 -26H32Q38 -26 38 -20V-9Q29 -8 29 0Q29 8 38 9V20Q38 26 32 26H-32Q-38 26 -38 20V9Q-29 8 -29 0Q-29 -8 -38 -9V-20Q-38 -26 -32 -26Z';
  // The dotted tear line is made by adding a dash pattern to the markup that `line` returns. It
  // depends on the exact text of the linecap attribute; if that text changes, the replacement does
  // nothing and the line stays solid. Dashes of 1 with round caps look like dots.
  return put(
    0,
    0,
    solid(d, slant(tone.light, tone.base, tone.dark), { depth: 7, light: 0.85 }) +
      line('M-19 -21V21', 3, '#ffffff', 0.75).replace(
        'stroke-linecap="round"',
        'stroke-linecap="round" stroke-dasharray="1 8"',
      ) +
      `<g transform="translate(5 0)">${emblem}</g>` +
      gloss('M-30 -18H-24', 4.5, 0.9),
    { turn: -14 },
  );
}

/** A dog looks over a ticket with its grade. */
export function dogTicket(grade: number): string {
  // Grade 5 gives one S, 6 gives two and 7 gives three. Grade 4 gives an empty ticket, and a lower
  // grade throws, because `repeat` rejects a negative count.
  const letters = 'S'.repeat(grade - 4);
  // Letters move closer as their number grows: 15.5 apart for one, 14 for two and 12.5 for three.
  const step = 17 - letters.length * 1.5;
  // Centres the word on 0: three letters land at -12.5, 0 and 12.5, at the smaller scale of 0.8.
  const spell = (thickness: number, color?: string) =>
    [...letters].map((_, i) =>
      put((i - (letters.length - 1) / 2) * step, 0, line(gradeLetters.S!, thickness, color), {
        scale: letters.length > 2 ? 0.8 : 1.05,
      }),
    );
  // The head's outline of 24 shrinks to about 4.3 at this scale. All thick dark letters come
  // before all white ones, so no letter's outline covers its neighbour's white.
  return (
    put(-2, -22, head(figure(looks.shiba, { line: 24 })), { scale: 0.18 }) +
    put(0, 15, ticket(gradeTones[grade - 1]!, [...spell(10), ...spell(5, '#ffffff')].join('')), {
      scale: 0.88,
    })
  );
}

/** What a dog is worth: a price tag, so that nobody takes it for coins. */
export const priceTag = (tone: Tone = P.green): string =>
  line('M24 -24Q36 -44 42 -30', 8) +
  line('M24 -24Q36 -44 42 -30', 3, P.sand.light) +
  put(
    0,
    0,
    solid(
      rounded(
        [
          [-27, 40],
          [-27, -18],
          [-10, -40],
          [10, -40],
          [27, -18],
          [27, 40],
        ],
        8,
      ),
      slant(tone.light, tone.base, tone.dark),
      { depth: 8, light: 0.85 },
    ) +
      solid(ellipse(0, -26, 6), P.cream, { line: 4, depth: 0, shade: 0 }) +
      put(0, 10, paw('#ffffff', 1.15)) +
      gloss('M-18 -14L-18 6', 5, 0.85),
    { turn: 38 },
  );

/** A red bag of money to give away. */
export const redBag = (): string =>
  solid(box(-29, -38, 58, 76, 11), down(P.red.base, P.red.dark), { depth: 8 }) +
  solid('M-29 -30Q-29 -38 -20 -38H20Q29 -38 29 -30V-14Q0 14 -29 -14Z', down(P.red.light, P.red.base), {
    line: 5,
    depth: 5,
  }) +
  solid(ellipse(0, 0, 14), slant(P.gold.light, P.gold.base, P.gold.dark), { line: 5, depth: 4 }) +
  put(0, 0, paw(P.gold.deep, 0.52)) +
  gloss('M-21 -29H-12', 5, 0.8);

/** A lucky bag, tied and full. */
export function luckyBag(tone: Tone = P.purple): string {
  return (
    solid('M-16 -18Q-26 -36 -15 -35Q-8 -41 0 -36Q8 -41 15 -35Q26 -36 16 -18Z', down(tone.light, tone.base), {
      line: 5,
      depth: 5,
    }) +
    solid(
      'M-17 -16Q-42 6 -38 26Q-34 39 0 39Q34 39 38 26Q42 6 17 -16Z',
      slant(tone.light, tone.base, tone.dark),
      { depth: 10 },
    ) +
    solid(box(-21, -22, 42, 11, 5), down(P.gold.light, P.gold.dark), { line: 5, depth: 3 }) +
    area(star(0, 14, 15, 7.5, 5, 3), P.gold.light) +
    gloss('M-27 7Q-29 12 -29 19', 6, 0.75)
  );
}

/**
 * A gold shield with a smaller coloured one on it. The area inside darkens only the right half,
 * from x 0, which makes a ridge down the middle.
 */
export const shield = (tone: Tone = P.blue): string =>
  solid(
    'M0 -42Q16 -31 35 -31Q40 18 0 42Q-40 18 -35 -31Q-16 -31 0 -42Z',
    down(P.gold.light, P.gold.base, P.gold.dark),
    { depth: 7, light: 0.8 },
  ) +
  solid(
    'M0 -29Q12 -21 25 -20Q27 13 0 29Q-27 13 -25 -20Q-12 -21 0 -29Z',
    slant(tone.light, tone.base, tone.dark),
    {
      line: 4,
      depth: 5,
      inside: area('M0 -40H40V40H0Z', tone.dark, 0.3),
    },
  ) +
  put(0, 0, bone(), { scale: 0.44 });

/** A treasure chest, open when its coins show. */
export function chest(tone: Tone, open = false): string {
  // The bands run from -50 to 50, past both lid and body, so one shape serves both and the straps
  // line up across the seam.
  const bands = area('M-26 -50H-16V50H-26ZM16 -50H26V50H16Z', P.gold.base);
  // Built for a closed chest too, but only the open lid adds them.
  const gold = [
    [-22, -8],
    [-6, -14],
    [11, -13],
    [24, -7],
    [2, -5],
  ]
    .map(([x, y]) => solid(ellipse(x!, y!, 11), slant(P.gold.light, P.gold.base), { line: 4, depth: 3 }))
    .join('');
  // The open lid ends at -14 and has a dark inside; the coins follow it and fill the gap down to
  // the body. The closed lid reaches -2, which overlaps the body's top at -4, so no gap shows.
  const lid = open
    ? solid('M-37 -14Q-44 -43 -24 -43H24Q44 -43 37 -14Z', down(tone.light, tone.base), {
        depth: 5,
        inside: bands + area('M-31 -10Q-34 -32 -20 -32H20Q34 -32 31 -10Z', down('#4b2417', tone.deep)),
      }) + gold
    : solid('M-38 -2V-14Q-36 -36 -18 -36H18Q36 -36 38 -14V-2Z', down(tone.light, tone.base), {
        depth: 6,
        light: 0.7,
        inside: bands,
      });
  // The body's top edge. Its height is 36 - top, 32 when open and 40 when closed, so the foot
  // stays at 36 either way.
  const top = open ? 4 : -4;
  // The body covers the lower parts of the lid and coins. The lock and its keyhole are placed from
  // `top`, so they move with the seam.
  return (
    lid +
    solid(box(-38, top, 76, 36 - top, 8), down(tone.base, tone.dark), { depth: 8, inside: bands }) +
    solid(box(-10, top - 6, 20, 20, 7), down(P.gold.light, P.gold.dark), { line: 5, depth: 4 }) +
    line(`M0 ${top + 2}v4`, 5)
  );
}

/** A membership card with an emblem, such as a crown or a heart. */
export const memberCard = (tone: Tone, emblem: string): string =>
  put(
    0,
    0,
    solid(box(-40, -28, 80, 56, 12), slant(tone.light, tone.base, tone.dark), {
      depth: 7,
      light: 0.9,
      inside:
        area('M-10 -40L14 -40L-16 40H-40Z', '#ffffff', 0.22) +
        area(box(-44, 11, 88, 8), clear(tone.deep, 0.5)),
    }) + put(0, -7, emblem),
    { turn: -8 },
  );

/**
 * The three jewels are placed by hand at the tips of the crown, so a change to the points must
 * move them as well. The scale applies to everything, the outlines included.
 */
export const crown = (scale = 1, tone: Tone = P.gold): string =>
  put(
    0,
    0,
    solid(
      rounded(
        [
          [-30, 24],
          [-38, -14],
          [-18, 2],
          [0, -28],
          [18, 2],
          [38, -14],
          [30, 24],
        ],
        6,
      ),
      down(tone.light, tone.base, tone.dark),
      {
        depth: 8,
        light: 0.9,
        inside: area('M-40 11H40V30H-40Z', tone.dark, 0.7),
      },
    ) +
      solid(ellipse(0, -29, 7), slant(P.red.light, P.red.base), { line: 4.5, depth: 2 }) +
      solid(ellipse(-38, -15, 5.5), slant(P.blue.light, P.blue.base), { line: 4, depth: 2 }) +
      solid(ellipse(38, -15, 5.5), slant(P.blue.light, P.blue.base), { line: 4, depth: 2 }) +
      gloss('M-24 3L-26 -3', 5, 0.95),
    { scale },
  );

/**
 * The handles come first, 15 thick and then 5 in the tone, so the cup hides where they join it.
 * The stem is painted after the base and before the cup, which covers its top.
 */
export function trophy(tone: Tone = P.gold): string {
  return (
    line('M-24 -26H-38Q-40 0 -18 4M24 -26H38Q40 0 18 4', 15) +
    line('M-24 -26H-38Q-40 0 -18 4M24 -26H38Q40 0 18 4', 5, tone.base) +
    solid(box(-19, 27, 38, 12, 5), down(P.choco.light, P.choco.base), { line: 5, depth: 3 }) +
    solid('M-7 10H7L10 29H-10Z', down(tone.dark, tone.base), { line: 5, depth: 3 }) +
    solid('M-27 -39H27Q30 14 0 16Q-30 14 -27 -39Z', slant(tone.light, tone.base, tone.dark), {
      depth: 8,
      light: 0.9,
    }) +
    area(star(0, -15, 13, 6.5, 5, 3), '#ffffff', 0.95) +
    gloss('M-19 -29Q-19 -18 -16 -10', 5, 0.9)
  );
}

/** A spinning wheel of prizes. */
export const wheel = (): string => {
  // Six colours at 60 degrees each make the full circle. Another colour would need a smaller angle
  // in the wedges below.
  const colours = [P.red, P.gold, P.green, P.blue, P.purple, P.pink];
  const wedges = colours.map(({ base }, i) => {
    // The wedges reach 44 from the origin. The disc is centred 3 lower with a radius of 36, so its
    // farthest point is 39 away and the wedges cover it completely.
    const [a, b] = [around(i * 60, 44), around(i * 60 + 60, 44)];
    return area(`M0 0L${a.join(' ')}A44 44 0 0 1 ${b.join(' ')}Z`, base);
  });
  // The light ring, 6 wide at radius 33, ends exactly at the disc's edge of 36. The hub hides the
  // point where the wedges meet, and the red pointer comes last so that it overlaps the rim.
  return (
    solid(ellipse(0, 3, 36), P.gold.base, { inside: wedges.join(''), depth: 7 }) +
    `<circle cy="3" r="33" fill="none" stroke="${P.gold.light}" stroke-width="6"/>` +
    solid(ellipse(0, 3, 10), slant('#ffffff', P.gold.base), { line: 5, depth: 4 }) +
    solid('M-9 -42H9L0 -24Z', P.red.base, { line: 5, depth: 3 })
  );
};
