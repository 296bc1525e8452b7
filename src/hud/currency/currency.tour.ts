/*
 * Offers four stops that show the currency bar of one rich player: as the scene lays it out, with
 * all its counters, and some time into a flight of coins or of stars.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getMediator } from '#scene/VexaMediator';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { UserInfoViewMediator } from './UserInfoViewMediator';

const richPlayer = () =>
  tourGame({
    coin: 1_234_567,
    dogfood_cnt: 12_400,
    diamond_cnt: 860,
    star: 1280,
    bag: { [ITEM_PROP_TYPE.SUGAR]: 3 },
  });
const bar = () => getMediator<UserInfoViewMediator>(UserInfoViewMediator.NAME)!;

export default {
  'hud/bar': richPlayer,
  'hud/bar/all': async () => {
    await richPlayer();
    // The fallback row hides the diamonds, so the positions are given by hand.
    bar().userInfoView.showCounters({ iShowStar: 1, iShowDogFood: 2, iShowCoin: 3, iShowDiamond: 4 });
  },
  'hud/bar/coins': async () => {
    const game = await richPlayer();
    bar().playFlyCoinAni(1);
    // A fixed time after the start, so the picture is the same on each visit.
    await game.advance(800);
  },
  'hud/bar/stars': async () => {
    const game = await richPlayer();
    notify('UPDATE_STAR', { doAni: true, star: 3 });
    await game.advance(820);
  },
} satisfies TourStops;
