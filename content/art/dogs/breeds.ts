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
  /** The name of its drawing data. */
  readonly look:
    | 'shiba'
    | 'corgi'
    | 'husky'
    | 'poodle'
    | 'golden'
    | 'dachshund'
    | 'pug'
    | 'collie'
    | 'dalmatian'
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
