/*
 * Drives the reward flow from the notification to the closed pop-up: a test sends awards, advances
 * the clock, taps or inspects the page found by `findView`, and compares the results. The set-up
 * enters a game scene as a new player and gives `ended` and `sent` fresh contents, which then
 * collect the callbacks that ran and the notifications that were sent. Time passes through
 * `clock.advance`, so the milliseconds used here depend on the lengths of the page's opening and
 * closing animations.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ITEM_CATEGORY } from '#config/ITEM_KIND';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { GameFacade, notify } from '#core/GameFacade';
import { setPlayer } from '#core/playerChange';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, Handler, type Label, Node } from '#engine';
import { takeErrors } from '#engine/host/headless.setup';
import { tap } from '#engine/input/testing';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { AssetsManager } from '#res/AssetsManager';
import { getChildEx } from '#scene/lookup';
import { SceneCommand } from '#scene/SceneCommand';
import { sceneClasses } from '#scene/sceneClasses';
import { UIScene } from '#scene/UIScene';
import { VexaMediator } from '#scene/VexaMediator';
import { BaseUIView } from '#scene/view/BaseUIView';
import { findView } from '#scene/view/openView';
import { recordNotifications } from '#testing/notifications';
import { testScene } from '#testing/testScene';
import { useTables } from '#testing/testTables';
import '../components';
import type { AwardItem } from './AwardItem';
import { awardPages, GetCoinAnimType } from './awardPages';
import { CommonGetAwardView } from './CommonGetAwardView';
import { FlyItemCommand } from './FlyItemCommand';

const { NONE, LOGIN, GAME_SCENE, HOME_SCENE } = SceneEnum;
/**
 * An item id whose row below has the avatar category. The sync test relies on that: this id must
 * stay out of `REQ_SYNC_PROP`.
 */
const FRAME = 801;
/** The end handlers that have run. */
let ended: (string | number)[];
let sent: ReturnType<typeof recordNotifications>;

beforeEach(() => {
  testScene();
  const row = (cIcon: string, iCategory = ITEM_CATEGORY.CATEGORY_NONE) => ({ cIcon, iCategory });
  const frame = row('frame.png', ITEM_CATEGORY.CATEGORY_AVATAR);
  useTables({
    'item/item': {
      [T.COIN]: row('coin.png'),
      [T.STAR]: row('star.png'),
      [T.NormalDogFood]: row('food.png'),
      [FRAME]: frame,
    },
  });
  // The commands and the scene classes must be in place before `enter` sends the first scene
  // change.
  SceneCommand.register();
  FlyItemCommand.register();
  for (const kind of [LOGIN, GAME_SCENE, HOME_SCENE]) {
    const Scene = class extends UIScene {
      static readonly NAME = '';
      override readonly sceneType = kind;
    };
    sceneClasses.set(kind, Scene);
  }
  enter(GAME_SCENE);
  // A new player drops the awards still queued for the previous one, so an earlier test can't leak
  // its pop-ups into this one.
  setPlayer(`player${Math.random()}`);
  ended = [];
  // Recording starts last, so what the set-up itself sends is not counted.
  sent = recordNotifications(
    ...(['EVENT_GET_COMMON_REWARD_END', 'REQ_SYNC_BASIC_INFO', 'REQ_SYNC_PROP'] as const),
    ...(['FLY_IMG', 'FLY_COIN'] as const),
  );
});
afterEach(() => {
  setSdkPlatform(null);
  vi.restoreAllMocks();
});

function enter(to: SceneEnum.LOGIN | SceneEnum.GAME_SCENE): void {
  notify('SWITCH_SCENE', { from: NONE, to });
}

/**
 * Adds its name on each run, so a callback that ran twice would leave two entries and fail the
 * comparison.
 */
const end = (name: string | number) => Handler.many(null, () => ended.push(name));
const coins = (amount: number): AwardItem => ({ type: T.COIN, amount });

function give(amount: number): void {
  notify('COMMON_GET_AWARD', { data: [coins(amount)], callback: end(amount) });
}

