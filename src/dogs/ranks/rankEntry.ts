/*
 * Puts pet_rank into the shared entries table when called, replacing an entry already there.
 */
import { UI_ZORDER_POPUP } from '#core/layers';
import { entries } from '#scene/entries';
import { openView } from '#scene/view/openView';
import { PetRankView } from './PetRankView';

export function registerDogRanks(): void {
  entries.pet_rank = { open: () => openView(PetRankView, { layer: UI_ZORDER_POPUP }) };
}
