/*
 * Plays through the frame that the little activities share, in a test game with its own server:
 * entering from the list, leaving by the bar, the bar's lock, ranks, the shop's restocking and the
 * end of a round. A small activity is registered and a new game started before each test. The
 * tests move time on with advance or skip and then look for the views, because opening one takes a
 * while.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ArenaMenuView } from '#compete/arena/ArenaMenuView';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { PetAdultInfoView } from '#dogs/cards/adult/PetAdultInfoView';
import { PetSellView } from '#dogs/cards/sale/PetSellView';
import { PetManager } from '#dogs/model/PetManager';
import { type Label, type Layout, type Node, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { BaseUIView } from '#scene/view/BaseUIView';
import { findView } from '#scene/view/openView';
import { allActivities } from '#server/activity/framework/LittleActivity';
import type { Feature } from '#server/Feature';
import { addPoints } from '#server/neighbours/rivals';
import { DAY, HOUR } from '#server/time/days';
import { type SeasonName, seasonAt } from '#server/time/seasons';
import { giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { littleActivities } from './activities';
import { ActivityControlView } from './bar/ActivityControlView';
import { openActivityPage, showRoundTime } from './frame';
import { ActivityEntryView } from './list/ActivityEntryView';
import { littleActivityMgr } from './littleActivityMgr';
import { ActivityRankView } from './ranks/ActivityRankView';
import { ActivityShopView } from './shop/ActivityShopView';
import type { ActivityInfo } from './tables';
import type { Little_Activity_Id } from './wire';

/** A small activity, which only these tests register. Its round ends on Saturday. */
const PLAY = 'test_activity' as Little_Activity_Id;

/**
 * The least that a page in the frame needs: a label for the countdown, which closes the activity
 * when the round is over.
 */
class PlayView extends BaseUIView {
  static readonly uiView: Layout = {
    type: 'View',
    props: { width: 720, height: 1280 },
    child: [{ type: 'Label', props: { var: 'labTime' } }],
  };
  declare labTime: Label;

  override init(): void {
    super.init();
    showRoundTime(this.labTime, PLAY);
  }
}

/**
 * A tier pays as many coins as it needs points, so an amount in a mail tells which tier was
 * reached.
 */
const tier = (needed: number) => ({ needed, reward: [{ type: T.COIN, amount: needed }] });

const server: Feature = {
  littleActivities: {
    [PLAY]: { season: 'marbles', par: 100, title: 62700001, tiers: () => [50, 5000].map(tier) },
  },
};

/**
 * Rank and rules are switched on, messages and shop off. iMinStar equals the stars that the player
 * starts with, so the activity is only just open.
 */
const info: ActivityInfo = {
  cName: 'Play',
  cBanner: 'activityBanners/soon.png',
  cHost: '',
  iMinStar: 60,
  iExplainID: 1,
  iExplainOpen: 1,
  iMsgOpen: 0,
  iRankOpen: 1,
  iMarketOpen: 0,
};

let game: TestGame;

beforeEach(async () => {
  // The page has to open through openActivityPage, because only then does it belong to the visit
  // and close together with the bar.
  littleActivities[PLAY] = { show: () => openActivityPage(PLAY, PlayView) };
  game = await testGame({ star: 60 }, { features: [server], neighbours: true });
  const { server: host } = game;
  // Client and server share these tables.
  Object.assign(host!.table('activity/activity_info'), { [PLAY]: info });
  Object.assign(host!.table('activity/activity_explain'), { 1: { cParseContent: [] } });
  Object.assign(host!.table('activity/rank_reward'), { [PLAY]: [{ iLastPlace: 10, iRewardID: 20090 }] });
  // The digest is asked for once the tables hold the test activity. The second that follows leaves
  // time for the reply.
  notify('GET_LITTLE_ACTIVITY_DIGEST');
  game.advance(1000);
});
afterEach(() => stage.destroyChildren());

const bar = () => findView(ActivityControlView);
const page = () => findView(PlayView);

/** Goes from the board to the activity by tapping. */
function enter(): void {
  tap(controlBar().boxActivities);
  game.advance(1000);
  const { ExistActivityList: list } = findView(ActivityEntryView)!;
  // The row is looked up by its id, since its index depends on which other activities are running.
  tap(list.getCell(list.array.findIndex((row) => (row as { activity_id: string }).activity_id === PLAY))!);
  game.advance(1000);
}

