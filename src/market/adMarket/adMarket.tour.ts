import { Now } from '#core/serverTime';
import { getMediator } from '#scene/VexaMediator';
import { stopAt } from '#tools/tour/stopAt';
import type { TourStops } from '#tools/tour/stops';
import { showPage, tourScene } from '#tools/tour/tourScene';
import { AdMarketView } from './AdMarketView';
import { AdMarketViewMediator } from './AdMarketViewMediator';

/** Three boxes: one ready, one waiting, one used up. */
async function show(language: 'cn' | 'en'): Promise<void> {
  await tourScene(language);
  await showPage(AdMarketView);
  const now = Now() / 1000;
  getMediator<AdMarketViewMediator>(AdMarketViewMediator.NAME)!.updateAdMarketInfo([
    { ad_id: 1, next_receive_index: 1, next_receive_time: 0, cd_type: 1 },
    { ad_id: 2, next_receive_index: 0, next_receive_time: now + 1725, cd_type: 1 },
    { ad_id: 3, next_receive_index: -1, next_receive_time: 0, cd_type: 1 },
  ]);
  stopAt(1000);
}

export default {
  'market/ads': () => show('cn'),
  'market/ads/en': () => show('en'),
} satisfies TourStops;
