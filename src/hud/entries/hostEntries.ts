import { checkBotVisible, popBotQueryView } from '#account/botQuery/botQuery';
import { notify } from '#core/GameFacade';
import { showWizardView } from '#debug/WizardView';
import { debugMode } from '#log/debugMode';
import type { Entry } from '#scene/entries';

/** Opens the debug panel. Released clients and store reviews never show it. */
export const wizardEntry: Entry = {
  open() {
    if (import.meta.env.MODE !== 'release') showWizardView();
    notify('PLAY_EFFECT', 'ui_page_open');
  },
  isShown: () => debugMode.IS_DEBUG && !debugMode.IS_TESTING,
};

let canSubscribe = false;

/** Invites the player to subscribe to the game's messenger bot, on hosts that have one. */
export const botEntry: Entry = {
  open: () => popBotQueryView(),
  isShown: () => canSubscribe,
};

export async function refreshBotEntry(): Promise<void> {
  canSubscribe = await checkBotVisible();
}