const placeIn = (row: Node) => row.getChildByName<Label>('labelStarNum')!.text;

/**
 * Gives false while the badge is hidden and its text otherwise, so one comparison covers both.
 */
const badge = () => {
  const { btnRank } = bar()!;
  const box = btnRank.getChildByName('boxNum');
  return box.visible && box.getChildByName('num').text;
};

test('a tap on its row opens an activity under the control bar, which leads out of it', () => {
  enter();
  // The list has closed itself on entering. The bar writes zone_rank + 1, so '61' stands for a
  // zone_rank of 60.
  expect({ list: findView(ActivityEntryView), time: page()?.labTime.text, place: badge() }).toEqual({
    list: null,
    time: expect.stringMatching(/^活动剩余时间:99:/),
    place: '61',
  });
  tap(bar()!.btnBack);
  game.advance(1000);
  expect([page(), bar()]).toEqual([null, null]);
  // The player has seen it.
  expect(littleActivityMgr.getInstance().getDigestDataById(PLAY)?.has_red).toBe(false);
});

test('an activity that is tapped in the last moment of its round leads back to the board', () => {
  tap(controlBar().boxActivities);
  game.advance(1000);
  const { ExistActivityList: list } = findView(ActivityEntryView)!;
  const row = (list.array as { activity_id: string }[]).findIndex(({ activity_id }) => activity_id === PLAY);
  const { end_time } = littleActivityMgr.getInstance().getDigestDataById(PLAY)!;
  // The page is still loading at the round's end.
  game.skip(end_time * 1000 - Now() - 80);
  // 80 ms are left at the tap, and the two seconds after it run past the deadline. Page and bar
  // must both be gone by then, and the board must be back, whichever step the opening had reached.
  tap(list.getCell(row)!);
  game.advance(2000);
  expect({ page: page(), bar: bar(), board: controlBar().visible }).toEqual({
    page: null,
    bar: null,
    board: true,
  });
});

test('the list leads to the arena once the player has a dog to fight with', async () => {
  // Replaces the game from beforeEach by one with more stars and without the test's server
  // feature.
  game = await testGame({ star: 150 }, { neighbours: true });
  const openList = () => {
    notify('SHOW_LITTLE_ACTIVITY_ENTRY');
    game.advance(1000);
    return findView(ActivityEntryView)!;
  };
  const arenaIn = ({ ExistActivityList: { array } }: ActivityEntryView) =>
    (array as { activity_id?: string }[]).findIndex(({ activity_id }) => activity_id === 'pet_arena');
  const list = openList();
  // arenaRow gives no row until a digest of the arena or the championship has loaded, and the list
  // asks for these only while the entry dog_arena is shown.
  expect(arenaIn(list)).toBe(-1);
  tap(list.btnBack);
  giveDogs(game, { type: '1001', evaluate: 8 });
  game.advance(2000);
  const { ExistActivityList } = openList();
  tap(ExistActivityList.getCell(arenaIn(findView(ActivityEntryView)!))!);
  game.advance(1000);
  expect([findView(ActivityEntryView), findView(ArenaMenuView)]).toEqual([null, expect.anything()]);
});

test('an activity stays open when the player sells a dog, which takes its stars along', () => {
  giveDogs(game, { type: '1001', evaluate: 8 }, { type: '1001', evaluate: 8 });
  game.advance(1000);
  notify('SHOW_ADULT_PET_INFO', PetManager.getInstance().getAdults()[0]!);
  tap(game.opened(PetAdultInfoView).btnSell);
  tap(game.opened(PetSellView).btnOk);
  game.advance(3000);
  // The stars are now below the activity's iMinStar of 60. The resync fetches the digest anew, and
  // enter still has to find the row in it.
  expect(game.player.star).toBeLessThan(60);
  notify('RESYNC_PLAYER');
  game.advance(1000);
  enter();
  expect(page()).not.toBeNull();
});

