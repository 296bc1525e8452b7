/*
 * Registers the accessory pages with the rest of the game: the command, the menu entry with its
 * badges, the push for a gift purchase, and the check that may introduce a kind. The same
 * `checkGuide` serves the yard for accessories and the breeding code for development kinds.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { TIER_BADGES } from '#market/tiered/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { countIntroduction, mayIntroduce } from '#scene/introductions';
import { showNext } from '#scene/view/PopUpQueue';
import { developGuide } from '../breeding/entryChecks';
import { DogAccessoryCommand } from './DogAccessoryCommand';
import { sendReqGuideState } from './requests';
import { type DevelopKind, GuideState, type ShowKind } from './wire';

export const accessories: Feature = {
  commands: [DogAccessoryCommand],
  entries: {
    dog_accessory: {
      open: () => notify('SHOW_DOG_ACCESSORY_SHOP_VIEW'),
      badge: [...TIER_BADGES.dog_accessory_gift, ...TIER_BADGES.dog_toy],
    },
  },
  pushes: {
    'dog_accessory/gift_result': (ok, update) => ok && notify('UPDATE_ACCESSORY_GIFT_VIEW', update),
  },
  checks: { yard: { DOG_ACCESSORY_GUIDE: (end) => checkGuide('accessory', end) } },
  registerHooks() {
    // Read on each call, so the list follows the loaded table; without the table there are no
    // kinds.
    developGuide.kinds = () => Object.keys(getGeneralConfig('dog_develop/open') ?? {}) as DevelopKind[];
    developGuide.check = checkGuide;
  },
};

/**
 * Calls `ended` itself when there is nothing to introduce, and otherwise hands it to the guide
 * view with the notification. A path that dropped it would leave the caller waiting.
 */
function checkGuide(kind: ShowKind, ended: () => void): void {
  if (!PlayerProxy.getCurPlayerProxy().views.viewShouldShow('dog_accessory') || !mayIntroduce())
    return ended();
  sendReqGuideState(kind, (guide_state) => {
    // A failed request reports no state, which matches neither value and so ends the check
    // quietly.
    if (guide_state !== GuideState.READY && guide_state !== GuideState.WEEKLY) return ended();
    const introduce = () => {
      // Counted when the introduction is actually shown, not when it is queued.
      countIntroduction();
      notify('SHOW_DOG_ACCESSORY_GUIDE_VIEW', { kind, guide_state, ended });
    };
    showNext(introduce, getRunningScene());
  });
}
