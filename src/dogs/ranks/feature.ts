/*
 * Offers the leaderboard page under the entry name pet_rank, opened in the popup layer.
 */
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Feature } from '#scene/Feature';
import { openView } from '#scene/view/openView';
import { PetRankView } from './PetRankView';

export const ranks: Feature = {
  entries: { pet_rank: { open: () => openView(PetRankView, { layer: UI_ZORDER_POPUP }) } },
};
