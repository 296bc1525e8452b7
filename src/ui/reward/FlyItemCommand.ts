import { getItemIcon } from '#config/items';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import type { Handler, Node, Point } from '#engine';
import { ResManager } from '#res/ResManager';
import { openView } from '#scene/view/openView';
import type { FlyBody, Way } from '../fly/burst';
import { GoldCoinAniSprite } from '../fly/GoldCoinAniSprite';
import { ItemAniSprite, type ItemFlyBody } from '../fly/ItemAniSprite';
import { wayBetween } from '../fly/pointIn';
import { type AwardItem, isDog } from './AwardItem';
import { awardQueue } from './AwardQueue';
import { awardPages, type GetCoinAnimType } from './awardPages';
import { CommonGetAwardView } from './CommonGetAwardView';
import { type AdAward, showAdAward } from './showAdAward';
import { showDog } from './showDog';
import { type CommonAward, showGifts } from './showGifts';
import { showMarble } from './showMarble';

declare module '#core/Notifications' {
  interface Notifications {
    /** Coins fly to their counter. */
    FLY_COIN: FlyBody & { withSound?: boolean };
    /** Images fly to a counter. Takes a game resource path, or the resolved skin of a visible image. */
    FLY_IMG: ItemFlyBody & ({ resUrl: string } | { realResUrl: string });
    /** Item images fly from the centre of one node to another. */
    FLY_ITEM: Omit<ItemFlyBody, keyof Way> & { src: Node; dest: Node; itemType: number };
    /** Shows a gain as rising text over the scene, at the x of a stage point if one is given. */
    FLY_GET_COIN: { showType: GetCoinAnimType; valueStr: string; pos?: Point };
    /** Shows received rewards. Awards are queued, and `callback` always runs exactly once. */
    COMMON_GET_AWARD: CommonAward & { callback?: Handler };
    /** Shows a reward that can be doubled by watching an ad. */
    AD_GET_AWARD: AdAward;
    GET_MULT_AWARD: { data: AwardItem[]; callback?: Handler; with_bg?: boolean };
    GET_MARBLE: { marble_id: number; callback?: Handler };
    /** Lists a season's rewards by rank, from a table. */
    SEASON_AWARD: { confName: string; title?: string };
  }
}

const names = [
  'FLY_COIN',
  'FLY_IMG',
  'FLY_ITEM',
  'FLY_GET_COIN',
  'COMMON_GET_AWARD',
  'AD_GET_AWARD',
  'GET_MULT_AWARD',
  'GET_MARBLE',
  'SEASON_AWARD',
] as const;

/** The delay between the previous award and a marble. */
const MARBLE_PAUSE = 1000;

/** Shows rewards and fly animations for all features. */
export class FlyItemCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_fly_coin(body: Notifications['FLY_COIN']): void {
    body.parent.addChild(new GoldCoinAniSprite(body)).playCoins(body.withSound);
  }

  _do_fly_img(body: Notifications['FLY_IMG']): void {
    const skin = 'realResUrl' in body ? body.realResUrl : ResManager.getResDir(body.resUrl);
    body.parent.addChild(new ItemAniSprite(body, skin));
  }

  _do_fly_item({ src, dest, itemType, ...body }: Notifications['FLY_ITEM']): void {
    const skin = ResManager.getResDir(getItemIcon(itemType));
    body.parent.addChild(new ItemAniSprite({ ...body, ...wayBetween(body.parent, src, dest) }, skin));
  }

  _do_fly_get_coin({ showType, valueStr, pos }: Notifications['FLY_GET_COIN']): void {
    if (!awardPages.coinText) return;
    openView(awardPages.coinText, {
      layer: UI_ZORDER_POPUP + 10,
      modal: false,
      hidden: true,
      opened: (view) => {
        if (pos) view.setAniPos(pos);
        view.playJumpAni(showType, valueStr);
      },
    });
  }

  _do_common_get_award({ callback, ...award }: Notifications['COMMON_GET_AWARD']): void {
    const [first, ...others] = award.data;
    if (!first) return callback?.run();
    awardQueue().add({
      Page: CommonGetAwardView,
      present: (view, done) => {
        if (isDog(first) && others.length === 0) showDog(view, first, done, award.desc);
        else showGifts(view, award, done);
      },
      callback,
    });
  }

  _do_ad_get_award(award: AdAward): void {
    awardQueue().add({
      Page: CommonGetAwardView,
      present: (view, done) => showAdAward(view, award, done),
      callback: award.single_callback,
    });
  }

  _do_get_mult_award({ data, callback, with_bg = false }: Notifications['GET_MULT_AWARD']): void {
    if (!awardPages.giftList) return callback?.run();
    awardQueue().add({
      Page: awardPages.giftList,
      present: (view, done) => {
        view.setRewards(data, with_bg);
        view.setEndCallBack(done);
        view.openView();
      },
      callback,
    });
  }

  _do_get_marble({ marble_id, callback }: Notifications['GET_MARBLE']): void {
    awardQueue().add({
      Page: CommonGetAwardView,
      present: (view, done) => showMarble(view, marble_id, done),
      callback,
      pause: MARBLE_PAUSE,
    });
  }

  _do_season_award({ confName, title = '' }: Notifications['SEASON_AWARD']): void {
    if (!awardPages.seasonTable) return;
    openView(awardPages.seasonTable, {
      layer: UI_ZORDER_POPUP + 1,
      hidden: true,
      opened: (view) => {
        view.updateView(confName, title);
        view.openView();
      },
    });
  }
}
