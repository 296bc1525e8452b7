import { openView } from '#core/view/openView';
import { clock, frames } from '#engine';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import '#ui/components';
import { ChannelAuthView } from './authorize/ChannelAuthView';
import { BotQueryView } from './botQuery/BotQueryView';

async function show(
  language: 'cn' | 'en',
  Page: typeof ChannelAuthView | typeof BotQueryView,
): Promise<void> {
  const scene = await tourScene(0x9fd8f0, language);
  scene.addBg('game/bg/garden.jpg');
  await new Promise<unknown>((opened) => openView(Page as typeof BotQueryView, { opened }));
  clock.advance(1000);
  frames.rate = 'sleep';
}

export default {
  'account/authorize': () => show('cn', ChannelAuthView),
  'account/authorize/en': () => show('en', ChannelAuthView),
  'account/bot': () => show('cn', BotQueryView),
} satisfies TourStops;
