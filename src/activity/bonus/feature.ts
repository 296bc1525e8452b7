import { UI_ZORDER_POPUP } from '#core/layers';
import { RedPointType } from '#hud/badges/enums';
import type { Feature } from '#scene/Feature';
import { openView } from '#scene/view/openView';
import { PresentView } from './PresentView';

/** Above the family's gifts, which lead here too. */
const LAYER = UI_ZORDER_POPUP + 210;

const { DailyTask, SIGN_IN, INVITE_REWARD } = RedPointType;

/** The bonus centre: daily tasks, sign-in rewards and invitations. */
export const bonus: Feature = {
  entries: {
    bonus: {
      open: () => openView(PresentView, { layer: LAYER, opened: (view) => view.showTaskList() }),
      badge: [DailyTask, SIGN_IN, INVITE_REWARD],
    },
  },
};
