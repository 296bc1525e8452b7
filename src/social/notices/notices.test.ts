/*
 * Drives the star, rank and hall-of-fame notices through a test game by notifications, taps and
 * advanced time. The two star tests begin with the same open bonus, and the last one asks the
 * server which notice is left.
 */
import { expect, it } from 'vitest';
import { getStarBuffConfig } from '#config/buffs';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { recordNotifications } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { enterHome } from '#testing/testHome';
import { PeekRankFameView } from './PeekRankFameView';
import { StarMessageView } from './StarMessageView';

/**
 * `states` maps the recorded notifications anew on each call, so it tells what has arrived up to
 * that moment.
 */
async function passBonus() {
  const game = await testGame({ star: 1 });
  const dialogues = recordNotifications('SET_DIALOG_AUTO_OPEN');
  // The player gets one star more than this key, and the notice is expected to show the key
  // itself.
  const star = Number(Object.keys(getStarBuffConfig())[2]);
  game.player.star = star + 1;
  notify('REQ_SYNC_BASIC_INFO');
  const view = game.opened(StarMessageView);
  expect(view.starNumText.text).toBe(`${star}`);
  return { game, view, states: () => dialogues.map(([, isOn]) => isOn) };
}

it('a rank rise waits for the bonus to be confirmed, and then hides itself', async () => {
  const { game, view, states } = await passBonus();
  notify('SHOW_RANK_CHANGED_MSG', { type: 'world_rank', rise: 5 });
  game.advance(5000);
  expect([view.msgBox2.visible, states()]).toEqual([false, [false]]);
  tap(view.btnOK);
  // The tap destroyed the first view and opened another for the rise, so it has to be looked up
  // again.
  expect([game.opened(StarMessageView).percentText1.text, states()]).toEqual(['5', [false, true]]);
  game.advance(3000);
  expect(findView(StarMessageView)).toBeNull();
});

it('dialogues resume when a scene switch takes the bonus away', async () => {
  const { game, states } = await passBonus();
  enterHome(game);
  expect(states()).toEqual([false, true]);
});

it('closing a hall-of-fame notice reports only that one as seen', async () => {
  const notice = { rank_type: 'world_pet_rank', notice_type: 'frame', peek_cur_rank: 0 } as const;
  // Differs from the first notice in `rank_type` alone, which therefore has to tell the two apart.
  const other = { ...notice, rank_type: 'world_rank' } as const;
  const game = await testGame({ fame_notices: [notice, other] });
  notify('PEEK_FAME_RANK_NOTICE_INFO', notice);
  const view = game.opened(PeekRankFameView);
  expect(view.HeadFrame.skin).toContain('fra_doghead01_4');
  tap(view.btnDone);
  game.advance(600);
  expect(game.ask('peek_rank/get_peek_fame_notice_info', {})).toEqual({ notice_list: [other] });
});
