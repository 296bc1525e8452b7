/*
 * Plays the tournament through its real pages against a simulated game: tests change the player's
 * levels, move time on, tap buttons and read what the views show. `advance` lets requests and
 * animations run, while `skip` jumps over days to end a season. The last test needs no game and
 * checks the badge rules of `GoldTournamentMgr` alone.
 */
import { afterEach, expect, test } from 'vitest';
import { sendQueryNewCrown } from '#board/newCrown/levelTurns';
import { levelHud } from '#board/testing';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import type { MainControlMediator } from '#hud/widgets';
import { PlayerProxy } from '#player/PlayerProxy';
import { getChildEx } from '#scene/lookup';
import { getMediator } from '#scene/VexaMediator';
import { findView } from '#scene/view/openView';
import { DAY } from '#server/time/days';
import { recordNotifications } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { SeasonRewardView } from '../seasonRewards/SeasonRewardView';
import { SummonDogView } from '../summons/SummonDogView';
import { GoldTournamentMgr } from './GoldTournamentMgr';
import { GoldTournamentSettlementView } from './GoldTournamentSettlementView';
import { GoldTournamentView } from './GoldTournamentView';

// Pages can still be open when a test ends, as in the reconnect test, and would otherwise be left
// on the stage for the next one.
afterEach(() => stage.destroyChildren());

/** A new player has levels to pass in the season that runs from last Wednesday. */
const start = (star = 150) => testGame({ star }, { neighbours: true });

/**
 * Looked up on each call, because each test that needs the bar starts a game of its own.
 */
const bar = () => getMediator<MainControlMediator>('MainControlMediator')!.view;
const hasBadge = (box: Parameters<typeof getChildEx>[0]) => getChildEx(box, 'imgRed')!.visible;

test('a player sees their standing and what it earns, and collects the reward once the season is over', async () => {
  const game = await start();
  game.player.levels.main += 215;
  const { boxGoldChallenge } = bar();
  game.advance(1000);
  expect(hasBadge(boxGoldChallenge)).toBe(true);
  tap(getChildEx(boxGoldChallenge, 'button')!);
  const view = game.opened(GoldTournamentView);
  const { boxInfo, btnReward } = view;
  const texts = (['labText01', 'labTitle', 'labPer'] as const).map(
    (name) => boxInfo.getChildByName(name).text,
  );
  // The 215 levels added above come back in the first text, and tier 1 is a row of the table.
  expect({ texts, time: view.labTime.text, listed: view.listRank.array.length }).toEqual({
    texts: ['本赛季通过215关', '100%', '第1档奖励'],
    time: '1天3小时59分',
    listed: 10,
  });

  tap(btnReward);
  const table = game.opened(SeasonRewardView);
  expect([table.labTitle.text, table.listRank.array.length]).toEqual(['赛季奖励', 8]);
  table.closeView();
  game.advance(500);
  tap(view.btnDog);
  game.opened(SummonDogView).closeView();
  game.advance(500);
  view.closeView();
  game.advance(500);
  // Opening the page cancelled the common badge, and tapping the rewards cleared `REWARD`, so
  // neither source keeps the button lit.
  expect(hasBadge(boxGoldChallenge)).toBe(false);

  // The countdown showed just under 1 day and 4 hours, so two days lead past the end of the
  // season.
  game.skip(2 * DAY);
  notify('QUERY_LAST_TOURNAMENT_REWARD');
  // The second query has to wait for its turn behind the first, and must not offer the reward
  // again after the claim.
  notify('QUERY_LAST_TOURNAMENT_REWARD');
  const result = game.opened(GoldTournamentSettlementView);
  expect(result.boxInfo.getChildByName('labPer').text).toBe('100%');
  // Recording starts just before the tap, so that only the claim's flights are counted.
  const flights = recordNotifications('FLY_IMG', 'FLY_COIN');
  tap(result.btnAccept);
  // Long enough for the bones, which set out after 1500 ms, fly for 60 frames and light the badge
  // 100 ms later.
  game.advance(4000);
  notify('QUERY_LAST_TOURNAMENT_REWARD');
  game.advance(2000);
  const { bag } = PlayerProxy.getCurPlayerProxy();
  // Three coin waves of two give six `FLY_COIN`. The 10 rainbow bones share one `FLY_IMG`, the 4
  // gold ones have none, and the badge is back because `SUMMON` was set on arrival.
  expect({
    bones: [T.GOLD_BONE_SSSSS, T.COLOR_BONE_SSSS].map((type) => bag.getItemAmount(type)),
    flights: flights.map(([name]) => name),
    page: findView(GoldTournamentSettlementView),
    badge: hasBadge(boxGoldChallenge),
  }).toEqual({ bones: [4, 10], flights: [...Array(6).fill('FLY_COIN'), 'FLY_IMG'], page: null, badge: true });
});

