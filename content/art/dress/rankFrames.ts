import { classic } from '../board/knives';
import { avatarFrame } from '../common/slots';
import { crown } from '../icons/gifts';
import { fight } from '../icons/signs';
import { bone } from '../icons/wealth';
import { both, down, P, type Picture, put, slant, solid, star, type Tone } from '../kit';

/** Gold, silver and bronze. */
const METALS: readonly Tone[] = [P.gold, P.steel, P.wood];

/** Leaves that follow the upper half of the ring; the origin is its top. */
function leaves(tone: Tone): string {
  const leaf = solid('M0 0Q-10 -12 0 -26Q10 -12 0 0Z', down(tone.light, tone.dark), { line: 3.5, depth: 3 });
  const along = [24, 44, 64, 84, 104].map((turn) => put(0, 68, put(0, -71, leaf, { turn: 42 }), { turn }));
  return both(0, along.join(''));
}

const metalStar = ({ light, base, dark }: Tone): string =>
  solid(star(0, 2, 28, 15, 5, 4), slant(light, base, dark), { line: 5, depth: 6, light: 0.9 });

/** A pair of wings behind the ring's top, for those who have fought for it. */
function wings(tone: Tone): string {
  const feather = (x: number, y: number, turn: number) =>
    put(
      x,
      y,
      solid('M0 0Q-12 -22 -4 -44Q14 -34 12 -6Z', down(tone.light, tone.base), { line: 3.5, depth: 3 }),
      { turn },
    );
  return both(0, feather(52, 44, 74) + feather(44, 30, 54) + feather(32, 18, 34));
}

const onLeaves = (tone: Tone, emblem: string): Picture => avatarFrame(tone, leaves(tone), emblem);

/** The frames of the world leaderboards, the hall of fame and the peak championship. */
export const rankFrames = {
  hall_star: () => avatarFrame(P.red, leaves(P.gold), crown(0.95)),
  hall_dog: () =>
    avatarFrame(P.purple, leaves(P.gold), put(0, 12, bone(), { scale: 0.62 }) + put(0, -14, crown(0.62))),
  ...Object.fromEntries(
    METALS.flatMap((metal, i) => [
      [
        `glory_${i + 1}`,
        () => avatarFrame(metal, wings(metal), put(0, 0, fight(classic()), { scale: 0.62 })),
      ],
      [`rank_star_${i + 1}`, () => onLeaves(metal, metalStar(metal))],
      [`rank_dog_${i + 1}`, () => onLeaves(metal, put(0, 0, bone(), { scale: 0.68 }))],
    ]),
  ),
  // The names are those of the items, which the build checks.
} as Record<string, () => Picture>;
