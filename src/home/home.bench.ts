import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { app, clock, FRAME_MS, frames, pointer, stage } from '#engine';
import { skipRasterising, skipUploads } from '#engine/app/benchStage';
import { drawing } from '#engine/display/drawing';
import { PetID } from '#player/records/homePet';
import { buildUpTo } from '#server/home/building/buildUpTo';
import { adoptPet } from '#server/home/pets/pets';
import type { Benchmarks } from '#tools/bench/Benchmarks';
import { bareMap } from '#tools/bench/bareMap';
import { compare } from '#tools/bench/compare';
import { dataHeap } from '#tools/bench/heap';
import { watchObjects } from '#tools/bench/watchObjects';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import type { HomeScene } from './scene/HomeScene';

const { GAME_SCENE, HOME_SCENE, PET_BREED_SCENE } = SceneEnum;
/** Long enough for the farthest furniture to appear. */
const FURNISHED_MS = 7000;
const CHANGES = 51;

/** A game in which every house is built and both pets are adopted. The largest house is shown on entering the home. */
async function finishedGame(): Promise<TourGame> {
  frames.rate = 'sleep';
  drawing.everyFrame = false;
  const game = await tourGame({ star: 60 }, { neighbours: false });
  buildUpTo({ server: game.server!, player: game.player });
  game.player.home.last_house = 2;
  for (const id of Object.values(PetID)) adoptPet(game.player, id, 'Mochi');
  notify('REQ_GET_PET');
  return game;
}

/** Changes the scene, and waits until the next one is usable. */
async function enter(game: TourGame, to: SceneEnum): Promise<void> {
  let isEntered = false;
  stage.once('SCENE_ENTERED', game, () => {
    isEntered = true;
  });
  if (to === HOME_SCENE) notify('REQ_GET_HOME_INFO', { playerId: game.userId });
  else notify('SWITCH_SCENE', { from: getRunningScene()!.sceneType, to });
  await game.until(() => isEntered);
  frames.rate = 'sleep';
}

/** Goes round home, yard and board. Each is drawn now and then, since the renderer can leak too. */
async function changeScenes(game: TourGame): Promise<void> {
  for (let count = 0; count < CHANGES; count++) {
    await enter(game, [HOME_SCENE, PET_BREED_SCENE, GAME_SCENE][count % 3]!);
    for (const ms of [100, 1400]) {
      await game.advance(ms);
      app.renderer!.render(stage.display);
    }
  }
  // The server runs in this page, and keeps its journal in memory.
  game.server!.state.writeSnapshot();
}

/** How much a figure grows in a round of scene changes: the average of some rounds, after as many to warm up. */
async function growthOf(
  figure: () => Promise<number> | number,
  game: TourGame,
  rounds: number,
): Promise<number> {
  skipRasterising();
  skipUploads();
  const afterRounds = async () => {
    for (let round = 0; round < rounds; round++) await changeScenes(game);
    return figure();
  };
  const before = await afterRounds();
  return ((await afterRounds()) - before) / rounds;
}

export default {
  'frame while dragging a furnished house': {
    aim: 1.15,
    async run() {
      const game = await finishedGame();
      await enter(game, HOME_SCENE);
      await game.advance(FURNISHED_MS);
      // Time that passes must not wake the connection, whose server would run in this page.
      game.connection.disconnect('stop');
      skipRasterising();
      drawing.everyFrame = true;
      // Texts get their textures when they are first drawn.
      clock.tick(FRAME_MS);

      const { tiledmap } = (getRunningScene() as HomeScene).homeMap!;
      const bare = bareMap(stage.display, tiledmap.display);
      const finger = { id: 1, button: 0, x: 360, y: 640 };
      const sway = () => 200 * Math.sin(clock.now / 300);
      pointer.push({ kind: 'down', ...finger });
      const drag = () => {
        pointer.push({ kind: 'move', ...finger, x: finger.x + sway() });
        clock.tick(FRAME_MS);
      };
      // The game's frame runs much more code, which takes longer to be compiled than one comparison lasts.
      for (let round = 0; round < 3; round++) await compare(drag, bare);
      return compare(drag, bare);
    },
  },

  // 2 kB per change is the size of a node or two, and leaves room for the compiler's noise.
  'heap growth in 51 changes between home, yard and board': {
    aim: 100,
    unit: 'kB',
    run: async () => (await growthOf(dataHeap, await finishedGame(), 2)) / 1000,
  },

  // Each scene is visited 17 times, so one object leaked per visit would count 17.
  'objects left by 51 changes between home, yard and board': {
    aim: 5,
    async run() {
      const game = await finishedGame();
      return growthOf(watchObjects(), game, 1);
    },
  },
} satisfies Benchmarks;
