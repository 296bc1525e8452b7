import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { Rows, Tables } from '#config/Tables';
import type { DevelopProgress, PetBreedInfo } from '../model/wire';
import type { DevelopKind, ShowKind } from './wire';

export interface KindArgs {
  TICKET_ITEM_TYPE: number;
  /** In diamonds. */
  TICKET_COST: number;
  /** Whether there is one item per trait or one per dog kind. */
  ROLL_STRATEGY: 'CHAR' | 'DOG';
  /** The titles of the first and of the weekly introduction. */
  FIRST_TITLE_TEXT_ID?: number;
  WEEK_TITLE_TEXT_ID?: number;
}

export interface LevelRow {
  iLevel: number;
  cLevelSrc: string;
  /** The fragments needed for the next level. */
  iLevelUpFragNum: number;
  /** The worth that the item adds at this level, and for each fragment held. */
  iPriceUp: number;
  iPriceUpEachFrag: number;
}

type ItemRows = Rows<{ cName: string; cSrc: string }>;

declare module '#config/Tables' {
  interface Tables {
    'dog_dress/args': { DOG_DRESS_ACC_GET_COST?: number };
    'dog_dress/acc_level': readonly LevelRow[];
    'dog_dress/acc_char': ItemRows;
    /** The development kinds, with the stars that open each. */
    'dog_develop/open': { readonly [K in DevelopKind]?: { iStar: number } };
    'dog_toy/args': KindArgs;
    'dog_toy/acc_level': readonly LevelRow[];
    'dog_toy/acc_char': ItemRows;
    'dog_toy/acc_dog': ItemRows;
  }
}

type ReadTable = <N extends keyof Tables>(name: N) => Tables[N] | undefined;

const DEFAULT_TICKET_COST = 120;

export const NO_PROGRESS: DevelopProgress = { quality: 0, fragment_count: 0 };

export function isOwned({ quality, fragment_count }: DevelopProgress): boolean {
  return quality > 0 || fragment_count > 0;
}

/** The tables of the accessories or of a development kind, behind one interface. */
export class KindRules {
  constructor(
    readonly kind: ShowKind,
    private readonly table: ReadTable,
  ) {}

  get args(): KindArgs {
    if (this.kind !== 'accessory') return this.table(`dog_${this.kind}/args`)!;
    return {
      TICKET_ITEM_TYPE: T.ACCESSORY_TICKET,
      TICKET_COST: this.table('dog_dress/args')?.DOG_DRESS_ACC_GET_COST || DEFAULT_TICKET_COST,
      ROLL_STRATEGY: 'CHAR',
    };
  }

  get isPerTrait(): boolean {
    return this.args.ROLL_STRATEGY === 'CHAR';
  }

  /** By trait type or dog kind. */
  get items(): ItemRows {
    if (this.kind === 'accessory') return this.table('dog_dress/acc_char') ?? {};
    return this.table(`dog_${this.kind}/acc_${this.isPerTrait ? 'char' : 'dog'}`) ?? {};
  }

  get keys(): number[] {
    return Object.keys(this.items).map(Number);
  }

  get levels(): readonly LevelRow[] {
    return this.table(this.kind === 'accessory' ? 'dog_dress/acc_level' : `dog_${this.kind}/acc_level`) ?? [];
  }

  /** Accessories find their level by its number, development kinds by its position. */
  level(quality: number): LevelRow | undefined {
    const { levels } = this;
    return this.kind === 'accessory' ? levels.find(({ iLevel }) => iLevel === quality) : levels[quality - 1];
  }

  worthOf({ quality, fragment_count }: DevelopProgress): number {
    const level = this.level(quality);
    return level ? level.iPriceUp + level.iPriceUpEachFrag * fragment_count : 0;
  }

  /** The key of the item that benefits a dog. */
  keyFor({ tag, type }: PetBreedInfo): number {
    return Number(this.isPerTrait ? tag : type);
  }

  /** The progress of that item, according to the dog's record. */
  progressOf(dog: PetBreedInfo): DevelopProgress {
    if (this.kind !== 'accessory') return dog.dog_develop?.[this.kind] ?? NO_PROGRESS;
    return { quality: dog.accessory_quality ?? 0, fragment_count: dog.accessory_fragment_count ?? 0 };
  }
}
