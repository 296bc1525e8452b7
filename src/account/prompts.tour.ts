/*
 * Gives the tour one stop for each of the two account prompts, each shown in a scene prepared just
 * before it.
 */
import type { TourStops } from '#tools/tour/stops';
import { showPage, tourScene } from '#tools/tour/tourScene';
import { ChannelAuthView } from './authorize/ChannelAuthView';
import { BotQueryView } from './botQuery/BotQueryView';

export default {
  'account/authorize': async () => {
    await tourScene();
    await showPage(ChannelAuthView);
  },
  'account/bot': async () => {
    await tourScene();
    await showPage(BotQueryView);
  },
} satisfies TourStops;