/** The visible pop-up, once its button can be pressed. */
function popup(): CommonGetAwardView {
  // Buttons grow in last. The latest one, the ad's single button, starts at frame 40 and takes 14
  // frames; 54 frames at 60 per second are 900 ms, so 1000 ms is enough.
  clock.advance(1000);
  const view = findView(CommonGetAwardView);
  expect(view?.visible).toBe(true);
  return view!;
}

/** Collects the visible award and returns its amount. */
function take(): number {
  const { contentLabel, btnShowoff } = popup();
  tap(btnShowoff);
  // Removes one thousands separator, which is enough for amounts below a million.
  return Number(contentLabel.text.replace(',', ''));
}

it('a hundred awards sent in one frame show one after another, and each callback runs once', () => {
  const all = Array.from({ length: 100 }, (_, i) => i + 1);
  // The clock stands still during this loop, so all hundred awards are waiting before the first is
  // collected.
  for (const amount of all) give(amount);
  expect(all.map(take)).toEqual(all);
  // The last callback has already run here, without a further advance, because collecting runs it
  // before the page has closed.
  expect(ended).toEqual(all);
  clock.advance(1000);
  expect(findView(CommonGetAwardView)).toBeNull();
});

it('an award whose page fails to load or fill blocks no other, and its callback still runs', () => {
  const load = vi.spyOn(AssetsManager, 'loadAssets');
  // Reports a failed load at once, in the same call.
  load.mockImplementation((_, owner, done) => void done.call(owner, false));
  give(1);
  // Lets the first award meet the failing loader before the real one is restored for the other
  // two.
  clock.advance(50);
  load.mockRestore();
  // The valid first entry gets the award past the command's check for empty data, so the failure
  // comes later, while the page is being filled.
  notify('COMMON_GET_AWARD', { data: [coins(2), null as never], callback: end('broken') });
  give(3);
  expect([take(), ended]).toEqual([3, [1, 'broken', 3]]);
  expect(takeErrors()).toHaveLength(1);
});

it('after a scene change seen awards end and unseen ones are shown, but never at the login', () => {
  for (const amount of [1, 2, 3]) give(amount);
  popup();
  enter(GAME_SCENE);
  // Only the first award had been open long enough to count as seen, so the scene change ends it
  // and runs its callback.
  expect(ended).toEqual([1]);
  // The second award has just opened, so it counts as not seen.
  clock.advance(200);
  expect(findView(CommonGetAwardView)?.visible).toBe(true);
  enter(LOGIN);
  clock.advance(5000);
  expect(findView(CommonGetAwardView)).toBeNull();
  // The second award was interrupted twice without ending. It is shown again from the queue, and
  // its callback still runs once.
  enter(GAME_SCENE);
  expect([take(), take(), ended]).toEqual([2, 3, [1, 2, 3]]);
});

it('one player’s awards are not shown to the next', () => {
  give(1);
  give(2);
  take();
  setPlayer('another');
  clock.advance(5000);
  // The second award is dropped with its player, and its callback does not run.
  expect([findView(CommonGetAwardView), ended]).toEqual([null, [1]]);
});

/** The notifications of one name, by their bodies. */
const heard = (wanted: string) => sent.flatMap(([name, body]) => (name === wanted ? [body] : []));

it('a pop-up notifies when it is collected and when it closes, and syncs the player’s items', () => {
  const data = [coins(5), ...[T.STAR, T.NormalDogFood, FRAME].map((type) => ({ type, amount: 1 }))];
  notify('COMMON_GET_AWARD', { data, callback: end('taken') });
  tap(popup().btnShowoff);
  // Tapping runs the callback immediately, while the end event waits for the page to close.
  // Closing takes 9 frames, or 150 ms, hence the 200 ms below.
  expect([ended, heard('EVENT_GET_COMMON_REWARD_END')]).toEqual([['taken'], []]);
  clock.advance(200);
  expect(heard('EVENT_GET_COMMON_REWARD_END')).toEqual([data]);
  expect(heard('REQ_SYNC_BASIC_INFO')).toHaveLength(1);
  expect(heard('REQ_SYNC_PROP')).toEqual([[T.STAR, T.NormalDogFood]]);
});

