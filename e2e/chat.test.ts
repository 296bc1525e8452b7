import { expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { tutorialDone } from '#server/hud/guides/progress';
import { conversationOf, postChat } from '#server/social/chats/conversations';
import { SocialMessageType } from '#social/model/enums';
import { browserJourneys, withAccount } from './game';

const openGame = browserJourneys();

const SIGN_IN = [0.5, 0.8] as const;
const CHAT_BUTTON = [0.08, 0.96] as const;
const FIRST_CONVERSATION = [0.6, 0.375] as const;
const INPUT = [0.4, 0.807] as const;
const GIVE_DOG_CLAW = [
  [0.12, 0.807],
  [0.24, 0.66],
  [0.5, 0.728],
] as const;
/** The button of a gift that follows two short texts. */
const CLAIM = [0.6, 0.535] as const;

test('two players exchange a message and a gift', async () => {
  const anns = await openGame(withAccount('ann'));
  const { server, state } = anns;
  const [ann, bob] = [() => state.player('ann')!, () => state.player('bob')!];
  const messages = () => conversationOf(ann(), bob());
  state.transact(() => {
    for (const user_id of ['ann', 'bob'])
      state.addPlayer({ ...tutorialDone(server), user_id, star: 300, bag: { [T.DOG_CLAW]: 1 } });
    postChat({ server, player: bob() }, ann(), { msg_type: SocialMessageType.TEXT, content: 'Hi Ann' });
  });

  await anns.tapInTurn([SIGN_IN, CHAT_BUTTON, FIRST_CONVERSATION], () => ann().read_marks.bob === 1);
  const field = anns.page.locator('input:focus');
  while ((await field.count()) === 0) {
    let taps = 0;
    await anns.tapUntil(...INPUT, () => taps++ > 0);
  }
  await field.fill('你好 <Bob>');
  await field.press('Enter');
  await expect.poll(() => messages()[1]?.content).toBe('你好 <Bob>');
  await anns.tapInTurn(GIVE_DOG_CLAW, () => messages().length === 3);
  // One window at a time: software rendering is slow.
  await anns.page.close();

  const bobs = await openGame(withAccount('bob'));
  await bobs.tapInTurn([SIGN_IN, CHAT_BUTTON, FIRST_CONVERSATION], () => bob().read_marks.ann === 3);
  await bobs.tapUntil(...CLAIM, () => bob().bag[T.DOG_CLAW] === 2);
  expect([...anns.errors, ...bobs.errors]).toEqual([]);
});
