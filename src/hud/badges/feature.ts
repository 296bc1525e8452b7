/*
 * Plugs the badges into the game: commands answer notifications, successful pushes are stored, and
 * a reconnect requests all known badges again.
 */
import { listen } from '#core/listen';
import type { Feature } from '#scene/Feature';
import { RedPointCommand } from './RedPointCommand';
import { refreshAllBadges, takePushedBadge } from './requests';

export const badges: Feature = {
  commands: [RedPointCommand],
  pushes: { 'red_point/get_red_point_by_type': (ok, badge) => ok && takePushedBadge(badge) },
  registerHooks() {
    listen(badges, { RECONNECT_TRY_TO_RESEND: refreshAllBadges });
  },
};
