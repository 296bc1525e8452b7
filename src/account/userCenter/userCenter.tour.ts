import { GameFacade } from '#core/GameFacade';
import { setPlayer } from '#core/playerChange';
import { openView } from '#core/view/openView';
import { clock, device, frames } from '#engine';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { NativeShell } from '#testing/hosts/NativeShell';
import { useTables } from '#testing/testTables';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import '#ui/components';
import { AppIOSSDK } from '#platform/native/AppIOSSDK';
import { UserCenterView } from './UserCenterView';

/** The page as an iOS player sees it, with all settings, or as it is on a desktop. */
async function show(language: 'cn' | 'en', host: 'ios' | 'desktop', info = false): Promise<void> {
  const scene = await tourScene(0x9fd8f0, language);
  scene.addBg('game/bg/garden.jpg');
  useTables({ 'annouce/content': { 3: {} } });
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
  const view = await new Promise<UserCenterView>((opened) => openView(UserCenterView, { opened }));
  clock.advance(500);
  if (host === 'ios') view.getTDIDStatusRet(false);
  device.native = false;
  if (info) view.boxRe.visible = true;
  clock.advance(500);
  frames.rate = 'sleep';
}

export default {
  'account/center': () => show('cn', 'ios'),
  'account/center/en': () => show('en', 'ios'),
  'account/center/info': () => show('en', 'ios', true),
  'account/center/desktop': () => show('cn', 'desktop'),
} satisfies TourStops;
