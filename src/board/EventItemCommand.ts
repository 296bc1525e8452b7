import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import {
  sendReqUseDamageItem,
  sendReqUseGuessDog,
  sendReqUseSharedGift,
  sendReqUseSuperDamageItem,
} from './requests/useItems';

declare module '#core/Notifications' {
  interface Notifications {
    // Uses an item that starts an event.
    USE_SHARED_ITEM: void;
    USE_TRICK_TREAT_ITEM: void;
    USE_SUPER_TRICK_TREAT_ITEM: void;
    USE_GUESS_ITEM: void;
  }
}

const names = [
  'USE_SHARED_ITEM',
  'USE_TRICK_TREAT_ITEM',
  'USE_SUPER_TRICK_TREAT_ITEM',
  'USE_GUESS_ITEM',
] as const;

/** Uses the items that start an event. Bound only while a board exists: elsewhere no event opens, so items stay in the bag. */
export class EventItemCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_use_shared_item(): void {
    sendReqUseSharedGift();
  }
  _do_use_trick_treat_item(): void {
    sendReqUseDamageItem();
  }
  _do_use_super_trick_treat_item(): void {
    sendReqUseSuperDamageItem();
  }
  _do_use_guess_item(): void {
    sendReqUseGuessDog();
  }
}
