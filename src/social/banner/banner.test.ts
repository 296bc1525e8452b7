/*
 * Checks the banner from its feeders to its label. The tests start a game, send messages by server
 * push, by notification or straight into the queue, move the clock on, and compare what the view
 * shows or what was notified.
 */
import { expect, it } from 'vitest';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { findView } from '#scene/view/openView';
import type { BannerMessage } from '#scene/view/ViewCommand';
import { recordNotifications } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { useTables } from '#testing/testTables';
import { FakeCalloutMgr } from './FakeCalloutMgr';
import { RollScreenDataCollection } from './RollScreenDataCollection';
import { RollScreenMsgView } from './RollScreenMsgView';

const text = (text: string): BannerMessage => ({ type: 'text', meta: { text } });
/**
 * Grade 7 and kind 1003 are known to the tables. The ratio is in hundredths of a percent and is
 * rounded down, so 9050 reads as 90%.
 */
const dog = (player_id: string, type = 1003): BannerMessage => ({
  type: 'pet_box',
  meta: { pet_info: { evaluate: '7', type, race_ratio: 9050 }, talker_info: { name: 'Bob', player_id } },
});

it('scrolls each message in turn, equal ones too, skips an unknown dog, and then hides', async () => {
  const game = await testGame({ star: 300 });
  game.server!.pushToAll('msg/roll_screen_msg', { text: 'again' }, 'common');
  game.until(() => findView(RollScreenMsgView)?.visible === true);
  const view = findView(RollScreenMsgView)!;
  // The banner is already visible, so these wait in the queue until the running message ends. The
  // undefined one queues nothing; it only asks the banner to start, which a visible one ignores.
  for (const message of [text('again'), dog('bob', 9999), undefined, dog('bob')])
    notify('TRIGGER_ROLLSCREEN_MSG', message);
  const shown = [view.tipLabel.text];
  // The view has listened since its init, so its own handler has already put up the next message,
  // or hidden the view, when this one reads the label.
  view.tipLabel.on('EVENT_ROLL_FINISH', view, () => view.visible && shown.push(view.tipLabel.text));
  game.advance(40_000);
  expect([shown, view.visible]).toEqual([['again', 'again', '恭喜Bob开出了SSS级哈士奇，纯度90%！'], false]);
});

it('a full queue drops the oldest message of others, and moves the player’s own ahead', async () => {
  await testGame();
  const queue = RollScreenDataCollection.getInstance();
  const others = Array.from({ length: 20 }, (_, i) => text(`${i}`));
  for (const message of [...others, dog(playerId())]) queue.addMsg(message);
  // 21 messages exceed the 20 that may wait: the player's own goes first, message 0 is dropped,
  // and 1 + 19 remain.
  expect(queue.pendingMsg).toEqual([dog(playerId()), ...others.slice(1)]);
});

// With an interval of 30 seconds, ticks at 30 and 60 fall within the 61 seconds. A beginner has
// fewer than 300 stars, so 300 itself gets none.
it.each([
  [299, 2],
  [300, 0],
])('a player with %i stars gets %i different tips a minute, and no invented news', async (star, count) => {
  const game = await testGame({ star });
  const sent = recordNotifications('TRIGGER_ROLLSCREEN_MSG');
  game.advance(61_000);
  expect(sent).toMatchObject(Array(count).fill(['TRIGGER_ROLLSCREEN_MSG', { type: 'tip' }]));
  expect(new Set(sent.map((one) => JSON.stringify(one))).size).toBe(count);
});

it('invents news for a type that has an interval', async () => {
  const game = await testGame({ star: 300 });
  // The tables leave nothing to chance. The interval is exactly 2 seconds, the text of kind 2
  // weighs 0 for type 1, and grade S weighs 0, so the draw passes on to SS.
  useTables({
    ...Object.fromEntries([...game.options.tables!].map(([name, { content }]) => [name, content])),
    'callout/variates': { CALLOUT_INTERVAL_1: { cValue: [2, 2] } },
    'callout/textset': {
      1: { iKind: 2, iWeight: 1e6, iTextID: 62200031 },
      2: { iKind: 1, iWeight: 1e6, iTextID: 62200030 },
    },
    'name/random_name': { 300001: { cCN: '糯米', cEng: '', cTraCN: '' } },
    'dog/quality': { S: { iFrequency: 0 }, SS: { iFrequency: 1e6 } },
    'dog/kind': { 1: { iFrequency: 1e6, iKindTextID: 62200033 } },
  });
  const sent = recordNotifications('TRIGGER_ROLLSCREEN_MSG');
  // The instance may exist since the scene was entered, when the table had no interval, so the
  // timers are armed again by hand. They fire at 2 and 4 seconds, hence two messages within 4100
  // ms.
  FakeCalloutMgr.getInstance().runTimer();
  game.advance(4100);
  expect(sent).toEqual(Array(2).fill(['TRIGGER_ROLLSCREEN_MSG', text('恭喜糯米开出了SS级柯基！')]));
});
