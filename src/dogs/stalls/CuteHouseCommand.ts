import { getGeneralConfig } from '#config/getGeneralConfig';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { PlayerProxy } from '#player/PlayerProxy';
import { entries } from '#scene/entries';
import { openView } from '#scene/view/openView';
import { CuteHouseView } from './CuteHouseView';
import { announceStall, sendGetStallInfo } from './requests';

const names = ['SHOW_CUTE_HOUSE_VIEW'] as const;

/** Opens the exchange stalls. */
export class CuteHouseCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_cute_house_view(): void {
    openView(CuteHouseView, { layer: UI_ZORDER_POPUP, opened: () => sendGetStallInfo(true) });
  }
}

export function registerStalls(): void {
  entries.cute_house = {
    open: () => notify('SHOW_CUTE_HOUSE_VIEW'),
    isShown: show_cute_house,
    onShow: announceStall,
  };
}

function show_cute_house(): boolean {
  const required = getGeneralConfig('cute_house/args')?.CUTE_HOUSE_STAR_REQUIRE;
  return required !== undefined && PlayerProxy.getCurPlayerProxy().star >= required;
}
