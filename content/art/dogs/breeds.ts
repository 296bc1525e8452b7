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
  '1005': { look: 'golden', en: 'Golden Retriever', cn: '金毛' },
  '1006': { look: 'pug', en: 'Pug', cn: '巴哥' },
  '1007': { look: 'dachshund', en: 'Dachshund', cn: '腊肠犬' },
  '1008': { look: 'dalmatian', en: 'Dalmatian', cn: '斑点狗' },
  '1009': { look: 'collie', en: 'Border Collie', cn: '边牧' },
  '1010': { look: 'samoyed', en: 'Samoyed', cn: '萨摩耶' },
};

/** The dog grades from lowest to highest, as used in image names. */
export const GRADES = ['d', 'c', 'b', 'a', 's', 'ss', 'sss', 'ssss', 'sssss', 'ssssss'];

/** The frames of a two-step walk cycle. */
export const WALK_FRAMES = 6;

/** The paths of a kind's images, for tables and pages. */
export const dogPictures = {
  sit: <K extends DogKind, A extends 'puppy' | 'adult'>(kind: K, age: A) =>
    `game/dogs/${kind}_${age}_sit.png` as const,
  young: <K extends DogKind>(kind: K) => `game/dogs_young/${kind}_young_sit.png` as const,
  head: <K extends DogKind>(kind: K) => `game/dogheads/${kind}.png` as const,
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
