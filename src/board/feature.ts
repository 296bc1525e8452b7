import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { SceneEnum } from '#core/scene/SceneEnum';
import { rankViews } from '#player/records/Ranks';
import { entries } from '#scene/entries';
import { entryChecks } from '#scene/entryChecks';
import type { Feature } from '#scene/Feature';
import { board } from '#scene/sceneClasses';
import { openView } from '#scene/view/openView';
import { awardPages } from '#ui/reward/awardPages';
import { boardEntry } from './boardEntry';
import { CrownCommand } from './crown/CrownCommand';
import { CrownGameScene } from './crown/CrownGameScene';
import { CrownChallengeRank } from './crown/rank/CrownChallengeRank';
import { RANK_TYPE } from './crown/wire';
import { SuperRedbagCommand } from './events/redBag/SuperRedbagCommand';
import { JumpCoinView } from './hud/words/JumpCoinView';
import { checkFateLink } from './newCrown/fateLink/FateLinkBox';
import { LotteryCommand } from './newCrown/lottery/LotteryCommand';
import { NewCrownCommand } from './newCrown/NewCrownCommand';
import { NewCrownMgr } from './newCrown/NewCrownMgr';
import { NewCrownScene } from './newCrown/NewCrownScene';
import { LuckyBagCommand, luckyBagEntry } from './orders/luckyBag/LuckyBagCommand';
import { OrderCommand, orderEntry } from './orders/OrderCommand';
import { PuzzlePlayCommand, puzzleEntry } from './puzzle/PuzzlePlayCommand';
import { GameScene } from './scene/GameScene';
import { TurntableCommand } from './TurntableCommand';

export const boardFeature: Feature = {
  commands: [
    TurntableCommand,
    NewCrownCommand,
    LotteryCommand,
    CrownCommand,
    SuperRedbagCommand,
    OrderCommand,
    LuckyBagCommand,
    PuzzlePlayCommand,
  ],
  scenes: {
    [SceneEnum.GAME_SCENE]: GameScene,
    [SceneEnum.CROWN_CHALLENGE_SCENE]: CrownGameScene,
    [SceneEnum.NEW_CROWN_SCENE]: NewCrownScene,
  },
  registerHooks() {
    entries.rotary = boardEntry;
    board.kind = () => NewCrownMgr.getInstance().boardScene;
    entries.challenge = {
      open: () => notify('SWITCH_SCENE', { from: board.kind(), to: SceneEnum.CROWN_CHALLENGE_SCENE }),
    };
    rankViews[RANK_TYPE] = () => openView(CrownChallengeRank, { layer: UI_ZORDER_POPUP });
    awardPages.coinText = JumpCoinView;
    entryChecks.board.CHECK_FATE_LINK = checkFateLink;
    entries.order = orderEntry;
    entries.claw = luckyBagEntry;
    entries.puzzle = puzzleEntry;
  },
};
