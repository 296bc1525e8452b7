/** The ten dog kinds of the game. */
export const DOG_KINDS = [
  '1001',
  '1002',
  '1003',
  '1004',
  '1005',
  '1006',
  '1007',
  '1008',
  '1009',
  '1010',
] as const;
export type DogKind = (typeof DOG_KINDS)[number];

export interface Breed {
  /** Which drawing it has. */
  readonly look:
    | 'shiba'
    | 'corgi'
    | 'husky'
    | 'poodle'
    | 'golden'
    | 'pug'
    | 'dachshund'
    | 'dalmatian'
    | 'collie'
    | 'samoyed';
  readonly en: string;
  readonly cn: string;
}

export const breeds: Readonly<Record<DogKind, Breed>> = {
  '1001': { look: 'shiba', en: 'Shiba', cn: '柴犬' },
  '1002': { look: 'corgi', en: 'Corgi', cn: '柯基' },
  '1003': { look: 'husky', en: 'Husky', cn: '哈士奇' },
  '1004': { look: 'poodle', en: 'Poodle', cn: '贵宾犬' },
  '1005': { look: 'golden', en: 'Retriever', cn: '金毛' },
  '1006': { look: 'pug', en: 'Pug', cn: '巴哥' },
  '1007': { look: 'dachshund', en: 'Dachshund', cn: '腊肠犬' },
  '1008': { look: 'dalmatian', en: 'Dalmatian', cn: '斑点狗' },
  '1009': { look: 'collie', en: 'Border Collie', cn: '边牧' },
  '1010': { look: 'samoyed', en: 'Samoyed', cn: '萨摩耶' },
};

/** The dog grades from lowest to highest, as used in image names. */
export const GRADES = ['d', 'c', 'b', 'a', 's', 'ss', 'sss', 'ssss', 'sssss', 'ssssss'];

/** The traits, numbered from 1. Family 0 is a weakness, 1 a plain trait and 2 a strength. */
export const TRAITS = [
  { cn: '贪吃', en: 'Greedy', family: 0, worth: -1 },
  { cn: '爱叫', en: 'Noisy', family: 0, worth: -1 },
  { cn: '胆小', en: 'Shy', family: 0, worth: -1 },
  { cn: '活泼', en: 'Lively', family: 1, worth: 3 },
  { cn: '忠诚', en: 'Loyal', family: 1, worth: 4 },
  { cn: '聪明', en: 'Clever', family: 1, worth: 5 },
  { cn: '神速', en: 'Swift', family: 2, worth: 7 },
  { cn: '幸运', en: 'Lucky', family: 2, worth: 8 },
  { cn: '王者', en: 'Royal', family: 2, worth: 10 },
] as const;

export const TRAIT_LEVELS = [1, 2, 3, 4, 5, 6];

/** The frames of a two-step walk cycle. */
export const WALK_FRAMES = 6;

/** The paths of a kind's images, for tables and pages. */
export const dogPictures = {
  sit: <K extends DogKind, A extends 'puppy' | 'adult'>(kind: K, age: A) =>
    `game/dogs/${kind}_${age}_sit.png` as const,
  young: <K extends DogKind>(kind: K) => `game/dogs_young/${kind}_young_sit.png` as const,
  head: <K extends DogKind>(kind: K) => `game/dogheads/${kind}.png` as const,
  puppyHead: <K extends DogKind>(kind: K) => `game/dogheads/${kind}_puppy.png` as const,
  /** Silhouettes, for a dog that the player doesn't have yet. */
  darkHead: <K extends DogKind>(kind: K) => `game/dogheads/${kind}_dark.png` as const,
  dark: <K extends DogKind>(kind: K) => `game/dogs_dark/${kind}.png` as const,
  uncollected: <K extends DogKind>(kind: K) => `game/dogs_uncollected/${kind}.png` as const,
  smallHead: <K extends DogKind>(kind: K) => `game/dogheads/${kind}_s.png` as const,
  walk: (kind: DogKind): string[] =>
    Array.from({ length: WALK_FRAMES }, (_, i) => `game/dogwalk/${kind}_${i + 1}.png`),
  stand: <K extends DogKind>(kind: K) => `game/dogwalk/${kind}_stand.png` as const,
  /** Each pose is a separate atlas. */
  pose: <K extends DogKind, A extends 'puppy' | 'adult', P extends 'happy' | 'sad' | 'sleep' | 'eat'>(
    kind: K,
    age: A,
    pose: P,
  ) => `game/dogs_${pose}/${kind}_${age}_${pose}.png` as const,
};
