import { GameFacade } from '#core/GameFacade';
import { setPlayer } from '#core/playerChange';
import { clock, device } from '#engine';
import { AppIOSSDK } from '#platform/native/AppIOSSDK';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { NativeShell } from '#testing/hosts/NativeShell';
import { stopAt } from '#tools/tour/stopAt';
import type { TourStops } from '#tools/tour/stops';
import { showPage, tourScene } from '#tools/tour/tourScene';
import { UserCenterView } from './UserCenterView';

/** The page as an iOS player sees it, with all settings, or as it is on a desktop. */
async function show(language: 'cn' | 'en', host: 'ios' | 'desktop', info = false): Promise<void> {
  await tourScene(language);
  setPlayer('10086');
  const player = new PlayerProxy();
  Object.assign(player, { nickname: 'Captain Biscuit' });
  GameFacade.getInstance().registerProxy(player);
  if (host === 'ios') {
    const shell = new NativeShell('ios');
    shell.answers.getHasFeature = shell.answers.hasNotification = () => true;
    shell.enter();
    setSdkPlatform(new AppIOSSDK());
  }
  const view = await showPage(UserCenterView);
  clock.advance(500);
  if (host === 'ios') view.getTDIDStatusRet(false);
  device.native = false;
  if (info) view.boxRe.visible = true;
  stopAt(500);
}

export default {
  'account/center': () => show('cn', 'ios'),
  'account/center/en': () => show('en', 'ios'),
  'account/center/info': () => show('en', 'ios', true),
  'account/center/desktop': () => show('cn', 'desktop'),
} satisfies TourStops;
