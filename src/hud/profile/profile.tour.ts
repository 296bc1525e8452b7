import { getCurConfProxy } from '#config/getGeneralConfig';
import { GameFacade } from '#core/GameFacade';
import { clock } from '#engine';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { TestChannel } from '#testing/testChannel';
import { stopAt } from '#tools/tour/stopAt';
import type { TourStops } from '#tools/tour/stops';
import { showPage, tourScene } from '#tools/tour/tourScene';
import { HeadCommand } from '../heads/HeadCommand';
import { EditInfoView } from './EditInfoView';

/** Guests can't edit their identity, only titles and bubbles. */
async function profile(language: 'cn' | 'en', guest = false): Promise<EditInfoView> {
  await tourScene(language);
  if (guest) getCurConfProxy()!.setGeneralConfig('module_switch/switch_info_simple', {}, false);
  setSdkPlatform(new TestChannel());
  HeadCommand.register();
  const player = new PlayerProxy();
  GameFacade.getInstance().registerProxy(player);
  Object.assign(player, {
    nickname: language === 'cn' ? '小饼干船长' : 'Captain Biscuit',
    userIcon: 'game/heads/icon_7.png',
    gender: 2,
    title: '71002',
    bubble: '72003',
    is_anonymous: guest,
  });
  player.updateAvatar('70003', 0, Date.now());
  const view = await showPage(EditInfoView);
  clock.advance(600);
  return view;
}

const rest = async () => {
  await new Promise((done) => setTimeout(done, 200));
  stopAt(300);
};

export default {
  'player/profile': async () => {
    await profile('cn');
    await rest();
  },
  'player/profile/titles': async () => {
    const view = await profile('en', true);
    view.updateTitleList(['71001', '71002', '71003', '71004', '71005']);
    await rest();
  },
  'player/profile/bubbles': async () => {
    const view = await profile('en');
    view.tabBubble.event('click', null as never);
    view.updateBubbleList(['72001', '72002', '72003', '72004', '72005']);
    await rest();
  },
} satisfies TourStops;
