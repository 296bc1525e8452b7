import {
  area,
  box,
  clear,
  clip,
  down,
  ellipse,
  gloss,
  hole,
  line,
  mix,
  P,
  type Picture,
  picture,
  put,
  solid,
  spot,
  type Tone,
} from '../kit';

/** A tray for a reward in the colour of its rarity, lit from behind. */
export function slot(tone: Tone): Picture {
  const well = box(13, 13, 104, 100, 20);
  const svg =
    area(box(4, 9, 122, 120, 30), clear(P.ink, 0.22)) +
    solid(box(4, 4, 122, 118, 30), down(tone.light, [tone.base, 45], tone.dark), { depth: 8, light: 0.8 }) +
    solid(well, down(mix(tone.light, P.cream, 0.35), mix(tone.light, P.cream, 0.75)), {
      line: 0,
      shade: 0,
      light: 0,
      inside:
        area(ellipse(65, 62, 58), spot('#ffffffe0', '#ffffff00')) +
        `<path d="${well}" fill="none" stroke="${tone.deep}" stroke-opacity=".28" stroke-width="12" transform="translate(1 3)"/>`,
    }) +
    line(well, 3, tone.dark) +
    gloss('M15 24Q17 14 27 12', 5, 0.9);
  return picture(130, 130, svg, '44,44,44,44');
}

/** A ring, lit from the same direction as all other art. */
const ring = (cx: number, cy: number, outer: number, inner: number, tone: Tone): string =>
  solid(ellipse(cx, cy, outer) + hole(cx, cy, inner), down(tone.light, tone.base, tone.dark), {
    line: 4.5,
    depth: 5,
    light: 0.8,
  });

/** The ring around a player's round avatar, which shows through from below. */
export const headFrame = (tone: Tone): Picture =>
  picture(120, 120, ring(60, 60, 56, 44, tone) + gloss('M16 44Q22 27 37 18', 4, 0.95));

/**
 * An avatar frame that a player has won. It is 1.4 times the avatar's size and centred above it, which leaves room for
 * an ornament. The ornament's origin is the top of the ring.
 */
export const avatarFrame = (tone: Tone, behind: string, before = ''): Picture =>
  picture(
    190,
    190,
    put(95, 42, behind) +
      ring(95, 110, 75, 61, tone) +
      gloss('M35 88Q43 66 62 53', 5, 0.95) +
      put(95, 42, before),
  );

/** The placeholder shown until an avatar has loaded: a puppy's silhouette. */
export const headEmpty = (): Picture =>
  picture(
    100,
    100,
    clip(
      ellipse(50, 50, 50, 50),
      area(box(0, 0, 100, 100), down('#cdeefc', '#8fcdf0')) +
        area('M14 104Q18 82 36 80H64Q82 82 86 104Z', '#ffffff') +
        area('M24 50Q24 24 50 24Q76 24 76 50Q80 80 50 82Q20 80 24 50Z', '#ffffff') +
        area(
          'M32 27Q12 22 11 44Q10 62 22 63Q30 60 30 44ZM68 27Q88 22 89 44Q90 62 78 63Q70 60 70 44Z',
          '#a5d7f1',
        ) +
        area(
          `${ellipse(39, 51, 4.5, 5.5)}${ellipse(61, 51, 4.5, 5.5)}M44 61Q50 58 56 61Q55 67 50 68Q45 67 44 61Z`,
          '#6db4dc',
        ),
    ),
  );

/** The track of a progress bar. */
export const bar = (): Picture =>
  picture(
    80,
    40,
    solid(box(3, 3, 74, 34, 17), down('#9a6b47', '#c99f74'), { line: 5, shade: 0, light: 0 }) +
      line('M18 33.5H62', 2.5, '#ffffff', 0.35),
    '0,24,0,24',
  );

/** The fill of a progress bar, inset 6 units from the track. */
export const fill = (tone: Tone): Picture =>
  picture(
    68,
    28,
    solid(box(0, 0, 68, 28, 14), down(tone.light, [tone.base, 50], tone.dark), {
      line: 0,
      depth: 5,
      light: 0.5,
    }) + gloss('M14 8.5H54', 5, 0.6),
    '0,18,0,18',
  );

/** The pill behind a currency amount, dark for contrast. */
export const chip = (): Picture =>
  picture(
    90,
    48,
    area(box(2, 4, 86, 42, 21), '#ffffff', 0.5) +
      solid(box(2, 2, 86, 42, 21), down(clear('#4a2516', 0.85), clear('#6d3d24', 0.85)), {
        line: 0,
        shade: 0,
        light: 0,
      }) +
      line(box(2, 2, 86, 42, 21), 3, '#3d1d12', 0.55),
    '0,28,0,28',
  );

/** A text input field. */
export const input = (): Picture =>
  picture(
    90,
    64,
    solid(box(3, 3, 84, 58, 20), down('#f3ddb4', [P.cream, 30], '#ffffff'), { line: 0, shade: 0, light: 0 }) +
      line(box(3, 3, 84, 58, 20), 4, P.wood.dark),
    '26,30,26,30',
  );
