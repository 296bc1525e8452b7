import { LINK_COPIED } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { host } from '#engine';
import { getquery } from './query';
import type { InnerShareConfig } from './share';

/** Shares from a web page: copies a link to the game. If the browser refuses, the player can share in the game. */
export function copyLink(config: InnerShareConfig): void {
  if (!host.page || !host.writeClipboard) return config.fail?.();
  host.writeClipboard(host.page.linkTo(getquery(config.query ?? '')), (ok) => {
    if (!ok) return notify('SHOW_INNER_SHARE', config);
    tip(LINK_COPIED);
    config.success?.();
  });
}
