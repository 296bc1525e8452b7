import { SceneEnum } from '#core/scene/SceneEnum';
import { entries } from '#hud/entries/entries';
import type { Feature } from '#scene/Feature';
import { board } from '#scene/sceneClasses';
import { awardPages } from '#ui/reward/awardPages';
import { boardEntry } from './boardEntry';
import { CrownGameScene } from './crown/CrownGameScene';
import { JumpCoinView } from './hud/words/JumpCoinView';
import { LotteryCommand } from './newCrown/lottery/LotteryCommand';
import { NewCrownCommand } from './newCrown/NewCrownCommand';
import { NewCrownMgr } from './newCrown/NewCrownMgr';
import { NewCrownScene } from './newCrown/NewCrownScene';
import { GameScene } from './scene/GameScene';
import { TurntableCommand } from './TurntableCommand';

export const boardFeature: Feature = {
  commands: [TurntableCommand, NewCrownCommand, LotteryCommand],
  scenes: {
    [SceneEnum.GAME_SCENE]: GameScene,
    [SceneEnum.CROWN_CHALLENGE_SCENE]: CrownGameScene,
    [SceneEnum.NEW_CROWN_SCENE]: NewCrownScene,
  },
  registerHooks() {
    entries.rotary = boardEntry;
    board.kind = () => NewCrownMgr.getInstance().boardScene;
    awardPages.coinText = JumpCoinView;
  },
};
