import { GameFacade } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import { stopAt } from '#tools/tour/stopAt';
import type { TourStops } from '#tools/tour/stops';
import { showPage, tourScene } from '#tools/tour/tourScene';
import { StarBuffView } from './StarBuffView';

async function show(language: 'cn' | 'en'): Promise<void> {
  await tourScene(language);
  const player = new PlayerProxy();
  GameFacade.getInstance().registerProxy(player);
  player.bag.updateStar(42);
  await showPage(StarBuffView);
  stopAt(500);
}

export default { 'player/starBonus': () => show('en') } satisfies TourStops;
