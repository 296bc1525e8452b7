/*
 * Turns two notifications into the same page with different starts and ends. Once the page is
 * open, its mediator is told which stage to show; when it ends, either the board is notified or a
 * waiting step is removed from the logic stack.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { LogicStack } from '#scene/LogicStack';
import { getMediator } from '#scene/VexaMediator';
import { closeView, openView } from '#scene/view/openView';
import { layerAbovePages } from '#scene/view/pageLayers';
import type { FinalReward } from './notifications';
import { SuperRedbagMediator } from './SuperRedbagMediator';
import { SuperRedbagView } from './SuperRedbagView';

/**
 * Each name in lower case after `_do_` gives its handler below, and `Handles` ties the class to
 * this list.
 */
const names = ['USE_SUPER_RED_BAG_ITEM', 'SHOW_SUPER_REDBAG_HELP'] as const;

/**
 * Looked up at call time, because the mediator belongs to a page that may not be open.
 */
const mediator = () => getMediator<SuperRedbagMediator>(SuperRedbagMediator.NAME);

/** Opens the super red bag's page: for a won bag on a board, and for a friend's help in any scene. */
export class SuperRedbagCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  /** The board continues however the page ends. */
  _do_use_super_red_bag_item(): void {
    openView(SuperRedbagView, {
      layer: UI_ZORDER_POPUP,
      opened: () => mediator()?.showReadyToShare(),
      ended: () => notify('EVENT_USE_ITEM_END'),
    });
  }

  _do_show_super_redbag_help(record: FinalReward | undefined): void {
    // An empty record is the signal to close the page.
    if (!record) return closeView(SuperRedbagView);
    openView(SuperRedbagView, {
      layer: layerAbovePages(UI_ZORDER_POPUP),
      opened: () => mediator()?.showFinalReward(record),
      ended: () => LogicStack.removeStack('HOME_SCENE_PRECHECK', 'HELP_OTHER_CHECK'),
    });
  }
}
