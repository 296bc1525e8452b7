/*
 * Combines a handful of emblems with frames, titles and bubbles, and lists the results by name for
 * `artSet`. An emblem is plain SVG text around the origin, so the same bone or star fits all
 * three; where its size is off, the entry rescales it. The bubbles come first as a table of their
 * own, because the player's versions are made from them.
 */
import { classic } from '../board/knives';
import { avatarFrame } from '../common/slots';
import { crown, trophy } from '../icons/gifts';
import { fight, heart } from '../icons/signs';
import { bone, coin, paw, starIcon } from '../icons/wealth';
import { across, area, artSet, centred, ellipse, P, put, slant, solid, type Tone } from '../kit';
import { bubble, mirrored } from './bubbles';
import { rankFrames } from './rankFrames';
import { title } from './titles';

/**
 * Drawn once and shared by the bubble, the frame and the title, which is fine for a string.
 */
const plainBone = bone();
/** A paw on a button of its own. */
const badge = (tone: Tone): string =>
  solid(ellipse(0, 0, 25), slant(tone.light, tone.base, tone.dark), { line: 5, depth: 6, light: 0.85 }) +
  put(0, 0, paw('#ffffff'));
const small = (svg: string, x = 0, y = 0, scale = 0.5, turn = 0): string => put(x, y, svg, { scale, turn });
/**
 * The side stars come after the middle one and overlap it; their turns of -22 and 22 lean them
 * outwards.
 */
const stars =
  small(starIcon(), 0, -2, 0.62) +
  small(starIcon(), -40, 14, 0.36, -22) +
  small(starIcon(), 40, 14, 0.36, 22);

/**
 * Drawn upright with its point at y 37, then turned as a whole. The ink of the lead follows the
 * bare wood inside the shaft, so it stays visible on top.
 */
const pencil = (): string =>
  put(
    0,
    0,
    solid('M-9 -34Q-9 -41 0 -41Q9 -41 9 -34V-26H-9Z', P.pink.base, { line: 5, depth: 4 }) +
      solid('M-9 -26H9V18L0 37L-9 18Z', across(P.gold.light, P.gold.base, P.gold.dark), {
        line: 5,
        depth: 4,
        inside: area('M-12 16L-4 20L0 16L4 20L12 16V40H-12Z', P.sand.light) + area('M-4 27H4V40H-4Z', P.ink),
      }),
    { turn: 40 },
  );

/**
 * Kept outside the set so that the `_own` entries can call these functions and mirror what they
 * return.
 */
const bubbles = {
  bubble_paw: () => bubble(P.green, badge(P.green)),
  bubble_bone: () => bubble(P.sky, plainBone),
  bubble_heart: () => bubble(P.pink, heart()),
  bubble_star: () => bubble(P.purple, starIcon()),
  bubble_crown: () => bubble(P.gold, crown()),
};

/** Player cosmetics: avatar frames, titles and chat bubbles. */
export default artSet({
  pictures: {
    pencil: () => centred(96, 96, pencil()),
    frame_paw: () => avatarFrame(P.green, '', badge(P.green)),
    frame_bone: () => avatarFrame(P.blue, '', small(plainBone, 0, -2, 0.66)),
    frame_star: () => avatarFrame(P.purple, '', stars),
    frame_heart: () => avatarFrame(P.pink, '', small(heart(), 0, 0, 0.58)),
    frame_crown: () => avatarFrame(P.gold, '', crown(0.9, P.red)),
    ...rankFrames,
    // The badge is only 50 across, so it is enlarged to 65 to come nearer to the 96 that a title
    // reckons with.
    title_paw: () => title(P.green, put(0, 0, badge(P.teal), { scale: 1.3 })),
    title_bone: () => title(P.blue, plainBone),
    title_star: () => title(P.purple, starIcon()),
    title_knife: () => title(P.orange, fight(classic())),
    title_crown: () => title(P.red, crown()),
    title_worth: () => title(P.teal, coin()),
    title_show: () => title(P.pink, trophy()),
    ...bubbles,
    // Mirroring flips the ornament too, so it moves from the top right to the top left corner and
    // faces the other way.
    bubble_paw_own: () => mirrored(bubbles.bubble_paw()),
    bubble_bone_own: () => mirrored(bubbles.bubble_bone()),
    bubble_heart_own: () => mirrored(bubbles.bubble_heart()),
    bubble_star_own: () => mirrored(bubbles.bubble_star()),
    bubble_crown_own: () => mirrored(bubbles.bubble_crown()),
  },
});