it('coins fly from their reward to the visible counter; strength doesn’t fly without a counter', () => {
  const bar = Object.assign(new Node(), { imgCoin: new Node() });
  bar.addChild(bar.imgCoin).pos(40, 20);
  class CurrencyBar extends VexaMediator<typeof bar> {
    readonly userInfoView = bar;
  }
  // The fly code looks the counter up by this mediator name. No mediator is registered for
  // strength, so its reward is skipped.
  GameFacade.getInstance().registerMediator(new CurrencyBar(bar, 'UserInfoViewMediator'));
  const data = [{ type: T.STRENGTH, amount: 2 }, coins(5), { type: T.STAR, amount: 1 }];
  notify('COMMON_GET_AWARD', { data, flyAni: true });
  const view = popup();
  view.onBtnShowoff();
  clock.advance(200);
  expect(heard('FLY_IMG')).toEqual([]);
  // The coins are the second of three gifts, so they start at the centre of the box, x = 360. They
  // end at the icon's own position, 40 and 20.
  expect(heard('FLY_COIN')).toMatchObject([{ parent: view, startX: 360, destX: 40, destY: 20, itemNum: 10 }]);
  // The coins are children of the pop-up and would vanish with it, so it must outlive their
  // flight: still there after 2100 ms, gone by 2300 ms.
  clock.advance(1900);
  expect(view.destroyed).toBe(false);
  clock.advance(200);
  expect(view.destroyed).toBe(true);
});

// Five has no icon of its own and gets the third.
it.each([
  [1, 'game/getprops/icon_furniture_ticket_1.png'],
  [2, 'game/getprops/icon_furniture_ticket_2.png'],
  [5, 'game/getprops/icon_furniture_ticket_3.png'],
])('%i furniture tickets get the matching icon', (amount, skin) => {
  notify('COMMON_GET_AWARD', { data: [{ type: T.FURNITURE_TICKET, amount }] });
  expect(popup().itemImg.skin).toBe(skin);
});

it('equal rewards are added up, and a caption says what they are for', () => {
  // Four entries become two, 5 + 7 = 12 coins and 1 + 2 = 3 stars, so the box for two gifts is
  // used.
  const data = [coins(5), { type: T.STAR, amount: 1 }, coins(7), { type: T.STAR, amount: 2 }];
  notify('COMMON_GET_AWARD', { data, desc: 'Your neighbours liked your yard!' });
  const { doubleGiftBox: box, labDesc } = popup();
  const amounts = ['item1', 'item2'].map(
    (name) => getChildEx<Label>(box.getChildByName(name)!, 'labelNum')!.text,
  );
  expect([box.visible, amounts, labDesc.text]).toEqual([
    true,
    ['12', '3'],
    'Your neighbours liked your yard!',
  ]);
});

it('more than three rewards are shown in rows, the last row centred', () => {
  // Six different types, so nothing is added up. The fraction tells rounding from cutting off:
  // 1234567.8 must give 1,234,567, not 1,234,568.
  notify('COMMON_GET_AWARD', { data: [1, 2, 3, 4, 5, 6].map((type) => ({ type, amount: 1234567.8 })) });
  const { listGifts } = popup();
  const gifts = [0, 4, 5].map((i) => listGifts.getCell(i)!.getChildByName('gift')!);
  // Cells are 160 wide with the gift at 80. Two gifts fill 320 of 640, so the last row moves right
  // by 160, to 240 and 400.
  const places = gifts.map((gift) => [gift.scaleX, gift.x + gift.parent!.x]);
  expect(places).toEqual([
    [1, 80],
    [1, 240],
    [1, 400],
  ]);
  expect(gifts[2]!.getChildByName<Label>('labelNum')!.text).toBe('1,234,567');
});

