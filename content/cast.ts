import type { Words } from './Words';

/** Who speaks in dialogues, and with which expressions. Their portraits are drawn in `art/cast`. */
export const cast = {
  /** The carpenter next door, who leads the player through the game. */
  mia: { name: { cn: '小满', en: 'Mia' }, moods: ['happy', 'laughing', 'surprised', 'sad', 'wink'] },
  /** The baker, who runs the donut stall. */
  bao: { name: { cn: '包叔', en: 'Uncle Bao' }, moods: ['happy', 'laughing', 'surprised', 'wink'] },
  /** She left the player her cottage, and writes from her travels. */
  granny: { name: { cn: '奶奶', en: 'Granny' }, moods: ['happy', 'laughing', 'wink'] },
  puppy: { name: { cn: '小柴犬', en: 'Little Shiba' }, moods: ['happy', 'laughing', 'surprised', 'sad'] },
  husky: { name: { cn: '哈士奇', en: 'Husky' }, moods: ['laughing'] },
  poodle: { name: { cn: '贵宾犬', en: 'Poodle' }, moods: ['laughing'] },
  cat: { name: { cn: '橘猫', en: 'Ginger' }, moods: ['neutral', 'laughing'] },
  /** It moves in for ten fish. */
  greyCat: { name: { cn: '灰猫', en: 'Grey Cat' }, moods: ['neutral', 'laughing'] },
} as const satisfies Record<string, { name: Words; moods: readonly string[] }>;

export type Speaker = keyof typeof cast;
export type Bust = { [S in Speaker]: `${S}_${(typeof cast)[S]['moods'][number]}` }[Speaker];

export const busts = (Object.keys(cast) as Speaker[]).flatMap((speaker, i) =>
  cast[speaker].moods.map((mood, j) => ({
    id: (i + 1) * 100 + j,
    bust: `${speaker}_${mood}` as Bust,
    speaker,
    mood,
  })),
);

export const bustId = (name: Bust): number => busts.find(({ bust }) => bust === name)!.id;
