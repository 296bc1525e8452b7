/*
 * Opens a playable board without a server and throws knives at it for three stops of the tour. The
 * donut's number goes from openBoard into a static field of Dealer, which puts it into the turn
 * data when QUERY_INFO arrives, so it has to be set before the view is created. Once the board is
 * idle, throwKnives moves the game on by advancing the clock by hand.
 */
import board from '#content/tables/board';
import rewards from '#content/tables/rewards';
import { FeatureCommand } from '#core/FeatureCommand';
import { GameFacade } from '#core/GameFacade';
import { clock, frames } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { AssetsManager } from '#res/AssetsManager';
import { RegisterGameBitmapFont } from '#res/bitmapFonts';
import { useTables } from '#testing/testTables';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import { TurntableCommand } from '../TurntableCommand';
import { GameUIStatus } from '../turn/enums';
import { turntableData } from '../turn/TurntableData';
import { GameUIView } from './GameUIView';

const KNIVES = 8;

/** Deals wheels in the server's place. */
class Dealer extends FeatureCommand {
  static override readonly commands = ['QUERY_INFO', 'COMMIT_INFO'] as const;
  static donut = 30001;

  _do_query_info(): void {
    turntableData().setTurntableData(Dealer.donut, KNIVES, [], 1, [0, 0, 3, 0, 1]);
  }
  _do_commit_info(): void {}
}

/** A board that is ready to be played; the clock stands still. */
export async function openBoard(donut = 30001): Promise<GameUIView> {
  const scene = await tourScene();
  useTables({ ...board, ...rewards });
  GameFacade.getInstance().registerProxy(new PlayerProxy());
  PlayerProxy.getCurPlayerProxy().bag.updateStrength(30);
  TurntableCommand.register();
  // Registered after TurntableCommand, because the later of two commands bound to the same
  // notification has it.
  Dealer.register();
  Dealer.donut = donut;
  await new Promise<void>((done) => RegisterGameBitmapFont('Font_gold_big', done));
  await new Promise((done) => AssetsManager.loadBundleGroupAssets('MAIN_BASE', scene, done));
  const view = new GameUIView();
  scene.addChildToCenter(view);
  await until(() => view.status === GameUIStatus.IDLE);
  frames.rate = 'sleep';
  return view;
}

async function until(condition: () => boolean): Promise<void> {
  while (!condition()) await new Promise((resolve) => setTimeout(resolve, 20));
}

export function throwKnives(view: GameUIView, count: number, pause = 250): void {
  for (let i = 0; i < count; i++) {
    view.event('press', null as never);
    clock.advance(40);
    view.event('pressEnd', null as never);
    // The press counts towards the pause: by default a throw takes 40 + 210 = 250, and with a
    // pause of 160 it takes 40 + 120. A pause below 40 would make this step negative.
    clock.advance(pause - 40);
  }
}

export default {
  'board/rest': async () => {
    const view = await openBoard();
    throwKnives(view, 2);
    clock.advance(900);
  },
  'board/hit': async () => {
    throwKnives(await openBoard(30003), 4, 160);
  },
  'board/burst': async () => {
    throwKnives(await openBoard(30005), KNIVES);
    clock.advance(100);
  },
} satisfies TourStops;
