/*
 * Assembles the list of features that make up the boards: the classic board, defined here with its
 * command, scene and entry, and the features imported from the folders beside it.
 */
import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { awardPages } from '#ui/reward/awardPages';
import { boardEntry } from './boardEntry';
import { crown } from './crown/feature';
import { redBag } from './events/redBag/feature';
import { JumpCoinView } from './hud/words/JumpCoinView';
import { newCrown } from './newCrown/feature';
import { lottery } from './newCrown/lottery/feature';
import { orders } from './orders/feature';
import { luckyBag } from './orders/luckyBag/feature';
import { puzzle } from './puzzle/feature';
import { GameScene } from './scene/GameScene';
import { TurntableCommand } from './TurntableCommand';

/** The classic board, and what all boards share. */
const classicBoard: Feature = {
  commands: [TurntableCommand],
  scenes: { [SceneEnum.GAME_SCENE]: GameScene },
  entries: { rotary: boardEntry },
  // Fills a slot of the shared `awardPages`, so that the reward pages can show the board's coin
  // text without importing from the board.
  registerHooks() {
    awardPages.coinText = JumpCoinView;
  },
};

export const boardFeatures: readonly Feature[] = [
  classicBoard,
  newCrown,
  lottery,
  crown,
  redBag,
  orders,
  luckyBag,
  puzzle,
];
