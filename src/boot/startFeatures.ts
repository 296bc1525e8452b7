import { accountFeature } from '#account/feature';
import { ConfProxy } from '#config/ConfProxy';
import { AppProxy } from '#core/AppProxy';
import type { Feature } from '#core/Feature';
import { SceneCommand } from '#core/scene/SceneCommand';
import { SceneEnum } from '#core/scene/SceneEnum';
import { SubModuleCommand } from '#core/scene/SubModuleCommand';
import { UIAdaptTest } from '#core/scene/UIAdaptTest';
import { GameTimeLoopCommand } from '#core/time/GameTimeLoopCommand';
import { ViewCommand } from '#core/view/ViewCommand';
import { LogCommand } from '#log/LogCommand';
import { loginFeature } from '#login/feature';
import { ConfCommand } from '#net/ConfCommand';
import { GameCommand } from '#net/GameCommand';
import { LoginCommand } from '#net/LoginCommand';
import { playerFeature } from '#player/feature';
import { SoundCommand } from '#res/sound/SoundCommand';
import { MessageCommand } from '#ui/MessageCommand';
import { AppCommand } from './AppCommand';
import { ServerClockCommand } from './ServerClockCommand';

/** The tiers below the features. */
const baseFeature: Feature = {
  commands: [
    LogCommand,
    SceneCommand,
    LoginCommand,
    GameCommand,
    SoundCommand,
    ConfCommand,
    ViewCommand,
    GameTimeLoopCommand,
    SubModuleCommand,
    AppCommand,
    ServerClockCommand,
    MessageCommand,
  ],
  proxies: [ConfProxy, AppProxy],
  scenes: { [SceneEnum.ADAPTUI]: UIAdaptTest },
};

/** What signing in needs. All that these import is part of the first script; everything else belongs in `gameFeatures`. */
export const startFeatures: readonly Feature[] = [baseFeature, playerFeature, loginFeature, accountFeature];
