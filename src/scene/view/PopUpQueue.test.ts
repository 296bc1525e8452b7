/*
 * Drives the pop-up queue in a whole test game, advancing its clock and looking up which pages
 * exist. The tests cover the order of turns, and what holds them back: open pages, a visit to
 * another home, a finger that is down and a page still loading. Steps of 3000 ms leave ample room
 * for the queue's 100 ms check and 500 ms gap.
 */
import { expect, test } from 'vitest';
import { TournamentView } from '#compete/tournaments/star/TournamentView';
import { notify } from '#core/GameFacade';
import { takeErrors } from '#engine/host/headless.setup';
import { press, tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { StarBuffView } from '#hud/starBonus/StarBuffView';
import { StarMessageView } from '#social/notices/StarMessageView';
import { entryOn } from '#testing/entryOn';
import { testGame } from '#testing/testGame';
import { enterHome } from '#testing/testHome';
import { ShowMsg } from '#ui/message/ShowMsg';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { closeView, findView, openView } from './openView';
import { isSceneCovered, showInTurn } from './PopUpQueue';

test('what opens by itself waits for rewards, messages and pages, and comes one at a time', async () => {
  const game = await testGame();
  game.advance(3000);
  notify('COMMON_GET_AWARD', { data: [{ type: 2, amount: 5 }] });
  notify('COMMON_GET_AWARD', { data: [{ type: 2, amount: 6 }] });
  const shown: string[] = [];
  // A turn leaves the queue before it runs, so this error is reported once and the turns behind it
  // still come.
  showInTurn(() => {
    shown.push('broken');
    throw new Error('broken page');
  });
  // The owner has already ended, so this turn is dropped without running, and `shown` stays at
  // 'broken' alone.
  showInTurn(() => shown.push('of an ended page'), { destroyed: true });
  notify('SHOW_STAR_BUFF_MSG', { star: 100, percent: 25 });
  showInTurn(() => ShowMsg('News', [], null, null, 'news'));
  showInTurn(() => openView(StarBuffView));
  const visible = () => ({
    award: Boolean(findView(CommonGetAwardView)),
    bonus: Boolean(findView(StarMessageView)),
    page: Boolean(findView(StarBuffView)),
  });

  // Two rewards were announced, so the award page must be there again after the first one is
  // destroyed.
  for (const _ of [1, 2]) {
    game.advance(3000);
    expect(visible()).toEqual({ award: true, bonus: false, page: false });
    findView(CommonGetAwardView)!.destroy();
  }
  game.advance(3000);
  expect(takeErrors()).toHaveLength(1);
  expect(shown).toEqual(['broken']);
  expect(visible()).toEqual({ award: false, bonus: true, page: false });
  findView(StarMessageView)!.destroy();
  game.advance(3000);
  // The news message now covers the scene, which keeps `StarBuffView` waiting.
  expect({ ...visible(), isCovered: isSceneCovered() }).toEqual({
    award: false,
    bonus: false,
    page: false,
    isCovered: true,
  });
  // The next one comes in the next scene, but not over another player's home.
  game.as('bob');
  enterHome(game, 'bob');
  game.advance(3000);
  expect(visible().page).toBe(false);
  enterHome(game);
  game.until(() => visible().page);
});

test('what opens by itself takes no tap from a finger that is already down', async () => {
  const game = await testGame({ star: 80 });
  game.advance(3000);
  const release = press(entryOn(controlBar(), 'star_tournament')!);
  // The pending press keeps the scene from being free, so releasing it still reaches the button
  // and opens the tournament page, which goes first.
  showInTurn(() => openView(StarBuffView));
  game.advance(1000);
  release();
  expect(game.opened(TournamentView).isOpen).toBe(true);
  closeView(TournamentView);
  game.until(() => findView(StarBuffView) !== null);
});

test('what opens by itself takes no tap that was meant for the scene', async () => {
  const game = await testGame({ star: 80 });
  game.advance(3000);
  showInTurn(() => openView(StarBuffView));
  game.until(() => findView(StarBuffView)?.isOpen === true);
  // A tap 300 ms after opening is ignored; after another 500 ms, 800 in all, the same tap closes
  // the page.
  game.advance(300);
  const { btnBack } = findView(StarBuffView)!;
  tap(btnBack);
  expect(findView(StarBuffView)!.isOpen).toBe(true);
  game.advance(500);
  tap(btnBack);
  expect(findView(StarBuffView)!.isOpen).toBe(false);
});

test('what opens by itself waits for the page that a tap has asked the server for', async () => {
  const game = await testGame({ star: 80 });
  game.advance(3000);
  // For these 1800 ms no page is visible yet, so the queue has to count the one being loaded.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'get_competitor_list' ? { kind: 'delayReply', ms: 1800 } : undefined;
  tap(entryOn(controlBar(), 'star_tournament')!);
  showInTurn(() => openView(StarBuffView));
  game.until(() => findView(TournamentView)?.isOpen === true);
  game.advance(3000);
  expect(findView(StarBuffView)).toBeNull();
  closeView(TournamentView);
  game.until(() => findView(StarBuffView) !== null);
});
