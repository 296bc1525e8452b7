/*
 * Turns notifications about the breed events into stored state and pages. The two countdown
 * notifications write an event into `knownEvents`, from which the yard's buttons read. The show
 * notifications carry the event's state to `showEvent`, which closes, opens or refreshes the page
 * that belongs to it.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { Now } from '#core/serverTime';
import type { PageClass } from '#scene/view/BaseUIView';
import { closeView, findView, openView } from '#scene/view/openView';
import type { BreedEventView } from './BreedEventMediator';
import { knownEvents } from './eventEntries';
import { PetFinalBreedTipsView } from './final/PetFinalBreedTipsView';
import { PetFinalBreedView } from './final/PetFinalBreedView';
import { isRunning } from './rules';
import { PetSuperBreedView } from './super/PetSuperBreedView';
import type { S2CSuperBreedInfo } from './wire';

const names = [
  'SET_SUPER_BREED_BTN_COUNTDOWN',
  'SET_FINAL_BREED_BTN_COUNTDOWN',
  'SHOW_SUPER_BREED_VIEW',
  'SHOW_FINAL_BREED_VIEW',
  'SHOW_FINAL_BREED_TIPS',
] as const;

/** Stores the state of the breed events for their buttons, and opens their pages. */
export class BreedEventCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  /**
   * The event's own `cur_type` is the key, so a newer state replaces the older one of the same
   * event and leaves the other event alone.
   */
  _do_set_super_breed_btn_countdown(event: S2CSuperBreedInfo): void {
    knownEvents().set(event.cur_type, event);
  }

  _do_set_final_breed_btn_countdown(event: S2CSuperBreedInfo): void {
    knownEvents().set(event.cur_type, event);
  }

  _do_show_super_breed_view(body: Notifications['SHOW_SUPER_BREED_VIEW']): void {
    showEvent(PetSuperBreedView, body);
  }

  _do_show_final_breed_view(body: Notifications['SHOW_FINAL_BREED_VIEW']): void {
    showEvent(PetFinalBreedView, body);
  }

  _do_show_final_breed_tips(): void {
    // Ten layers above the event pages, which open at `UI_ZORDER_POPUP`.
    openView(PetFinalBreedTipsView, { layer: UI_ZORDER_POPUP + 10 });
  }
}

function showEvent<V extends BreedEventView>(
  Page: PageClass<V>,
  { breedInfo, needPop }: Notifications['SHOW_SUPER_BREED_VIEW'],
): void {
  // The check for a running event comes first, so a finished event closes its page even when
  // `needPop` is set. Without `needPop`, the state refreshes a page that is already open and opens
  // none.
  if (!isRunning(getGeneralConfig, breedInfo, Now())) closeView(Page);
  else if (needPop) openView(Page, { layer: UI_ZORDER_POPUP, opened: (view) => view.updateView(breedInfo) });
  else findView(Page)?.updateView(breedInfo);
}
