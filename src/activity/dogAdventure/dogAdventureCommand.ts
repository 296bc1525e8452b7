/*
 * Opens the adventure's main page and its three pop-ups in answer to notifications. Each name in
 * the list is served by the method with the same name in lower case after _do_. The pop-ups have
 * rising layers, so that the result covers the replay, a box offer covers the result, and the
 * ticket shop covers both.
 */
import { leaveReplay } from '#compete/battle/leaveReplay';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { openActivityPage } from '../framework/frame';
import { Little_Activity_Id } from '../framework/wire';
import { type BossOutcome, DogAdventureBattleResultView } from './DogAdventureBattleResultView';
import { DogAdventureTicketShopView } from './DogAdventureTicketShopView';
import { type BoxOffer, DogAdventureTipView } from './DogAdventureTipView';
import { DogAdventureView } from './DogAdventureView';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_DOG_ADVENTURE_VIEW: void;
    SHOW_DOG_ADVENTURE_BATTLE_RESULT: BossOutcome;
    SHOW_DOG_ADVENTURE_TIP: BoxOffer;
    SHOW_DOG_ADVENTURE_SHOP: void;
  }
}

/**
 * The literal types kept by as const are what the class's Handles clause is built from, so a new
 * name needs its method too.
 */
const names = [
  'SHOW_DOG_ADVENTURE_VIEW',
  'SHOW_DOG_ADVENTURE_BATTLE_RESULT',
  'SHOW_DOG_ADVENTURE_TIP',
  'SHOW_DOG_ADVENTURE_SHOP',
] as const;

/** The replay of a fight lies at 100 above the pop-ups. */
const ABOVE_BATTLE = UI_ZORDER_POPUP + 101;

/** Opens the pages of the dogs' adventure. */
export class dogAdventureCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_dog_adventure_view(): void {
    openActivityPage(Little_Activity_Id.dog_adventure, DogAdventureView);
  }

  _do_show_dog_adventure_battle_result(outcome: BossOutcome): void {
    openView(DogAdventureBattleResultView, {
      layer: ABOVE_BATTLE,
      keepsPlace: true,
      opened: (page) => page.show(outcome),
      // Only a page that ends as 'failed' leaves the replay from here.
      ended: (how) => how === 'failed' && leaveReplay(),
    });
  }

  _do_show_dog_adventure_tip(offer: BoxOffer): void {
    // The result is at 101 above the pop-ups, this at 102 and the shop at 103.
    openView(DogAdventureTipView, { layer: ABOVE_BATTLE + 1, opened: (page) => page.show(offer) });
  }

  _do_show_dog_adventure_shop(): void {
    openView(DogAdventureTicketShopView, { layer: ABOVE_BATTLE + 2 });
  }
}
