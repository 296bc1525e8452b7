import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, device, type Layout, loadOne, useLayouts } from '#engine';
import { GameCode } from '#login/flow/GameCode';
import { GameConnection } from '#net/GameConnection';
import type { Benchmarks } from '#tools/bench/Benchmarks';
import { heap } from '#tools/bench/heap';
import { start } from './start';

const { GAME_SCENE, PET_BREED_SCENE } = SceneEnum;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Switches between two scenes, each with its loading page. */
async function switchScenes(times: number): Promise<void> {
  for (let count = 0; count < times; count++) {
    const from = getRunningScene()!.sceneType;
    notify('SWITCH_SCENE', { from, to: from === GAME_SCENE ? PET_BREED_SCENE : GAME_SCENE });
    clock.advance(50);
    if (count % 20 === 0) await pause(50);
  }
  // Lets the last scenes' downloads finish.
  await pause(1000);
}

export default {
  'heap after 200 scenes': {
    aim: 50,
    unit: 'kB',
    async run() {
      await start();
      // Nobody has signed in: every request would be queued until there is a connection.
      GameConnection.getInstance().sendRequest = () => {};
      // Hosts that download their files show the loading page at every entry.
      device.pc = false;
      const layouts = await new Promise((resolve) => loadOne('uiLayout.json', {}, resolve));
      useLayouts(layouts as Record<string, Layout>);
      await pause(1500);
      while (GameCode.source) await pause(100);
      await switchScenes(200);
      // Compilation also grows the heap, but only at first; a leak shows in every round.
      const rounds: number[] = [];
      for (let round = 0; round < 6; round++) {
        const before = heap();
        await switchScenes(200);
        rounds.push((heap() - before) / 1000);
      }
      return Math.min(...rounds);
    },
  },
} satisfies Benchmarks;