test('a standing that was missed during a reconnect is shown', async () => {
  const game = await start();
  notify('SHOW_GOLD_TOURNAMENT');
  const { boxInfo } = game.opened(GoldTournamentView);
  // The page is already open, so the 7 levels can only appear through another request, which
  // `RESYNC_PLAYER` sets off.
  game.player.levels.main += 7;
  notify('RESYNC_PLAYER');
  game.advance(1000);
  expect(boxInfo.getChildByName('labText01').text).toBe('本赛季通过7关');
});

test('a claim that fails is offered again with the next turn', async () => {
  const game = await start();
  game.player.levels.main += 5;
  game.skip(2 * DAY);
  notify('QUERY_LAST_TOURNAMENT_REWARD');
  const page = game.opened(GoldTournamentSettlementView);
  const isClaim = (sub: string) => sub === 'request_give_tournament_reward';
  // Only the claim is refused; for other commands the function returns undefined. `sub_cmd` is the
  // part of the request's name after the slash.
  game.server!.misbehave = ({ sub_cmd }) => (isClaim(sub_cmd) ? { kind: 'refuse' } : undefined);
  tap(page.btnAccept);
  game.advance(1000);
  game.server!.misbehave = () => undefined;
  // Starts the next turn as the board does, without sending the tournament's own query, so the
  // page must come back by itself.
  sendQueryNewCrown();
  tap(game.opened(GoldTournamentSettlementView).btnAccept);
  game.advance(1000);
  expect(game.player.bag[T.WHITE_BONE_SS]).toBeGreaterThan(0);
});

test('the box about a passed level shows how many players are behind, and the next reward', async () => {
  const game = await start();
  game.player.levels.main += 50;
  notify('SHOW_PASS_LEVEL_BOX', []);
  game.advance(500);
  const box = levelHud().boxSuccess.getChildByName('boxChallenge');
  const texts = [box.getChildByName('text04').text, box.getChildByName('labTime').text];
  // With 59.01% behind them the player falls short of 65%, so tier 5 is the next reward and not
  // the one they hold.
  expect([box.visible, ...texts]).toEqual([true, '59.01%', '超过65%的玩家可获得第5档奖励']);
});

test('players without the tournament neither see nor request it', async () => {
  // 99 stars leave the tournament hidden, unlike the 150 that `start` gives by default.
  const game = await start(99);
  const heard = recordNotifications('UPDATE_GOLD_TOURNAMENT');
  notify('QUERY_TOURNAMENT_INFO');
  game.advance(1000);
  expect([bar().boxGoldChallenge.visible, heard]).toEqual([false, []]);
  // Asks the server directly, past the client's own check, to show that it turns the request down
  // as well.
  expect(game.ask('crown_tournament/query_tournament_info', {})).toHaveProperty('reason');
});

test('a badge leads through every button to the bones', () => {
  // An instance of its own starts with no badge set, whatever the shared one holds.
  const mgr = new GoldTournamentMgr();
  const sent = recordNotifications('UPDATE_GOLDTOURNAMENT_REDPOINT', 'UPDATE_SUMMONDOG_BONE_REDPOINT');
  const flags = () => (['SUMMON', 'REWARD', 'MAINBTN'] as const).map((key) => mgr.getRedPointVisible(key));
  mgr.setRedPointVisible('WHITE_BONE_SS', true);
  expect(flags()).toEqual([true, false, true]);
  mgr.setRedPointVisible('REWARD', true);
  mgr.setRedPointVisible('WHITE_BONE_SS', false);
  // The last bone is gone, so `SUMMON` goes out, but `REWARD` alone keeps `MAINBTN` lit.
  expect(flags()).toEqual([false, true, true]);
  mgr.setRedPointVisible('REWARD', false);
  // Each of the four calls sends the tournament's notification and the two bone calls send one
  // more: 4 + 2 = 6.
  expect([flags(), sent.length]).toEqual([[false, false, false], 6]);
});
