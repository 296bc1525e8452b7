/*
 * Starts the listeners and managers that outlast a scene, then runs the startup command, which
 * installs features and opens the login. All of this happens in the private constructor, so the
 * first getInstance call boots the game and later ones just return the same object.
 */
import { GameFacade } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { pausePlayerMouiseEnable } from '#core/inputPause';
import { device } from '#engine';
import { muteConsole } from '#log/muteConsole';
import { GameConnection } from '#net/GameConnection';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import { CheckDestroyMgr } from '#res/CheckDestroyMgr';
import { checkPerformanceLevelLow } from '#res/performanceLevel';
import { StageEffectEventMgr } from '#scene/view/StageEffectEventMgr';
import { connectionReactions } from './connectionReactions';
import { fileCacheErrors } from './fileCacheErrors';
import { hostReactions } from './hostReactions';
import { StartupCommand } from './StartupCommand';
import { sceneReactions } from './sceneReactions';

/** The application controller: starts everything that lives outside the scenes, for the whole run. */
export class GameMain {
  private static instance?: GameMain;

  static getInstance(): GameMain {
    // The field is set only after the constructor returns, so code that runs inside it must not
    // call getInstance: that would start everything again.
    GameMain.instance ??= new GameMain();
    return GameMain.instance;
  }

  private constructor() {
    setLoadImageType();
    pausePlayerMouiseEnable(0);
    connectionReactions.start(GameConnection.getInstance());
    hostReactions.start();
    fileCacheErrors.start();
    sceneReactions.start();
    StageEffectEventMgr.getInstance();
    CheckDestroyMgr.getInstance();
    TelvoMgr.getInstance().postToTelvo(Telvotype.Activation);
    // Comes after the reactions, which must already be listening when the login scene opens.
    this.goToMainUI();
    // Console output is too slow on low-end devices.
    if (checkPerformanceLevelLow()) muteConsole();
  }

  private goToMainUI(): void {
    const facade = GameFacade.getInstance();
    facade.registerCommand('startup', () => new StartupCommand());
    facade.startUp();
  }
}

/** Uses compressed textures on low-end iOS devices, on the only channel that provides them. */
function setLoadImageType(): void {
  // The compression setting comes from the configuration record, so that has to be merged before
  // GameMain is created; until then the default decides.
  const compressed =
    device.ios &&
    cur_sdk() === SDK_TYPE.SDK_CORRIB &&
    gameConfig.use_tex_compress &&
    checkPerformanceLevelLow();
  device.loadImageType = compressed ? 'pvr' : 'png';
}
