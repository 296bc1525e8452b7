import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { GameFacade, notify } from '#core/GameFacade';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { AssetsManager } from '#res/AssetsManager';
import { getMediator } from '#scene/VexaMediator';
import { stopAt } from '#tools/tour/stopAt';
import type { TourStops } from '#tools/tour/stops';
import { tourScene } from '#tools/tour/tourScene';
import { FlyItemCommand } from '#ui/reward/FlyItemCommand';
import { UserInfoView } from './UserInfoView';
import { UserInfoViewMediator } from './UserInfoViewMediator';

interface Amounts {
  coin: number;
  dogFood: number;
  star: number;
  sugar?: number;
  diamonds?: number;
}

/** The bar over a scene. */
async function bar({ coin, dogFood, star, sugar = 0, diamonds }: Amounts, background = 'game/bg/garden.jpg') {
  const scene = await tourScene();
  scene.addBg(background);
  FlyItemCommand.register();
  const player = new PlayerProxy();
  GameFacade.getInstance().registerProxy(player);
  player.views.updateViewData({ market: { visible: 1 } });
  player.bag.updateCoin(coin);
  player.bag.updateDogFood(dogFood);
  player.bag.syncProp([{ type: ITEM_PROP_TYPE.SUGAR, amount: sugar }]);
  player.bag.updateDimaond(diamonds ?? 0);
  player.bag.updateStar(star);
  await new Promise((done) => AssetsManager.loadUIAssets(UserInfoView, scene, done));
  await new Promise((done) => AssetsManager.loadUIAssets('game/home/Starfly', scene, done));
  const view = new UserInfoView();
  scene.addChildToTopLeft(view);
  clock.advance(100);
  view.showCounters({ iShowStar: 1, iShowDogFood: 2, iShowCoin: 3, iShowDiamond: diamonds ? 4 : 0 });
  return getMediator<UserInfoViewMediator>(UserInfoViewMediator.NAME)!;
}

const rich = { coin: 1_234_567, dogFood: 12_400, star: 1280, sugar: 3 };

export default {
  'player/bar': async () => void (await bar(rich)),
  'player/bar/all': async () => void (await bar({ ...rich, diamonds: 860 }, 'game/bg/room.jpg')),
  'player/bar/coins': async () => {
    const mediator = await bar(rich);
    mediator.playFlyCoinAni(1);
    stopAt(800);
  },
  'player/bar/stars': async () => {
    await bar(rich);
    notify('UPDATE_STAR', { doAni: true, star: 3 });
    stopAt(820);
  },
} satisfies TourStops;
