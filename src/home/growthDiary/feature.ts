/*
 * Registers the growth diary with the home: its command, its bar entry, the server push that
 * refreshes an open diary and a check on entering. Entry and check both depend on whether cash is
 * shown and on the pack badges, and these are read afresh at each call.
 */
import { notify } from '#core/GameFacade';
import { isBadgeOn } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import { MarketMgr } from '#market/MarketMgr';
import { mayOfferOnEntry } from '#market/offers/unasked';
import type { Feature } from '#scene/Feature';
import { FurnitureScoreManager } from '../score/FurnitureScoreManager';
import { GrowthDiaryCommand } from './GrowthDiaryCommand';
import { PACK_BADGES } from './GrowthDiaryView';
import { isCashShown } from './packs';

const hasScoreReward = () => FurnitureScoreManager.getInstance().hasProgressReward();
/**
 * Pack badges count for nothing where cash is not shown, so the entry does not light up for packs
 * that cannot be bought there.
 */
const hasPackNews = () => isCashShown() && isBadgeOn(...PACK_BADGES);

/** Whether the diary may open by itself: as an offer, or for a day that the player has paid for. */
const mayPopIn = () =>
  isCashShown() && (isBadgeOn(RedPointType.GROWTH_GIFTPACK_CAN_RECEIVE) || mayOfferOnEntry());

/**
 * Failed pushes are dropped. In the check, `end` is called directly when the diary may not pop in;
 * otherwise `POP_IN_HOME` takes over.
 */
export const growthDiary: Feature = {
  commands: [GrowthDiaryCommand],
  entries: {
    growth_diary: {
      // Pack news alone gives 1 and opens the packs; a score reward, alone or along with pack
      // news, leads to the monument.
      open: () => notify('QUERY_GROWTH_DIARY_DATA', hasPackNews() && !hasScoreReward() ? 1 : undefined),
      isShown: () => MarketMgr.getInstance().isShopOpened(),
      badge: () => hasScoreReward() || hasPackNews(),
      onShow: () => {
        // Requests the state of each pack badge when the entry appears, since `badge` can only
        // report what has been loaded.
        for (const key of PACK_BADGES) notify('PULL_RED_POINT_DATA', key);
      },
      refreshOn: ['UPDATE_HOME_PROGRESS', 'ON_FURNITURE_SCORE_CHANGE', 'UPDATE_FURNITURE_SCORE_VIEW'],
    },
  },
  pushes: {
    'growth_diary/update_data': (ok, details) => ok && notify('UPDATE_GROWTH_GIFTPACK', details.client_data),
  },
  checks: { home: { POP_IN_HOME: (end) => (mayPopIn() ? notify('POP_IN_HOME') : end()) } },
};
