/*
 * Opens the handbook page and the page of its pack, both on the layer just below ordinary popups.
 * The pack's page is opened for the handbook entry that the manager matches to the current pack,
 * and is drawn with that entry as soon as it is open.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { RedPointType } from '#hud/badges/enums';
import { LogicStack } from '#scene/LogicStack';
import { openView } from '#scene/view/openView';
import { PetBookGiftView } from './gift/PetBookGiftView';
import { PetBookMgr } from './PetBookMgr';
import { PetBookView } from './PetBookView';

const names = ['SHOW_PET_BOOK_VIEW', 'SHOW_PET_BOOK_GIFT_VIEW'] as const;

/**
 * One below the popup layer, so the handbook's rules, shown at UI_ZORDER_POPUP, appear above it.
 */
const LAYER = UI_ZORDER_POPUP - 1;

/** Opens the handbook and its pack. */
export class PetBookCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_pet_book_view(): void {
    // Runs when the page has ended: releases the guide steps, then pulls the badge again, as
    // claims may have changed it.
    const ended = () => {
      // Either entry check may have started the guide that leads here.
      for (const step of ['CHECK_PET_BANK_GUIDE', 'GUIDE_PET_HANDBOOK'] as const)
        LogicStack.removeStack('PETPREED_SCENE_PRECHECK', step);
      notify('PULL_RED_POINT_DATA', RedPointType.PET_HANDBOOK);
    };
    openView(PetBookView, { layer: LAYER, ended });
  }

  _do_show_pet_book_gift_view(): void {
    const entry = PetBookMgr.getInstance().getGiftEntry();
    // Without a matching entry there is nothing to draw, so no page opens.
    if (entry) openView(PetBookGiftView, { layer: LAYER, opened: (view) => view.updateView(entry) });
  }
}
