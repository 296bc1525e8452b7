/*
 * Shows all kinds of donuts in a list, together with the player's progress. The page fills itself
 * in init(), and its mediator has it filled again whenever a donut arrives or the donut data is
 * refreshed.
 */
import type { NotificationHandlers } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import * as ui from '#ui/pages';
import { type DonutEntry, donuts } from './donuts';
import { showDonut, showProgress } from './showDonut';

class DonutCollectionMediator extends VexaMediator<DonutCollectionView> {
  static override readonly NAME = 'DonutCollectionMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_DONUT: () => this.view.updateDonuts(),
    REFRESH_DONUT_INFO: () => this.view.updateDonuts(),
  };
}

/** Every kind of donut, as a page over any scene. */
export class DonutCollectionView extends ui.game.main.Turntable2UI {
  static readonly BUNDLE_NAME = 'DonutBase';
  static readonly mediator = DonutCollectionMediator;

  private readonly list = this.listMyDonut.onRender(this, (cell, donut: DonutEntry) =>
    showDonut(cell, donut, 'DonutCollectionView'),
  );

  override init(): void {
    super.init();
    this.btnClose.onClick(this, () => this.closeView());
    // scrollTo() searches the list's entries, so they have to be there before it is called.
    this.updateDonuts();
  }

  scrollTo(type: number): void {
    // The list scrolls by position, so the kind is looked up among the entries first.
    this.list.scrollTo(this.list.array.findIndex((donut) => donut.type === type));
  }

  updateDonuts(): void {
    this.list.array = donuts().entries();
    showProgress(this);
  }
}
