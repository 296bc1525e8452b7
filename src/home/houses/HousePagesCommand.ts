/*
 * Turns three notifications into open pages. Each handler is named after its notification in lower
 * case and passes openView a callback, because the page can be filled only once its view exists.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { openView } from '#scene/view/openView';
import { HouseProfitView } from './HouseProfitView';
import { HouseProgressView } from './HouseProgressView';
import { NewHouseView } from './NewHouseView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the page of the next house. */
    SHOW_NEW_HOUSE_VIEW: void;
    /** That page exists, and is to show the face that fits the home. */
    OPEN_NEW_HOUSE_VIEW: void;
    OPEN_FINISHED_HOUSE_PROFIT_VIEW: number;
  }
}

/**
 * The const assertion keeps the literal names, so Handles receives a union of these three and not
 * plain string.
 */
const names = [
  'SHOW_NEW_HOUSE_VIEW',
  'OPEN_FINISHED_HOUSE_PROFIT_VIEW',
  'OPEN_PROGRESS_HOUSE_PROFIT_VIEW',
] as const;

/** Opens the pages about whole houses. */
export class HousePagesCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_new_house_view(): void {
    // Passes no data: NewHouseViewMediator answers this second notification and picks the face
    // from homeData, which needs the view to be there already.
    openView(NewHouseView, { opened: () => notify('OPEN_NEW_HOUSE_VIEW') });
  }
  _do_open_finished_house_profit_view(houseId: number): void {
    openView(HouseProfitView, { opened: (view) => view.show(houseId) });
  }
  _do_open_progress_house_profit_view({
    houseId,
    progress,
  }: Notifications['OPEN_PROGRESS_HOUSE_PROFIT_VIEW']): void {
    openView(HouseProgressView, { opened: (view) => view.show(houseId, progress) });
  }
}
