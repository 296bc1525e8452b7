/*
 * Connects the `TRIGGER_ANNOUCE` view command to the announcement popup, without an `ended`
 * callback.
 */
import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { showAnnouncement } from './showAnnouncement';

export const announcement: Feature = {
  registerHooks() {
    sceneViews.TRIGGER_ANNOUCE = (id) => showAnnouncement(id);
  },
};
