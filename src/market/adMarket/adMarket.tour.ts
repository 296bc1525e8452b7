import type { TableName } from '#config/Tables';
import { Now } from '#core/serverTime';
import { getMediator } from '#core/VexaMediator';
import { openView } from '#core/view/openView';
import { clock, frames, loadOne } from '#engine';
import { useTables } from '#testing/testTables';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import '#ui/components';
import { AdMarketView } from './AdMarketView';
import { AdMarketViewMediator } from './AdMarketViewMediator';

const load = (file: string) => new Promise<unknown>((done) => loadOne(file, clock, done));

/** Three boxes: one ready, one waiting, one used up. */
async function show(language: 'cn' | 'en'): Promise<void> {
  const scene = await tourScene(0x9fd8f0, language);
  scene.addBg('game/bg/garden.jpg');
  const names = ['reward/reward', 'ad/market'] satisfies TableName[];
  const tables = names.map(async (name) => [name, await load(`confs/${name}.json`)]);
  useTables(Object.fromEntries(await Promise.all(tables)));
  await new Promise((opened) => openView(AdMarketView, { opened }));
  const now = Now() / 1000;
  getMediator<AdMarketViewMediator>(AdMarketViewMediator.NAME)!.updateAdMarketInfo([
    { ad_id: 1, next_receive_index: 1, next_receive_time: 0, cd_type: 1 },
    { ad_id: 2, next_receive_index: 0, next_receive_time: now + 1725, cd_type: 1 },
    { ad_id: 3, next_receive_index: -1, next_receive_time: 0, cd_type: 1 },
  ]);
  clock.advance(1000);
  frames.rate = 'sleep';
}

export default {
  'market/ads': () => show('cn'),
  'market/ads/en': () => show('en'),
} satisfies TourStops;
