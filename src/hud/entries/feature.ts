/*
 * Registers the home, debug, bot and activity buttons, and refreshes the bot's availability on
 * scene changes and bot updates.
 */
import { listen } from '#core/listen';
import { stage } from '#engine';
import { doQQOpenActivity } from '#platform/channels/qq/activity';
import type { Feature } from '#scene/Feature';
import { homeEntry } from './homeEntry';
import { botEntry, refreshBotEntry, wizardEntry } from './hostEntries';

/** The buttons that belong to no other feature. */
export const commonEntries: Feature = {
  entries: { home: homeEntry, wizard: wizardEntry, bot: botEntry, activity: { open: doQQOpenActivity } },
  registerHooks() {
    listen(commonEntries, { BOT_UPDATE: refreshBotEntry });
    // The refresh just stores its answer, so a bar picks it up at its next update.
    stage.on('SCENE_ENTERED', commonEntries, () => void refreshBotEntry());
  },
};
