/*
 * Follows a conversation from both ends, with taps in the browser and checks on the server's
 * state. Bob's greeting is put there first. Ann reads it, answers and sends a gift, then Bob reads
 * the conversation and takes the gift.
 */
import { expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { tutorialDone } from '#server/hud/guides/progress';
import { conversationOf, postChat } from '#server/social/chats/conversations';
import { SocialMessageType } from '#social/model/enums';
import { browserJourneys, greeted, SIGN_IN, withAccount } from './game';

const openGame = browserJourneys();

/** The bar's chat button and the hub's tab of conversations have the same name. */
const toChatWith = (name: string) => [SIGN_IN, name, 'btn_chat'];

test('two players exchange a message and a gift', async () => {
  const anns = await openGame(withAccount('ann'));
  const { server, state } = anns;
  // These are functions because requests replace the players' states, so a stored object would go
  // stale.
  const [ann, bob] = [() => state.player('ann')!, () => state.player('bob')!];
  const messages = () => conversationOf(ann(), bob());
  state.transact(() => {
    for (const user_id of ['ann', 'bob'])
      state.addPlayer({
        ...greeted(),
        ...tutorialDone(server),
        user_id,
        name: user_id,
        star: 300,
        bag: { [T.DOG_CLAW]: 1 },
      });
    postChat({ server, player: bob() }, ann(), { msg_type: SocialMessageType.TEXT, content: 'Hi Ann' });
  });

  await anns.tapUntil(toChatWith('bob'), () => ann().read_marks.bob === 1);
  await anns.write('input_content', '你好 <Bob>');
  await expect.poll(() => messages()[1]?.content).toBe('你好 <Bob>');
  // The claw's slot shows how many Ann has.
  await anns.tapUntil(['x1', 'clawText', 'btnMore'], () => messages().length === 3);
  // One window at a time: software rendering is slow.
  await anns.page.close();

  const bobs = await openGame(withAccount('bob'));
  // Three messages are read by now: the greeting, Ann's answer and the gift.
  await bobs.tapUntil(toChatWith('ann'), () => bob().read_marks.ann === 3);
  // Bob started with one claw, so the gift makes it two.
  await bobs.tapUntil(['dautBtn'], () => bob().bag[T.DOG_CLAW] === 2);
  expect([...anns.errors, ...bobs.errors]).toEqual([]);
});
