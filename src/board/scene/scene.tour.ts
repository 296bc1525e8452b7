import { notify } from '#core/GameFacade';
import { setFromScene, setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, frames, stage } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { getMediator } from '#scene/VexaMediator';
import { dealTurns } from '#testing/dealTurns';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import { FlyItemCommand } from '#ui/reward/FlyItemCommand';
import { boardFeature } from '../feature';
import type { MainInfoMediator } from '../hud/MainInfoMediator';
import { GameUIStatus } from '../turn/enums';
import { turntableData } from '../turn/TurntableData';
import type { GameUIView } from '../wheel/GameUIView';
import { GameScene } from './GameScene';

/** Opens the scene with a wheel ready to play and the clock paused. */
async function openScene(donut = 30001): Promise<GameUIView> {
  const before = await tourScene();
  dealTurns(() => turntableData().setTurntableData(donut, 8, [], 1, [0, 0, 3, 0, 1]));
  FlyItemCommand.register();
  boardFeature.registerHooks!();
  const { bag } = PlayerProxy.getCurPlayerProxy();
  bag.updateCoin(12400);
  bag.updateDogFood(860);
  bag.updateStar(126);
  bag.updateStrength(25);
  before.destroy();
  const scene = stage.addChild(new GameScene());
  setRunningScene(scene);
  setFromScene(SceneEnum.NONE, SceneEnum.GAME_SCENE);
  scene.init();
  await until(() => scene.board?.status === GameUIStatus.IDLE);
  notify('EVENT_STRENGTH_PROGRESS_UPDATE', { progress: 0.62, remainTime: 114 });
  frames.rate = 'sleep';
  return scene.board!;
}

async function until(condition: () => boolean): Promise<void> {
  while (!condition()) await new Promise((resolve) => setTimeout(resolve, 20));
}

/** Advances the clock and draws only the final frame. */
function pass(ms: number): void {
  stage.visible = false;
  clock.advance(ms);
  stage.visible = true;
  clock.tick(0);
}

function throwKnives(board: GameUIView, count: number, pause: number): void {
  for (let i = 0; i < count; i++) {
    board.event('press', null as never);
    board.event('pressEnd', null as never);
    pass(pause);
  }
}

export default {
  'board/rest': async () => {
    throwKnives(await openScene(), 2, 250);
    pass(1400);
  },
  'board/throw': async () => throwKnives(await openScene(30002), 1, 90),
  'board/hits': async () => {
    throwKnives(await openScene(30003), 3, 200);
    notify('EVENT_UPDATE_COMBO', 12);
    pass(120);
  },
  'board/burst': async () => {
    throwKnives(await openScene(30005), 8, 250);
    notify('TURNTABLE_GET_REWARD_RET', []);
    pass(180);
  },
  'board/strength': async () => {
    await openScene();
    getMediator<MainInfoMediator>('MainInfoMediator')!.showTimeBox();
    pass(300);
  },
} satisfies TourStops;