test('a locked bar is free again when the next activity opens', () => {
  enter();
  // Nothing lifts this lock before the activity closes, so the second visit shows whether a lock
  // outlasts the bar that it was put on.
  notify('SHOW_CONTROL_VIEW_BLACK_BG', { vis_btnBack: 0 });
  tap(bar()!.btnRank);
  notify('HIDE_LITTLE_ACTIVITY_VIEW', PLAY);
  game.advance(1000);
  enter();
  expect({ isLocked: bar()!.showBlack, back: bar()!.btnBack.visible }).toEqual({
    isLocked: false,
    back: true,
  });
});

test('only the activity that the player still wants opens', () => {
  const other = 'other' as Little_Activity_Id;
  notify('SHOW_LITTLE_ACTIVITY_VIEW', PLAY);
  // Comes before any time has passed, so the visit is over while its views may still be opening.
  notify('HIDE_LITTLE_ACTIVITY_VIEW', PLAY);
  game.advance(1000);
  expect([page(), bar()]).toEqual([null, null]);

  notify('SHOW_LITTLE_ACTIVITY_VIEW', PLAY);
  notify('SHOW_LITTLE_ACTIVITY_VIEW', other);
  // By now the latest visit is that of the other activity, so this page isn't opened, and the hide
  // that follows doesn't touch the other one's bar.
  openActivityPage(PLAY, PlayView);
  notify('HIDE_LITTLE_ACTIVITY_VIEW', PLAY);
  game.advance(1000);
  expect({ page: page(), bar: bar()?.own_activity_id }).toEqual({ page: null, bar: other });
});

test('at the end of a round the activity closes, its rewards come by mail, and scores restart', () => {
  const { player } = game;
  enter();
  // 1000 points put the player first. They also reach the tier at 50 but not the one at 5000,
  // which is why a single tier is paid below.
  addPoints(game.server!, player, 'marbles', 1000);
  tap(bar()!.btnRank);
  game.advance(1000);
  const ranks = findView(ActivityRankView)!;
  expect({ badge: badge(), first: placeIn(ranks.rankList.getCell(0)!), me: placeIn(ranks.rankMe) }).toEqual({
    badge: '1',
    first: '1,000',
    me: '1,000',
  });

  const tips = recordNotifications('SHOW_TIPS');
  // About 99 hours are left when a game starts, as the first test shows, so five days, or 120
  // hours, lead past the end of the round.
  game.skip(5 * DAY);
  game.advance(2000);
  // The ranks were opened over the activity and so close along with it. The one tip is the
  // countdown's message that the round is over.
  expect([page(), findView(ActivityRankView), tips.length]).toEqual([null, null, 1]);
  // First place lies within iLastPlace 10, which earns reward 20090. The other mail lists the
  // coins of the tier itself.
  expect(player.mails.slice(-2).map(({ reward_id, reward_list }) => reward_list ?? reward_id)).toEqual([
    20090,
    [{ type: T.COIN, amount: 50 }],
  ]);
  enter();
  expect(badge()).toBe('61');
});

test('the shop is restocked at midnight, also if the device has slept until then', () => {
  notify('SHOW_LITTLE_ACTIVITY_SHOP', 'cat_adventure');
  game.advance(1000);
  const { shopTime } = findView(ActivityShopView)!;
  expect(shopTime.text).toMatch(/ 03:5\d:/);
  game.skip(5 * HOUR);
  game.advance(2000);
  // Just under four hours were left. Five hours later midnight is about one hour past, so just
  // under 23 hours remain until the next one.
  expect(shopTime.text).toMatch(/ 22:5\d:/);
});

test('the rules name the night on which a round ends', () => {
  const { server } = game;
  const infos = server!.table('activity/activity_info');
  const rules = server!.table('activity/activity_explain');
  // The end is the first moment after the round, so one millisecond less still lies in its last
  // night. Adding eight hours lets the UTC getter read the weekday at UTC+8: an end at Sunday
  // 00:00 there gives Saturday 23:59:59.999, day 6, which is 六.
  const night = (season: SeasonName) => new Date(seasonAt(season, server!.time.now()).end - 1 + 8 * HOUR);
  // The test activity is left out because its rules are empty.
  const missing = allActivities(server!)
    .filter(({ id }) => id !== PLAY)
    .filter(({ id, season }) => {
      const weekday = '日一二三四五六'[night(season).getUTCDay()];
      return !JSON.stringify(rules[infos[id]!.iExplainID]).includes(`每周${weekday}晚上`);
    });
  expect(missing).toEqual([]);
});
