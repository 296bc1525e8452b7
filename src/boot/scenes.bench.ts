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

/** Enters one scene after another, each behind its page. */
async function switchScenes(times: number): Promise<void> {
  for (let count = 0; count < times; count++) {
    const from = getRunningScene()!.sceneType;
    notify('SWITCH_SCENE', { from, to: from === GAME_SCENE ? PET_BREED_SCENE : GAME_SCENE });
    clock.advance(50);
    if (count % 20 === 0) await pause(50);
  }
  // What was being fetched for the last scenes comes to its end.
  await pause(1000);
}

export default {
  'heap after 200 scenes': {
    aim: 50,
    unit: 'kB',
    async run() {
      await start();
      // Nobody has signed in: each question to the server would wait for the line.
      GameConnection.getInstance().sendRequest = () => {};
      // A host that has to fetch its files shows the page at every entry.
      device.pc = false;
      const layouts = await new Promise((resolve) => loadOne('uiLayout.json', {}, resolve));
      useLayouts(layouts as Record<string, Layout>);
      await pause(1500);
      while (GameCode.source) await pause(100);
      await switchScenes(200);
      // Compiled code comes to an end, a leak never does: it shows in each of the rounds.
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
