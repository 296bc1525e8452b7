import { GameLanguage } from '#config/GameLanguage';
import { DOG_TO_TRADE, LOOKING_FOR_DOGS } from '#config/TextId';
import { Now } from '#core/serverTime';
import { gradeRow, kindRow } from '../../model/tables';
import type { Kind } from '../../model/wire';
import type { Hub } from './Hub';
import { StripCountdown } from './StripCountdown';

/** A breeder from the exchange stalls, and the dog that they offer. */
export interface StallVisit {
  /** When the breeder leaves, in server milliseconds. */
  timestamp: number;
  /** Negative if they offer no dog in particular. */
  evaluate: number;
  dogType: Kind;
  icon: string;
  /** The breeder's row of `cute_house/task_info`. */
  breeder?: { cName: string; iHeadFrame: number };
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Shows a breeder in the yard for a while. */
    SHOW_CUTE_HOUSE_TIPS: StallVisit;
  }
}

/** The banner of a breeder who has come to the stalls. */
export class StallTip {
  private readonly countdown: StripCountdown;

  constructor(private readonly hub: Hub) {
    this.countdown = new StripCountdown(hub.labStallTime);
    hub.tipsExchange2.on('complete', hub, () => {
      hub.cuteHouseTips.visible = false;
    });
  }

  /** Once the player is at the stalls, the offer may no longer stand. */
  hide(): void {
    this.hub.cuteHouseTips.visible = false;
  }

  showCuteHouseTips({ timestamp, evaluate, dogType, icon, breeder }: StallVisit): void {
    const { hub } = this;
    const frameType = String(breeder?.iHeadFrame || '');
    const wish = { xiyoudu: gradeRow(evaluate)?.cLevel ?? '', dog: kindRow(dogType)?.cName ?? '' };
    Object.assign(hub.stallHead, { skin: icon, parentView: 'PetBreedCenterView', frameType });
    hub.labStallName.text = breeder?.cName ?? '';
    hub.labStall.text = GameLanguage.getFormatTextByTextID(
      evaluate < 0 ? LOOKING_FOR_DOGS : DOG_TO_TRADE,
      wish,
    );
    hub.cuteHouseTips.visible = true;
    hub.tipsExchange2.stop();
    hub.tipsExchange1.play();
    this.countdown.start(timestamp - Now(), () => hub.tipsExchange2.play());
  }
}
