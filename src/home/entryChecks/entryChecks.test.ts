import { expect, it, vi } from 'vitest';
import type { Node } from '#engine';
import { tap } from '#engine/input/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import type { LaunchOptions } from '#platform/miniHost';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { Fault } from '#server/faults';
import { newcomer } from '#server/hud/guides/progress';
import { intercept, recordNotifications } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { enterHome, homeScene, testHome } from '#testing/testHome';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { homeControl } from '../controlBar/homeControl';
import { taskButton } from '../overlay/testing';
import { homeScenePrecheck } from './homeChecks';

const launchWith = (options: LaunchOptions) =>
  vi.spyOn(sdkPlatform()!, 'getLaunchOptionsSync').mockReturnValue(options);

it('reaches the tutorial whichever request is refused or lost', async () => {
  const game = await testHome(2010102, { star: 60 });
  const server = game.server!;
  game.player.add_app_claimed = true;
  launchWith({ scene: 1104 });
  const started = recordNotifications('START_TRIGGER_GUIDE');
  const runChecks = () => {
    started.length = 0;
    homeScenePrecheck();
    game.until(() => started.length > 0);
    game.advance(500);
  };
  game.ask('home/mark_2nd_house_dialog', {});
  enterHome(game);
  game.advance(3000);

  const requests = new Set<string>();
  server.misbehave = ({ cmd, sub_cmd }) => void (cmd !== 'log' && requests.add(sub_cmd));
  runChecks();
  expect([...requests]).toEqual(
    expect.arrayContaining(['show_mansion_letter', 'get_offline_profit', 'get_add_app_reward']),
  );

  for (const broken of requests) {
    for (const kind of ['refuse', 'loseRequest', 'loseReply', 'cutAfter'] as const) {
      let isDue = true;
      server.misbehave = ({ sub_cmd }) => {
        if (sub_cmd !== broken || !isDue) return undefined;
        isDue = false;
        return { kind } as Fault;
      };
      runChecks();
    }
  }
});

it.each([
  [50, 1],
  [51, 0],
])('with %i stars it opens the task list %i times, after the announcement', async (star, times) => {
  const game = await testGame({ star }, { asShipped: true });
  LocalStorageMgr.setJSON('ANNOUCE_MAX_ID', 1);
  const opened = recordNotifications('TRY_OPEN_TASK_LIST');
  enterHome(game);
  game.advance(2000);
  expect(opened).toHaveLength(times);

  LocalStorageMgr.removeItem('ANNOUCE_MAX_ID');
  enterHome(game);
  game.advance(2000);
  expect(opened).toHaveLength(times);
});

const link = { share_type: 'reform', user_id: 'bob' };

it.each([
  ['a plain link', link, link],
  ['a packed link', { linkParams: encodeURIComponent(JSON.stringify(link)) }, link],
  ['a link with broken packing', { ...link, linkParams: '%{' }, { ...link, linkParams: '%{' }],
  ['no link without a player', { share_type: 'reform' }, undefined],
  ['no team invitation, whose feature is off', { ...link, share_type: 'ren_la_ren' }, undefined],
])('follows %s', async (_, query, followed) => {
  const game = await testHome(1020101);
  game.advance(1000);
  launchWith({ query });
  const sent = intercept('SHARE_LOGIC', 'START_TRIGGER_GUIDE');
  homeScenePrecheck();
  game.advance(1000);
  expect(sent).toMatchObject([
    followed ? ['SHARE_LOGIC', { playerId: 'bob', query: followed }] : ['START_TRIGGER_GUIDE'],
  ]);
});

it('greets a new player with the news, and then guides them to their first step', async () => {
  const game = await testGame({ ...newcomer(), plot_seen: true }, { asShipped: true });
  game.advance(2000);
  expect(skipDialogue()).toBe(false);
  tap(homeScene().children.flatMap((page) => ('btnDone' in page ? (page.btnDone as Node) : []))[0]!);
  game.until(skipDialogue);
  game.advance(1500);
  tap(homeControl()!.view.btnDoTask);
  game.advance(2000);
  tap(taskButton());
  game.advance(500);
  expect(game.player.home.steps).toEqual([1010101]);
});
