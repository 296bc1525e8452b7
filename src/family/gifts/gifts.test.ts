/*
 * Plays the gift pages through real taps, with Ann as the second member, who acts by requests of
 * her own. Before each test she founds a family and the player joins it, so a gift bought by
 * either reaches both. Time moves only when a test advances it, which is why taps and requests are
 * followed by `game.advance` before their results are checked.
 */
import { beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { DAY } from '#server/time/days';
import { recordNotifications } from '#testing/notifications';
import type { TestPlayer } from '#testing/TestPlayer';
import { type TestGame, testGame } from '#testing/testGame';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { FamilyPost } from '../enums';
import { FamilyMgr } from '../model/FamilyMgr';
import { UnionGiftOpenView } from './UnionGiftOpenView';
import { UnionGiftRewardView } from './UnionGiftRewardView';
import { UnionGiftShopView } from './UnionGiftShopView';
import { UnionShareGiftView } from './UnionShareGiftView';

let game: TestGame;
let ann: TestPlayer;

const CHARTER = {
  name: 'Kennel',
  announcement: '',
  join_condition: { star: 0, filter: 0 },
  contact_statement: '',
};

beforeEach(async () => {
  // 70 diamonds pay for three gifts at 20 each and leave 10. Coins start at 0, so that later sums
  // come from gifts alone.
  game = await testGame({ star: 60, diamond_cnt: 70, coin: 0 });
  ann = game.as('ann', { star: 60, coin: 1_000_000, diamond_cnt: 1000 });
  ann.request('family/create_family', CHARTER);
  game.ask('family/join_family', { family_id: ann.player.family_id });
});

function openGifts(): UnionShareGiftView {
  FamilyMgr.getInstance().openFamilyPanel();
  game.advance(600);
  notify('SHOW_UNION_SHARE_GIFT');
  game.advance(600);
  return findView(UnionShareGiftView)!;
}

/**
 * The award page has to be open after the first wait, or the lookup gives null and the tap throws.
 */
const closeAward = () => {
  game.advance(3000);
  tap(findView(CommonGetAwardView)!.btnShowoff);
  game.advance(4000);
};

test('gifts are bought once for everybody, within one price and the diamonds at hand', () => {
  const view = openGifts();
  expect(view.boxNothing.visible).toBe(true);
  const shop = () => {
    tap(view.btnAccept);
    game.advance(600);
    return findView(UnionGiftShopView)!;
  };
  const plus = (page: UnionGiftShopView) => tap(page.boxFilter.getChildByName('btnRight'));
  let page = shop();
  // The count starts at 1, so four taps would make 5. It stops at 3, for 3 × 20 = 60 diamonds.
  for (let i = 0; i < 4; i++) plus(page);
  // The fourth would cost more.
  expect(page.btnBuyGEMS.getChildByName('labPrice').text).toBe('60');
  tap(page.btnBuyGEMS);
  // The second tap comes before time has moved on and must change nothing: 70 − 60 leaves 10
  // diamonds, and each member has three gifts.
  tap(page.btnBuyGEMS);
  closeAward();
  // A function, so that each check reads the state anew. A `shop` of null means that the page has
  // closed.
  const facts = () => ({
    diamonds: game.player.diamond_cnt,
    own: view.giftList.array.length,
    ann: ann.player.family_gifts.length,
    shop: findView(UnionGiftShopView),
  });
  expect(facts()).toEqual({ diamonds: 10, own: 3, ann: 3, shop: null });

  page = shop();
  // 10 diamonds don't pay for another gift, so the numbers stay as they were, yet the page closes
  // again.
  tap(page.btnBuyGEMS);
  game.advance(2000);
  expect(facts()).toEqual({ diamonds: 10, own: 3, ann: 3, shop: null });

  // Ann's purchase reaches the player's open list as well: 3 + 1 = 4, with the player's diamonds
  // untouched.
  ann.request('family/buy_gifts', { count: 1 });
  game.advance(1000);
  expect(facts()).toEqual({ diamonds: 10, own: 4, ann: 4, shop: null });
});

test("the open shop keeps the player's choice when a gift arrives, and starts over with the new day", () => {
  game.ask('family/buy_gifts', { count: 3 });
  tap(openGifts().btnAccept);
  // Three gifts have taken 60 of the 70 diamonds, so more are needed to choose two at the next
  // price.
  game.player.diamond_cnt = 500;
  const { boxFilter, btnBuyGEMS } = game.opened(UnionGiftShopView);
  const offer = () => [boxFilter.getChildByName('goodsNum').text, btnBuyGEMS.getChildByName('labPrice').text];
  tap(boxFilter.getChildByName('btnRight'));
  // Kept from before Ann's gift arrives, to compare the count and the price with those after it.
  const chosen = offer();
  ann.request('family/buy_gifts', { count: 1 });
  game.advance(1000);
  expect([chosen[0], offer()]).toEqual(['2', chosen]);
  // With the new day the gifts bought count from zero again, which brings back one gift at 20.
  game.skip(DAY);
  game.advance(8000);
  expect(offer()).toEqual(['1', '20']);
});

test('a gift pays once, and its reward shows even if its page has closed', () => {
  ann.request('family/buy_gifts', { count: 2 });
  const view = openGifts();
  const awards = recordNotifications('COMMON_GET_AWARD');
  // The first round stays on the gift's page, the second goes back before the reward shows. Each
  // gift pays 1000 coins, so both make 2000.
  for (const leaves of [false, true]) {
    // The first cell serves both rounds, because an opened gift leaves the list.
    tap(view.giftList.getCell(0)!.getChildByName('unionGift')!);
    game.advance(600);
    const page = findView(UnionGiftOpenView)!;
    tap(page.mainBox.getChildByName('rest').getChildByName('done'));
    if (leaves) tap(page.btnBack);
    closeAward();
  }
  expect({ coins: game.player.coin, awards: awards.length, left: view.giftList.array.length }).toEqual({
    coins: 2000,
    awards: 2,
    left: 0,
  });
});

test("a gift's late reward leaves the page of the next gift alone", () => {
  ann.request('family/buy_gifts', { count: 2 });
  const view = openGifts();
  const open = (i: number) => {
    tap(view.giftList.getCell(i)!.getChildByName('unionGift')!);
    return game.opened(UnionGiftOpenView);
  };
  // Delays only the reply to opening, so that the first gift's reward arrives while the second
  // gift's page is open.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'open_gifts' ? { kind: 'delayReply', ms: 2000 } : undefined;
  const first = open(0);
  tap(first.mainBox.getChildByName('rest').getChildByName('done'));
  tap(first.btnBack);
  // The first gift still holds cell 0, as its reply is on the way, so the other one is in cell 1.
  const next = open(1);
  const awards = recordNotifications('COMMON_GET_AWARD');
  game.until(() => awards.length > 0);
  // Compares the instance, since a page closed and opened again would also be found.
  expect({ next: findView(UnionGiftOpenView) === next, left: view.giftList.array.length }).toEqual({
    next: true,
    left: 1,
  });
});

test('the pages of the gifts close when the player is expelled', () => {
  tap(openGifts().btnAccept);
  game.advance(600);
  ann.request('family/post_member', { player_id: game.userId, post: FamilyPost.REMOVE });
  game.advance(1000);
  expect([findView(UnionGiftShopView), findView(UnionShareGiftView)]).toEqual([null, null]);
});

test('many gifts are opened at once', () => {
  ann.request('family/buy_gifts', { count: 5 });
  const view = openGifts();
  // Five gifts are enough for the button, which shows from four on. They pay 5 × 1000 coins, and
  // the reward page sums them up in two entries.
  tap(view.btnAll);
  game.advance(1500);
  const page = findView(UnionGiftRewardView)!;
  expect({ kinds: page.list.array.length, coins: game.player.coin }).toEqual({ kinds: 2, coins: 5000 });
  tap(page.done);
  game.advance(600);
  expect({ page: findView(UnionGiftRewardView), nothing: view.boxNothing.visible }).toEqual({
    page: null,
    nothing: true,
  });
});
