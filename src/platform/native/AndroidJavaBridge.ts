/*
 * Wraps named shell methods for channel, feature, notification and vibration calls, and runs the
 * callbacks before the methods that take them return.
 */
import { PlatformBridge } from './PlatformBridge';

/** The bridge to the Android shell, whose calls return synchronously. */
export class AndroidJavaBridge extends PlatformBridge {
  protected readonly className = 'game.shell.ScriptBridge';

  getLoginChannel(): string {
    return this.callNativeGetString('getChannelName');
  }

  checkFeature(callback: (has: boolean) => void, feature: string): void {
    // Only 1 counts as present, so an answer of 0 or 2 gives false.
    callback(this.callNativeGetInt('getHasFeature', feature) === 1);
  }

  userCenterHasNotification(callback: (has: boolean) => void): void {
    callback(this.callNativeGetInt('hasNotification') === 1);
  }

  vibrate(time: number): void {
    this.callNativeWithArg('shortVibrate', time);
  }
}
