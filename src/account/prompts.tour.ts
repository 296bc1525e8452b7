import { stopAt } from '#tools/tour/stopAt';
import type { TourStops } from '#tools/tour/stops';
import { showPage, tourScene } from '#tools/tour/tourScene';
import { ChannelAuthView } from './authorize/ChannelAuthView';
import { BotQueryView } from './botQuery/BotQueryView';

async function show(
  language: 'cn' | 'en',
  Page: typeof ChannelAuthView | typeof BotQueryView,
): Promise<void> {
  await tourScene(language);
  await showPage(Page as typeof BotQueryView);
  stopAt(1000);
}

export default {
  'account/authorize': () => show('cn', ChannelAuthView),
  'account/authorize/en': () => show('en', ChannelAuthView),
  'account/bot': () => show('cn', BotQueryView),
} satisfies TourStops;
