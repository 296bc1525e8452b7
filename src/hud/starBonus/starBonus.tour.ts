import type { GameSceneMediator } from '#board/scene/GameSceneMediator';
import { getMediator } from '#scene/VexaMediator';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { StarBuffView } from './StarBuffView';

export default {
  'hud/starBonus': async () => {
    const game = await tourGame({ star: 42 });
    getMediator<GameSceneMediator>('GameSceneMediator')!.showStarBuffView();
    await game.opened(StarBuffView);
  },
} satisfies TourStops;
