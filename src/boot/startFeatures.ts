/*
 * Gathers the commands, proxies, scene and hook of the lowest tier into one feature, and puts it
 * in front of the net, player, login and account features. The lists hold the classes themselves,
 * so nothing is constructed here. The login and account modules each export a list, which is
 * spread into the flat result. The only behaviour of its own is a hook that ties the preloading of
 * page sounds to the first entered scene.
 */
import { accountFeatures } from '#account/feature';
import { ConfProxy } from '#config/ConfProxy';
import { AppProxy } from '#core/AppProxy';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, stage } from '#engine';
import { loginFeatures } from '#login/feature';
import { netFeature } from '#net/feature';
import { LogCommand } from '#platform/reports/LogCommand';
import { playerFeature } from '#player/feature';
import { GameTimeLoopCommand } from '#player/time/GameTimeLoopCommand';
import { preloadPageEffects } from '#res/sound/effects';
import { SoundCommand } from '#res/sound/SoundCommand';
import type { Feature } from '#scene/Feature';
import { SceneCommand } from '#scene/SceneCommand';
import { SubModuleCommand } from '#scene/SubModuleCommand';
import { UIAdaptTest } from '#scene/UIAdaptTest';
import { ViewCommand } from '#scene/view/ViewCommand';
import { MessageCommand } from '#ui/MessageCommand';
import { AppCommand } from './AppCommand';
import { ServerClockCommand } from './ServerClockCommand';

/** The tiers below the features. */
const baseFeature: Feature = {
  commands: [
    LogCommand,
    SceneCommand,
    SoundCommand,
    ViewCommand,
    GameTimeLoopCommand,
    SubModuleCommand,
    AppCommand,
    ServerClockCommand,
    MessageCommand,
  ],
  proxies: [ConfProxy, AppProxy],
  scenes: { [SceneEnum.ADAPTUI]: UIAdaptTest },
  registerHooks() {
    // `once` drops the listener after the first scene, so later scene changes don't preload again.
    // `callLater` moves the work out of the event's own dispatch.
    stage.once('SCENE_ENTERED', baseFeature, () => clock.callLater(baseFeature, preloadPageEffects));
  },
};

/** What signing in needs. All that these import is part of the first script; everything else belongs in `gameFeatures`. */
export const startFeatures: readonly Feature[] = [
  baseFeature,
  netFeature,
  playerFeature,
  ...loginFeatures,
  ...accountFeatures,
];
