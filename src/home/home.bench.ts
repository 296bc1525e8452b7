import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, FRAME_MS, frames, pointer, stage } from '#engine';
import { skipRasterising } from '#engine/app/benchStage';
import { drawing } from '#engine/display/drawing';
import { buildUpTo } from '#server/home/building/buildUpTo';
import type { Benchmarks } from '#tools/bench/Benchmarks';
import { bareMap } from '#tools/bench/bareMap';
import { compare } from '#tools/bench/compare';
import { heap } from '#tools/bench/heap';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import type { HomeScene } from './scene/HomeScene';

const { GAME_SCENE, PET_BREED_SCENE } = SceneEnum;
/** Long enough for the farthest furniture to appear. */
const FURNISHED_MS = 7000;

/** A game in which every house is built, and the largest one is shown on entering the home. */
async function finishedGame(): Promise<TourGame> {
  frames.rate = 'sleep';
  drawing.everyFrame = false;
  const game = await tourGame({ star: 60 }, { neighbours: false });
  buildUpTo({ server: game.server!, player: game.player });
  game.player.home.last_house = 2;
  return game;
}

/** Changes the scene, and waits until the next one is usable. */
async function enter(game: TourGame, to: SceneEnum): Promise<void> {
  let isEntered = false;
  stage.once('SCENE_ENTERED', game, () => {
    isEntered = true;
  });
  if (to === SceneEnum.HOME_SCENE) notify('REQ_GET_HOME_INFO', { playerId: game.userId });
  else notify('SWITCH_SCENE', { from: getRunningScene()!.sceneType, to });
  await game.until(() => isEntered);
  frames.rate = 'sleep';
}

async function changeScenes(game: TourGame, times: number): Promise<void> {
  for (let count = 0; count < times; count++) {
    await enter(game, [SceneEnum.HOME_SCENE, PET_BREED_SCENE, GAME_SCENE][count % 3]!);
    await game.advance(1500);
  }
}

export default {
  'frame while dragging a furnished house': {
    aim: 1.15,
    async run() {
      const game = await finishedGame();
      await enter(game, SceneEnum.HOME_SCENE);
      await game.advance(FURNISHED_MS);
      // Only the map is compared, and time that passes must not wake the connection.
      game.connection.disconnect('stop');
      const scene = getRunningScene() as HomeScene;
      for (const view of [...scene.children]) if (view !== scene.homeMap) view.destroy();
      skipRasterising();
      drawing.everyFrame = true;

      const bare = bareMap(scene.homeMap!.tiledmap.display);
      const finger = { id: 1, button: 0, x: 360, y: 640 };
      const sway = () => 200 * Math.sin(clock.now / 300);
      pointer.push({ kind: 'down', ...finger });
      const drag = () => {
        pointer.push({ kind: 'move', ...finger, x: finger.x + sway() });
        clock.tick(FRAME_MS);
      };
      return compare(drag, bare);
    },
  },

  'heap after 51 changes between home, yard and board': {
    aim: 200,
    unit: 'kB',
    async run() {
      const game = await finishedGame();
      await changeScenes(game, 51);
      // Compilation grows the heap at first, and the journal of the server in this page a little in every round.
      const rounds: number[] = [];
      for (let round = 0; round < 7; round++) {
        const before = heap();
        await changeScenes(game, 51);
        rounds.push((heap() - before) / 1000);
      }
      return Math.min(...rounds);
    },
  },
} satisfies Benchmarks;
