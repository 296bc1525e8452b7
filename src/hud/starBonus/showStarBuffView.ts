import { UI_LAYOUT } from '#scene/placement';
import { openView } from '#scene/view/openView';
import { StarBuffView } from './StarBuffView';

/** Just above the bars and HUDs of both boards. */
const LAYER = 35;

/** Shows the board's coin bonus for each number of stars. */
export function showStarBuffView(): void {
  openView(StarBuffView, { layer: LAYER, layout: UI_LAYOUT.BOTTOM });
}
