import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { type Ending, openView } from '#scene/view/openView';
import { isCatGuideDue, ownsCat } from './cat';
import { ExchangeCatView } from './ExchangeCatView';

const TASK_LIST_DELAY_MS = 500;

const names = ['SHOW_ACTIVITY_VIEW'] as const;

/** Opens the exchange. Its first visit ends the cat's guide. */
export class ExchangeCatCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_activity_view(): void {
    openView(ExchangeCatView, { layer: UI_ZORDER_POPUP, ended: endGuide });
  }
}

/** Stars bring fish, so the player is then shown what there is to build. */
function endGuide(how: Ending): void {
  if (!isCatGuideDue() || how === 'failed') return;
  PlayerProxy.getCurPlayerProxy().guides.guideData.guide_exchange_cat = 1;
  notify('STOP_GUIDE');
  if (how === 'closed' && !ownsCat())
    clock.once(TASK_LIST_DELAY_MS, getRunningScene(), () => notify('TRY_OPEN_TASK_LIST'));
}
