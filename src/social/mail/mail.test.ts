/*
 * Plays the mail and message features through their real views against a test server. The tests
 * post mails or messages, tap buttons, advance the clock so that answers arrive, and compare what
 * the views show with what the player owns. Notifications for awards are intercepted, which lets a
 * test inspect them and decide when the pop-up counts as ended.
 */
import { expect, it, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { homeControl } from '#home/controlBar/homeControl';
import { openView } from '#scene/view/openView';
import { postMail } from '#server/social/mail';
import { postSystemMessage } from '#server/social/messages/post';
import { DAY } from '#server/time/days';
import { intercept, recordNotifications } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { testHome } from '#testing/testHome';
import { DAY_SECONDS } from '#util/time/durations';
import { unreadCount } from '../channels/unread';
import { MsgType } from '../model/enums';
import { getReadableTime, headingOf } from './describe';
import { isUnseen } from './EmailMgr';
import { popMessageList } from './MailCommand';
import { MailView } from './MailView';
import { MessageView } from './MessageView';

it('shows the mail button until everything has been seen and claimed', async () => {
  const game = await testHome();
  game.advance(1500);
  const entry = homeControl()!.view.boxEmail;
  const { diamond_cnt } = game.player;
  tap(entry);
  const view = game.opened(MessageView);
  const awards = intercept('COMMON_GET_AWARD');
  tap(view.btnOneClick);
  game.advance(500);
  // The rewards of all the claimed mails arrive in one notification, with four items together.
  expect(awards).toMatchObject([['COMMON_GET_AWARD', { data: { length: 4 } }]]);
  expect({
    canClaimAll: view.boxOneClick.visible,
    button: entry.visible,
    diamonds: game.player.diamond_cnt,
  }).toEqual({ canClaimAll: false, button: false, diamonds: diamond_cnt + 20 });
  // A second claim of mail 1, and one of 99, each get their own failed result and don't make the
  // whole request fail.
  expect(game.ask('mail/batch_get_mail_reward', { mail_id_list: [1, 99] })).toMatchObject({
    results: [{ ret: 1 }, { ret: 1 }],
  });
  // Claiming doesn't remove mails: both are still listed.
  expect(game.ask('mail/get_mail_list', {})).toMatchObject({ mail_list: { length: 2 } });

  // This mail has no reward, so the button can return just because the mail is unseen.
  postMail({ server: game.server!, player: game.player }, { title: 'News', content: '' });
  game.advance(500);
  expect(entry.visible).toBe(true);
});

it('claims all, whether a mail names a reward of the tables or lists its own', async () => {
  const game = await testGame({ dogfood_cnt: 0, star: 40 });
  game.skip(2.5 * DAY);
  const actor = { server: game.server!, player: game.player };
  const prize = { title: 'Prize', content: '' };
  // Six entries but four different kinds, with coins listed three times.
  const kinds = [T.COIN, T.STRENGTH, T.COIN, T.KEY, T.DOG_FOOD, T.COIN];
  postMail(actor, { ...prize, reward_list: kinds.map((type) => ({ type, amount: 300 })) });
  notify('SHOW_MESSAGE_VIEW');
  const view = game.opened(MessageView);
  expect(headingOf(view.mails.array.at(-1)!).time).toBe('3天前');
  intercept('COMMON_GET_AWARD');
  tap(view.btnOneClick);
  game.advance(500);
  // At least 300, because the other claimed mails may hold dog food as well.
  expect(game.player.dogfood_cnt).toBeGreaterThanOrEqual(300);
  // A letter shows three kinds of items, so four come in two.
  expect(game.player.mails.map(({ reward_state }) => reward_state)).toEqual([1, 1, 1, 1]);
});

it('claims the mail that is visible, once, and survives a refusal', async () => {
  const game = await testGame({ coin: 0 });
  const actor = { server: game.server!, player: game.player };
  // The body contains tags to check that they appear as written. The coin amount is above the
  // limit for flying coins, and the two amounts cover both the shortened and the full number
  // format.
  postMail(actor, {
    title: 'Sorry',
    content: '<b>plain</b>',
    reward_list: [
      { type: T.COIN, amount: 20_000 },
      { type: T.DOG_FOOD, amount: 12_400 },
    ],
  });
  notify('SHOW_MESSAGE_VIEW');
  const box = game.opened(MessageView);
  const mail = box.mails.array.find(({ title }) => title === 'Sorry')!;
  tap(box.mails.getCell(0)!);
  const view = game.opened(MailView);
  // Shows the same mail a second time. The single paragraph expected below proves that `showBody`
  // replaces the old text and doesn't add to it.
  openView(MailView, { opened: () => view.showMail(mail) });
  const amounts = (['boxReward01', 'boxReward02'] as const).map(
    (name) => view.boxReward.getChildByName(name).getChildByName('slot').getChildByName('labelNum').text,
  );
  expect({ title: view.mailTitle.text, amounts, paragraphs: view.panel.children }).toMatchObject({
    title: 'Sorry',
    amounts: ['20K', '12,400'],
    paragraphs: [{ text: '<b>plain</b>' }],
  });

  const faults = [{ kind: 'refuse' } as const];
  // `pop` hands out the one fault on the first claim and undefined after that, so the first tap is
  // refused and the second succeeds.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'get_mail_reward' ? faults.pop() : undefined);
  const awards = intercept('COMMON_GET_AWARD');
  const flights = recordNotifications('FLY_COIN');
  for (const _ of [1, 2]) {
    tap(view.btnDone);
    game.advance(500);
  }
  // The pop-up's end is played by hand, by running the callback that came with the award. This
  // must happen before coins can fly.
  (awards[0]![1] as { callback: { run(): void } }).callback.run();
  // Long enough for the last of the five bursts, which starts after 800 ms.
  game.advance(1000);
  expect({
    coins: game.player.coin,
    button: view.btnDone.label,
    flights: flights.length,
    isUnseen: isUnseen(mail),
  }).toEqual({ coins: 20_000, button: '知道了', flights: 5, isUnseen: false });
  // The server refuses a further claim and gives a reason, so the coins can't be paid twice.
  expect(game.ask('mail/get_mail_reward', { mail_id: mail.mail_id })).toHaveProperty('reason');
});

it('shows the first letters whole, with their rewards below', async () => {
  const game = await testGame();
  notify('SHOW_MESSAGE_VIEW');
  const box = game.opened(MessageView);
  for (const [i, mail] of box.mails.array.entries()) {
    tap(box.mails.getCell(i)!);
    const { panel, btnClose } = game.opened(MailView);
    // The text must fit without scrolling. The title is passed as the message, so a failure names
    // the letter.
    expect(panel.contentHeight, headingOf(mail).title).toBeLessThanOrEqual(panel.height);
    tap(btnClose);
    game.advance(500);
  }
});

it('the message tab clears the unread count and claims the paws; closing ends the entry step', async () => {
  const game = await testGame();
  game.advance(500);
  const reward = [{ type: T.DOG_CLAW, amount: 1 }];
  const pat = () =>
    postSystemMessage(game.as('bob'), game.player, { type: MsgType.touched_by_other, msg: 'pat', reward });
  // Sent before the box is open, so it stays unread and its reward waits for the tab to be chosen.
  pat();
  game.advance(500);
  expect(unreadCount()).toBe(1);
  const end = vi.fn();
  popMessageList(end);
  const view = game.opened(MessageView);
  // Arrives while the tab is visible, which takes the other path: claimed through `NEW_MSG_COME`
  // and read at once. Two paws in total show that neither message was missed or claimed twice.
  pat();
  game.advance(500);
  expect({
    messages: view.messages.array.length,
    unread: unreadCount(),
    paws: game.player.bag[T.DOG_CLAW],
  }).toEqual({ messages: 2, unread: 0, paws: 2 });
  view.closeView();
  game.advance(300);
  // The entry check waits for this callback, so it has to run once when the box closes.
  expect(end).toHaveBeenCalledOnce();
});

it('words the age of a message without gaps', async () => {
  await testGame();
  // Values on both sides of each limit. A negative age counts as "just now", 30 days are still
  // days, 31 make a month and 365 a year.
  const ages = [-5, 60, 61, 3600, ...[30, 31, 362, 365].map((days) => days * DAY_SECONDS)];
  expect(ages.map(getReadableTime).join(' ')).toBe('刚刚 刚刚 1分钟前 1小时前 30天前 1个月前 12个月前 1年前');
});
