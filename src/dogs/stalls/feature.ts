/*
 * Registers the stall page as the `cute_house` entry, which is shown once the player's highest
 * star reaches the configured number and asks for a stall to announce when it appears.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { CuteHouseCommand } from './CuteHouseCommand';
import { announceStall } from './requests';

export const stalls: Feature = {
  commands: [CuteHouseCommand],
  entries: {
    cute_house: {
      open: () => notify('SHOW_CUTE_HOUSE_VIEW'),
      isShown: show_cute_house,
      onShow: announceStall,
    },
  },
};

function show_cute_house(): boolean {
  // Without a configured number the entry stays hidden.
  const required = getGeneralConfig('cute_house/args')?.CUTE_HOUSE_STAR_REQUIRE;
  return required !== undefined && PlayerProxy.getCurPlayerProxy().highestStar >= required;
}
