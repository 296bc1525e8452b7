import { SimpleCommand } from '@puremvc/puremvc-typescript-multicore-framework';
import { GameFacade } from '#core/GameFacade';
import type { SceneEnum } from '#core/scene/SceneEnum';
import { sceneClasses } from '#core/scene/sceneClasses';
import { enterLogin } from './configuration';
import { commands, proxies, scenes } from './features';

/** Makes every feature known to the facade, and goes to the login scene. */
export class StartupCommand extends SimpleCommand {
  override execute(): void {
    for (const command of commands) command.register();
    for (const SharedData of proxies) GameFacade.getInstance().registerProxy(new SharedData());
    for (const [kind, Scene] of Object.entries(scenes)) sceneClasses.set(Number(kind) as SceneEnum, Scene);
    enterLogin();
  }
}
