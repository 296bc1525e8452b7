import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { type ItemAmount, totalOf } from '#config/items';
import { perPlayer } from '#core/playerChange';
import { PetManager } from './PetManager';
import type { Kind } from './wire';

export interface NewPetAction {
  /** Whether the yard has an arrival to play for this kind. */
  doAction: boolean;
  coinReward: number;
  dogfoodReward: number;
}

const NONE: NewPetAction = { doAction: false, coinReward: 0, dogfoodReward: 0 };

/** The coins, dog food and stars that the yard plays when a dog has arrived or grown up, by kind. */
export class NewDogRewards {
  static readonly getInstance = perPlayer(() => new NewDogRewards());

  private readonly actions: Record<string, NewPetAction> = {};
  private readonly oldStars: Record<string, number> = {};

  getNewPetReward(kind: Kind): NewPetAction {
    return this.actions[kind] ?? NONE;
  }

  /** An amount of 0 keeps the one that is waiting. */
  addNewPetReward(kind: Kind, coin = 0, dogfood = 0): void {
    const { coinReward, dogfoodReward } = this.getNewPetReward(kind);
    this.actions[kind] = {
      doAction: true,
      coinReward: coin || coinReward,
      dogfoodReward: dogfood || dogfoodReward,
    };
  }

  /** Records what the server paid for a dog that had to make room, if any. */
  addReplaceReward(kind: Kind, items: readonly ItemAmount[] = []): void {
    if (items.length > 0) this.addNewPetReward(kind, totalOf(items, T.COIN), totalOf(items, T.DOG_FOOD));
  }

  removeNewPetReward(kind: Kind): void {
    this.actions[kind] = NONE;
    this.savePetStar(kind);
  }

  savePetStar(kind: Kind): void {
    this.oldStars[kind] = PetManager.getInstance().getStarByPetType(kind);
  }

  /** The stars that a kind has gained since they were last saved. */
  getIncreaseStar(kind: Kind): number {
    return PetManager.getInstance().getStarByPetType(kind) - (this.oldStars[kind] ?? 0);
  }

  /** Saves the stars of each kind that has none saved yet, so that dogs from earlier sessions don't count as a gain. */
  saveFirstStars(kinds: readonly Kind[]): void {
    for (const kind of kinds) if (!(kind in this.oldStars)) this.savePetStar(kind);
  }
}