it('an ad doubles the displayed reward; after a failed ad the player can choose again', () => {
  let watched = false;
  // Reads `watched` at each call, so one platform object can fail the first ad and complete the
  // second.
  const reqWatchAd = (_: number, yes: () => void, no: () => void) => (watched ? yes() : no());
  setSdkPlatform({ reqWatchAd } as never);
  const offer = { data: [coins(500)], double_callback: end('twice'), single_callback: end('once') };
  notify('AD_GET_AWARD', { ...offer, rise_ani: true });
  const { btnDouble, commonADBox } = popup();
  tap(btnDouble);
  watched = true;
  tap(btnDouble);
  const amount = () => commonADBox.getChildByName('item2').getChildByName<Label>('labelNum')!.text;
  clock.advance(500);
  // These are string comparisons. They hold only for three-digit values: the final '1,000' sorts
  // before '500' and would fail, so this proves the amount is still rising.
  expect([ended, amount() > '500' && amount() < '999']).toEqual([['twice'], true]);
  clock.advance(500);
  expect(amount()).toBe('1,000');
  notify('AD_GET_AWARD', offer);
  tap(popup().btnSingle);
  clock.advance(500);
  // The queue holds the single callback for both offers, yet 'once' appears only for the second:
  // doubling replaces it.
  expect(ended).toEqual(['twice', 'once']);
});

it('a marble shows for a moment and closes by itself', () => {
  useTables({ 'marbles_handbook/handbook': { 7: { cItem: 300 } }, 'donut/info': { 300: { cRes: 'a.png' } } });
  notify('GET_MARBLE', { marble_id: 7, callback: end('marble') });
  // The marble's pause of 1000 ms follows a previous award. There is none here, so it is already
  // visible after 300 ms.
  clock.advance(300);
  const { itemImg, contentLabel, btnShowoff } = findView(CommonGetAwardView)!;
  expect([itemImg.skin, contentLabel.text, btnShowoff.visible]).toEqual(['game/a.png', '+1', false]);
  clock.advance(1000);
  expect([ended, heard('EVENT_GET_COMMON_REWARD_END')]).toEqual([['marble'], [[coins(1)]]]);
});

it('feature pages show their rewards: the gift list is queued, season table and coin text show at once', () => {
  const shown: unknown[] = [];
  const note = (...what: unknown[]) => void shown.push(what);
  class Page extends BaseUIView {
    setRewards = note;
    updateView = note;
    setAniPos = note;
    playJumpAni = note;
    /**
     * Stands in for the player closing the list: the queue can't go on until `done` runs.
     */
    setEndCallBack(done: Handler): void {
      clock.once(100, this, () => {
        done.run();
        this.destroy();
      });
    }
  }
  Object.assign(awardPages, {
    giftList: class extends Page {},
    seasonTable: class extends Page {},
    coinText: class extends Page {},
  });
  // Keeps the queue busy, so the gift list has to wait while the season table and coin text don't.
  give(1);
  notify('GET_MULT_AWARD', { data: [coins(2)], callback: end('gifts') });
  give(3);
  notify('SEASON_AWARD', { confName: 'family/rank' });
  notify('SEASON_AWARD', { confName: 'peak/rank', title: 'Peak' });
  notify('FLY_GET_COIN', { showType: GetCoinAnimType.Normal, valueStr: '+500', pos: { x: 9, y: 0 } });
  const atOnce = [
    ['family/rank', ''],
    ['peak/rank', 'Peak'],
    [{ x: 9, y: 0 }],
    [GetCoinAnimType.Normal, '+500'],
  ];
  // Checked before the clock moves. The position is also set before the text starts to jump.
  expect(shown).toEqual(atOnce);
  expect([take(), take(), ended]).toEqual([1, 3, [1, 'gifts', 3]]);
  // The list was filled only after the first award had been collected; false is the default for
  // `with_bg`.
  expect(shown.slice(atOnce.length)).toEqual([[[coins(2)], false]]);
});
