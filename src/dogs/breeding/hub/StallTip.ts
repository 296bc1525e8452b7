import { GameLanguage } from '#config/GameLanguage';
import { DOG_TO_TRADE, LOOKING_FOR_DOGS } from '#config/TextId';
import { Handler, type Label } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { gradeRow, kindRow } from '../../model/tables';
import type { Kind } from '../../model/wire';
import type { Hub } from './Hub';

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
  private readonly cuteHouseCountdownRender: CountdownRenderer<Label>;

  constructor(private readonly hub: Hub) {
    this.cuteHouseCountdownRender = new CountdownRenderer(hub.labStallTime);
    hub.tipsExchange2.on('complete', hub, () => {
      hub.cuteHouseTips.visible = false;
    });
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
    const render = (_: unknown, left: number) => {
      hub.labStallTime.text = `${Math.ceil(left / 1000)}s`;
    };
    this.cuteHouseCountdownRender.resetAndStart(
      timestamp,
      render,
      500,
      Handler.once(hub, () => hub.tipsExchange2.play()),
    );
  }
}
