import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { awardPages } from '#ui/reward/awardPages';
import { CrownGameScene } from './crown/CrownGameScene';
import { JumpCoinView } from './hud/words/JumpCoinView';
import { NewCrownScene } from './newCrown/NewCrownScene';
import { GameScene } from './scene/GameScene';
import { TurntableCommand } from './TurntableCommand';

export const boardFeature: Feature = {
  commands: [TurntableCommand],
  scenes: {
    [SceneEnum.GAME_SCENE]: GameScene,
    [SceneEnum.CROWN_CHALLENGE_SCENE]: CrownGameScene,
    [SceneEnum.NEW_CROWN_SCENE]: NewCrownScene,
  },
  registerHooks() {
    awardPages.coinText = JumpCoinView;
  },
};
