import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Node } from '#engine';

/** Shows a badge while customer service has an answer that the player hasn't read. */
export function bindServiceBadge(badge: Node): void {
  listen(badge, {
    UPDATE_KEFU_REDPOINT: ({ show }) => {
      badge.visible = show;
    },
  });
  notify('KEFU_REDPOINT');
}
