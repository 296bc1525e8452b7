import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import { MarketMgr } from '#market/MarketMgr';
import { countOffer, mayOfferOnEntry } from '#market/offers/unasked';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { OpenServerCommand } from './OpenServerCommand';
import { TABS } from './tabs';

/** The events that begin with a player's 42nd star: competitions, shops, funds and the crown pass. */
export const opening: Feature = {
  commands: [OpenServerCommand],
  entries: {
    open_server: {
      open: () => notify('QUERY_OPEN_SERVER_DATA'),
      badge: [
        ...Object.values(TABS).flatMap(({ badges }) => badges),
        // Prizes are waiting. No tab shows it, since opening the page pays them.
        RedPointType.OPEN_SERVER_TITLE_CONTENTION,
      ],
    },
  },
  checks: {
    board: { SUPER_SHOP_SHOW_IN_CROWN: offerSuperShop },
    yard: { OPEN_SERVER_GUIDE: () => notify('QUERY_OPEN_SERVER_GUIDE') },
  },
};

/** Shows the super shop on the board, if that may open by itself and can sell something. */
function offerSuperShop(end: () => void): void {
  const isOpen = PlayerProxy.getCurPlayerProxy().views.viewShouldShow('open_server');
  if (!isOpen || !MarketMgr.getInstance().platform_enable_recharge() || !mayOfferOnEntry()) return end();
  const onReply = ({ show_in_crown }: { show_in_crown: 0 | 1 }) => {
    if (!show_in_crown) return end();
    countOffer();
    notify('QUERY_OPEN_SERVER_DATA', { show_tab: 'super_shop', ended: end });
  };
  GameMessageMgr.ask('open_server/show_in_crown', {}, onReply, { onRefused: end });
}
