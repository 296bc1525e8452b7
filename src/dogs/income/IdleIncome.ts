import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import { DAY_SECONDS } from '#util/time/durations';
import { PET_ATTR_SCALE } from '../model/enums';
import { PetManager } from '../model/PetManager';
import { breedArgs } from '../model/tables';
import type { KennelReply, Kind } from '../model/wire';
import { Accumulator } from './Accumulator';

interface EarningsStep {
  iPrice: number;
  fCoinGainPerMin: number;
  fDogFoodGainPerMin: number;
}

declare module '#config/Tables' {
  interface Tables {
    'breed_pet/pet_earn': Rows<EarningsStep>;
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    EVENT_MODIFY_TOTAL_COIN: void;
  }
}

const LOOP_MS = 5000;
/** A kind earns its worth in coins each day up to this worth, and less and less for what lies above. */
const FULL_RATE_WORTH = 2_000_000;
/** The daily dog food approaches this, but never reaches it. */
const MOST_DOG_FOOD = 1500;

/** An estimate of what the kennel's adults have earned since the last collection: coins by kind, and dog food. */
export class IdleIncome {
  static readonly getInstance = perPlayer(() => new IdleIncome());

  readonly dogFood = new Accumulator(
    PET_ATTR_SCALE.DOG_FOOD_SCALE,
    () => this.getDogfoodRate(),
    () => breedArgs().BREED_FOOD_EARN_MAX_STORAGE,
  );
  private readonly coinsByKind = new Map<string, Accumulator>();

  constructor() {
    clock.loop(LOOP_MS, this, this.settle);
  }

  coins(kind: Kind): Accumulator {
    const coins =
      this.coinsByKind.get(String(kind)) ??
      new Accumulator(
        PET_ATTR_SCALE.COIN_SCALE,
        () => this.getCoinRate(kind),
        () => breedArgs().BREED_COIN_EARN_MAX_STORAGE,
      );
    this.coinsByKind.set(String(kind), coins);
    return coins;
  }

  /** Starts again from the counts of a loaded kennel. */
  restart({ pet_list, acc_dogfood_cnt = 0, last_reward_time = 0 }: KennelReply): void {
    this.dogFood.restart(acc_dogfood_cnt, last_reward_time);
    this.coinsByKind.clear();
    for (const kind of pet_list)
      this.coins(kind.type).restart(kind.acc_coin_cnt ?? 0, kind.last_reward_time ?? 0);
  }

  /** Coins per second. */
  getCoinRate(kind: Kind): number {
    const worth = PetManager.getInstance().getTypePetSumPrice(kind);
    const above = Math.max(0, worth - FULL_RATE_WORTH);
    return (worth - above + above / (worth / (2 * FULL_RATE_WORTH) + 1)) / DAY_SECONDS;
  }

  /** Dog food per second. */
  getDogfoodRate(): number {
    const worth = PetManager.getInstance().getAllPetPrice() / 10_000;
    return worth / (1 + worth / MOST_DOG_FOOD) / DAY_SECONDS;
  }

  private settle(): void {
    for (const coins of this.coinsByKind.values()) coins.settle();
    this.dogFood.settle();
    notify('EVENT_MODIFY_TOTAL_COIN');
  }
}

/** The highest earnings step below a worth. */
export function getPriceLevelInfo(worth: number): EarningsStep {
  const iPrice = Math.max(0, worth);
  const steps = Object.values(getGeneralConfig('breed_pet/pet_earn') ?? {});
  return (
    steps.findLast((step) => step!.iPrice < iPrice) ?? { iPrice, fCoinGainPerMin: 0, fDogFoodGainPerMin: 0 }
  );
}
