import { notify } from '#core/GameFacade';
import { device } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { shellBridge } from '../sdkPlatform';
import { attempt } from './attempt';

/** The shell's native splash view, which covers the game until the first scene is ready. */
export class AppLoaderView {
  private static visible = true;

  static hide(): void {
    if (!AppLoaderView.visible) return;
    AppLoaderView.visible = false;
    AppLoaderView.callJavaMethod('this', 'hide', []);
  }

  /** Calls a method of the splash view or of one of its components. */
  static callJavaMethod(component: string, method: string, args: readonly unknown[]): void {
    const bridge = shellBridge();
    const argsData = JSON.stringify({ args });
    if (device.ios) bridge?.callNative('updateSplash:', JSON.stringify({ component, method, argsData }));
    else bridge?.callNative('updateSplash', component, method, argsData);
  }

  /** Called by the shell with a message from one of its extensions. */
  static onExtendFuncCall(text: string): void {
    const methodId = attempt(() => (JSON.parse(text) as { methodId?: string } | null)?.methodId, undefined);
    GameLogger.Log(`message from the shell: ${methodId}`);
    if (methodId === 'callbackLeaveSdk') notify('SHOW_AGE_TIPS');
  }
}
