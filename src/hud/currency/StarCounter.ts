import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { Timeline } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import type { UserInfoView } from './UserInfoView';

/** Stars on their way to the counter. */
interface Flight {
  readonly stars: number;
  /** Set once the server's total includes these stars. Calling it lets the counter show them. */
  land?: () => void;
}

/**
 * The bar's star counter. Earned stars are counted once, when they land: if the server's total arrives earlier, the
 * stars still in flight are subtracted from it.
 */
export class StarCounter {
  private readonly flights = new Set<Flight>();
  private known = 0;

  constructor(private readonly bar: UserInfoView) {}

  /** Shows the player's stars. */
  update(): void {
    const { star } = PlayerProxy.getCurPlayerProxy().bag;
    if (star !== this.known) {
      for (const flight of this.flights) flight.land ??= this.bar.stars.differ(-flight.stars);
    }
    this.known = star;
    this.bar.stars.set(star);
  }

  /** Flies stars to the counter. Without `needAdd` the flight is purely visual. */
  fly(ani: Timeline, stars: number, needAdd = true): void {
    const flight: Flight = { stars };
    if (needAdd) this.flights.add(flight);
    ani.once('complete', this.bar, () => {
      this.bar.starFlyAni.once('complete', this.bar, () => notify('UPDATE_PROGRESS_BAR')).play();
      notify('PLAY_EFFECT', 'ui_bluestar_end');
      if (this.flights.delete(flight)) this.count(flight);
    });
    ani.play();
    notify('PLAY_EFFECT', 'ui_bluestar_come');
  }

  private count({ stars, land }: Flight): void {
    if (land) return land();
    const { bag } = PlayerProxy.getCurPlayerProxy();
    this.known = bag.star + stars;
    bag.updateStar(this.known);
    notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.STAR]);
  }
}
