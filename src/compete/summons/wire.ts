import type { AwardItem } from '#ui/reward/AwardItem';

/** How a summon ended. */
export enum SummonState {
  SUMMONED,
  BONES_SHORT,
  BONES_NOT_TAKEN,
}

declare module '#net/Requests' {
  interface Requests {
    /** Exchanges ten bones of a kind for a dog, the first item of `reward`. */
    'crown_tournament/exchange_tournament_reward': {
      args: { bone_type: number };
      reply: { state: SummonState; reward: AwardItem[] };
    };
  }
}
