import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { buildUpTo } from '#server/home/building/buildUpTo';
import { damageFurniture } from '#server/home/building/damage';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { HomeChooseView } from './areaChoice/HomeChooseView';
import { sendRequestDoTask } from './building/steps';
import { homeData } from './data/homeData';
import { HomeScene } from './scene/HomeScene';

async function enter(game: TourGame, playerId = game.userId): Promise<void> {
  const before = getRunningScene();
  notify('REQ_GET_HOME_INFO', { playerId });
  await game.until(() => {
    const scene = getRunningScene();
    return scene !== before && scene instanceof HomeScene && scene.sceneLoadingFinished;
  });
  await game.advance(4000);
}

async function homeAt(nextStep?: number): Promise<TourGame> {
  const game = await tourGame({ coin: 500_000, star: 60 });
  buildUpTo({ server: game.server!, player: game.player }, nextStep);
  await enter(game);
  return game;
}

export default {
  /** The first room, with its open steps marked. */
  'home/map/new': async () => {
    const game = await homeAt(1010101);
    notify('SHOW_GREEN_POINT', [...homeData().shownTask!.subTask.values()]);
    await game.advance(600);
  },

  'home/map/sweeping': async () => {
    const game = await homeAt(1020101);
    sendRequestDoTask(1020101);
    await game.advance(900);
  },

  /** Furniture has just landed, beside a piece that a neighbour has damaged. */
  'home/map/building': async () => {
    const game = await homeAt(1020401);
    const { server, player } = game;
    for (let i = 0; i < 4; i++) damageFurniture(server!, player, server!.state.player('neighbour9')!);
    sendRequestDoTask(1020401);
    await game.advance(1000);
  },

  'home/map/visit': async () => {
    await enter(await homeAt(1010101), 'neighbour40');
  },

  'home/map/mansion': async () => {
    await homeAt();
  },

  'home/areaChoice': async () => {
    const game = await homeAt(1020501);
    notify('QUERY_AREA_LOGIC', [103, 104]);
    await game.opened(HomeChooseView);
  },
} satisfies TourStops;
