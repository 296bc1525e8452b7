/*
 * Brings the social screens into a fixed state, one function per named stop, for the tour tool to
 * run. A stop starts a game of its own, prepares what the screen should show, opens it by a
 * notification or a tap, and waits until it has opened or its animation has got far enough. The
 * mail stops share one helper, which takes its texts in the tour's language.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { textReason } from '#server/refusals';
import { postMail } from '#server/social/mail';
import { postSystemMessage } from '#server/social/messages/post';
import type { TourLanguage, TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { BottleMsgView } from './bottle/BottleMsgView';
import { FollowListView } from './follows/FollowListView';
import { MailView } from './mail/MailView';
import { MessageView } from './mail/MessageView';
import { MsgType } from './model/enums';
import { PeekRankFameView } from './notices/PeekRankFameView';
import { AttentionView } from './picker/AttentionView';

/**
 * Posts the mail before the box is opened, so that the view has it to list. Returns the game and
 * the view, for stops that go on from there.
 */
async function openMessageBox(language: TourLanguage) {
  const game = await tourGame({ star: 60 });
  const mail =
    language === 'en'
      ? { title: 'Maintenance on Sunday', content: 'Back by noon.' }
      : { title: '周日停服维护', content: '中午前恢复。' };
  postMail({ server: game.server!, player: game.player }, mail);
  notify('SHOW_MESSAGE_VIEW');
  const view = await game.opened(MessageView);
  await game.advance(300);
  return { game, view };
}

export default {
  'chat/picker': async () => {
    const game = await tourGame({ star: 60 });
    notify('SHOW_ATTENTION_VIEW', { item: T.DOG_CLAW, type: 'give' });
    await game.opened(AttentionView);
    await game.advance(300);
  },

  'chat/follows': async () => {
    // One followed player is also blocked, so the list has to deal with both at once.
    const game = await tourGame({
      star: 60,
      follows: ['neighbour3', 'neighbour18', 'neighbour40'],
      blocked: ['neighbour40'],
    });
    game.as('neighbour18');
    notify('SHOW_FOLLOW_LIST');
    // The tab exists only once the view has opened, hence the await inside the tap.
    tap((await game.opened(FollowListView)).tabFollowing);
    await game.advance(500);
  },

  'chat/mailbox': async (language) => {
    await openMessageBox(language);
  },

  'chat/mail': async (language) => {
    const { game, view } = await openMessageBox(language);
    // The row is found by the mail's id, so the tap doesn't depend on the order of the list. A
    // mail with id 2 has to be there.
    tap(view.mails.getCell(view.mails.array.findIndex(({ mail_id }) => mail_id === 2))!);
    await game.opened(MailView);
  },

  'chat/messages': async (language) => {
    const { game, view } = await openMessageBox(language);
    // Both messages are sent while the box is already open, and the tab that is tapped afterwards
    // shows them.
    game.as('neighbour9').request('msg/send_bottle_msg', { playerId: game.userId, msg: '今天也要开心呀' });
    const reward = [{ type: T.DOG_CLAW, amount: 1 }];
    const msg = textReason(62100034);
    postSystemMessage(game.as('neighbour4'), game.player, { type: MsgType.touched_by_other, msg, reward });
    tap(view.rightTab);
    await game.advance(11_000);
  },

  'chat/bottle': async () => {
    const game = await tourGame({ star: 60 });
    notify('TRIGGER_BOTTLE', { type: 'specific', name: 'Biscuit', playerId: 'neighbour9' });
    await game.opened(BottleMsgView);
  },

  'chat/notices/banner': async () => {
    const game = await tourGame({ star: 60 });
    await game.advance(33_000);
    notify('SHOW_RANK_CHANGED_MSG', { type: 'world_rank', rise: 12 });
    // The stop awaits no view for this notice, so a fixed time decides which moment of it is seen.
    // The star notice works the same way.
    await game.advance(900);
  },

  'chat/notices/star': async () => {
    const game = await tourGame({ star: 60 });
    notify('SHOW_STAR_BUFF_MSG', { star: 100, percent: 25 });
    await game.advance(1200);
  },

  'chat/notices/fame': async () => {
    const game = await tourGame({ star: 60 });
    notify('PEEK_FAME_RANK_NOTICE_INFO', { rank_type: 'world_rank', notice_type: 'frame', peek_cur_rank: 0 });
    await game.opened(PeekRankFameView);
  },
} satisfies TourStops;
