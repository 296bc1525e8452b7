/*
 * Prepares the user centre page for three stops of the tour: on an iOS shell, the same with
 * `boxRe` shown, and on a desktop.
 */
import { setPlayer } from '#core/playerChange';
import { device } from '#engine';
import { AppIOSSDK } from '#platform/native/AppIOSSDK';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { NativeShell } from '#testing/hosts/NativeShell';
import type { TourStops } from '#tools/tour/stops';
import { advance } from '#tools/tour/time';
import { showPage, tourScene } from '#tools/tour/tourScene';
import { UserCenterView } from './UserCenterView';

/** The page as an iOS player sees it, with all settings, or as it is on a desktop. */
async function show(host: 'ios' | 'desktop', info = false): Promise<void> {
  await tourScene();
  setPlayer('10086');
  PlayerProxy.getCurPlayerProxy().nickname = 'Captain Biscuit';
  if (host === 'ios') {
    // The shell and the platform have to be in place before `showPage`, so that the page opens on
    // them.
    const shell = new NativeShell('ios');
    shell.responses.getHasFeature = shell.responses.hasNotification = () => true;
    shell.enter();
    setSdkPlatform(new AppIOSSDK());
  }
  const view = await showPage(UserCenterView);
  // Gives the page a TDID status directly, so the stop needs no notification from the shell.
  if (host === 'ios') view.getTDIDStatusRet(false);
  device.native = false;
  if (info) view.boxRe.visible = true;
  await advance(500);
}

export default {
  'account/center': () => show('ios'),
  'account/center/info': () => show('ios', true),
  'account/center/desktop': () => show('desktop'),
} satisfies TourStops;
