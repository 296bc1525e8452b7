/*
 * Opens the clothes page on its draw tab or its wardrobe tab, in answer to two notifications. Both
 * go through `openPage`, which does nothing while `backyard_pet_clothes()` gives nothing.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import type { Node } from '#engine';
import { findView, openView } from '#scene/view/openView';
import type { Kind } from '../model/wire';
import { DrawPetClothesView, Tab } from './DrawPetClothesView';
import { backyard_pet_clothes } from './Wardrobe';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the clothes draw: on a kind's tab, or just above a page. */
    OPEN_DRAW_PET_CLOTHES_VIEW: { type?: Kind; parent?: Node } | undefined;
    OPEN_COMPOSE_PET_CLOTHES_VIEW: void;
  }
}

const names = ['OPEN_DRAW_PET_CLOTHES_VIEW', 'OPEN_COMPOSE_PET_CLOTHES_VIEW'] as const;

/** Opens the clothes page. One that is open already stays on its tab. */
export class ClothesCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  /**
   * The notification may come without a payload, which the default turns into an empty one.
   */
  _do_open_draw_pet_clothes_view({ type, parent }: Notifications['OPEN_DRAW_PET_CLOTHES_VIEW'] = {}): void {
    openPage(Tab.Draw, parent ? parent.zOrder + 1 : UI_ZORDER_POPUP, type);
  }

  _do_open_compose_pet_clothes_view(): void {
    openPage(Tab.Wardrobe, UI_ZORDER_POPUP);
  }
}

function openPage(tab: Tab, layer: number, kind?: Kind): void {
  if (!backyard_pet_clothes()) return;
  // Looked up before opening, so that `opened` can tell a new page from one that was there
  // already. Only a new page has its tab selected, but a given kind is passed to the draw panel in
  // both cases.
  const page = findView(DrawPetClothesView);
  const opened = (view: DrawPetClothesView) => {
    if (view !== page) view.selectTab(tab);
    if (kind) view.drawPanel.drawType(Number(kind));
  };
  openView(DrawPetClothesView, { layer, opened });
}
