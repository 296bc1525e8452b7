import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';

declare module '#core/Notifications' {
  interface Notifications {
    /** The wheel's strength cost has changed. */
    UPDATE_COST_TIMES: void;
  }
}

/** Sets how much strength a wheel costs: 1, or 2 for double rewards. */
export function setCostTimes(times: number): void {
  PlayerProxy.getCurPlayerProxy().throwCost.strengthCostTimes = times;
  notify('UPDATE_COST_TIMES');
}
