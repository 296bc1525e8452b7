/*
 * Connects the mansion to the rest of the home: it registers a command and two entries, and fills
 * two hooks on the shared `homeParts` object. Callers open the invitation or the area list through
 * these hooks, without importing the views themselves.
 */
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Feature } from '#scene/Feature';
import { openView } from '#scene/view/openView';
import { invitationEntry, mansionTaskEntry } from '../controlBar/homeEntries';
import { homeParts } from '../homeParts';
import { MansionCommand } from './MansionCommand';
import { MansionInvitationView } from './MansionInvitationView';
import { MansionTaskView } from './MansionTaskView';

export const mansion: Feature = {
  commands: [MansionCommand],
  entries: { mansion_invitation: invitationEntry, mansion_task: mansionTaskEntry },
  registerHooks() {
    homeParts.openMansionLetter = (autoPlay, ended) =>
      openView(MansionInvitationView, {
        layer: UI_ZORDER_POPUP,
        opened: (view) => view.show(autoPlay),
        ended,
      });
    homeParts.openMansionAreas = (areas) => openView(MansionTaskView, { opened: (view) => view.show(areas) });
  },
};
