/*
 * Sets up a tour stop that shows the list of star bonuses over a park background, for a player
 * with 42 stars.
 */
import buffs from '#content/tables/buffs';
import { GameFacade } from '#core/GameFacade';
import { openView } from '#core/view/openView';
import { PlayerProxy } from '#player/PlayerProxy';
import { useTables } from '#testing/testTables';
import { stopAt } from '#tools/tour/stopAt';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import '#ui/components';
import { StarBuffView } from './StarBuffView';

async function show(language: 'cn' | 'en'): Promise<void> {
  const scene = await tourScene(0x9fd8f0, language);
  scene.addBg('game/bg/park.jpg');
  useTables(buffs);
  const player = new PlayerProxy();
  GameFacade.getInstance().registerProxy(player);
  player.bag.updateStar(42);
  // The tables and the player must be in place by now: the view reads the bonuses in `init`, and
  // its rows look up the current player.
  await new Promise<StarBuffView>((opened) => openView(StarBuffView, { opened }));
  stopAt(500);
}

export default { 'player/starBonus': () => show('en') } satisfies TourStops;
