import { expect, it } from 'vitest';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import type { ChannelMessage } from '#player/records/Messages';
import { testGame } from '#testing/testGame';

const { CAT_CLAW } = ITEM_PROP_TYPE;

function message(index: number, more: Partial<ChannelMessage> = {}): ChannelMessage {
  const sender = { player_id: '7', name: 'Ben', icon: '', gender: 1, star: 9, month_card_lv: 0 };
  return { index, type: 'bottle_msg', msg: `message ${index}`, ...sender, ...more };
}

it('loads the newest messages at login, fetches older ones, and claims an attached reward once', async () => {
  const sys = Array.from({ length: 130 }, (_, i) => message(i + 1));
  sys[119] = message(120, { type: 'touched_by_other', reward: [{ type: CAT_CLAW, amount: 2 }] });
  const game = await testGame({ messages: { sys } });
  const { messages, bag } = PlayerProxy.getCurPlayerProxy();
  const held = () => messages.messageData.sys!;
  expect([held().curIndex, held().len, held().list.length, held().list[0]?.index]).toEqual([
    130, 130, 100, 130,
  ]);

  notify('REQ_GET_CHANNEL_INFO', { channel: 'sys', offset: 30, len: 20 });
  game.until(() => held().list.length === 120);
  expect(held().list.at(-1)?.index).toBe(11);

  const claim = () => notify('REQ_GET_CHANNEL_REWARD', { channel: 'sys', indexes: [120] });
  claim();
  claim();
  game.until(() => bag.getItemAmount(CAT_CLAW) > 0);
  game.advance(2000);
  const claimed = held().list.find(({ index }) => index === 120);
  expect([bag.getItemAmount(CAT_CLAW), claimed?.state]).toEqual([2, 1]);
});
