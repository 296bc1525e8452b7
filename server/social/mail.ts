import type { ItemAmount } from '#config/items';
import { mergeItems } from '#config/rules';
import { NO_SUCH_MAIL, NOTHING_TO_CLAIM } from '#config/TextId';
import { listOf, text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { toSeconds } from '#server/time/days';
import { type Mail, MailType } from '#social/mail/wire';

declare module '#server/State' {
  interface PlayerState {
    /** The oldest first. */
    mails: Mail[];
  }
}

/** Lower ids belong to the table of system mails. */
const FIRST_OWN_ID = 1_000_000;

const UNREAD = { red_state: 1, reward_state: 0 } as const;

/** "Claim all" takes the mails with a reward id. That of a list of items names no reward of the tables. */
const LISTED_REWARD = 1;

/** A letter has room for this many kinds of items. */
const MOST_KINDS = 3;

type Letter = Pick<Mail, 'title' | 'content'> &
  Partial<Pick<Mail, 'mail_type' | 'reward_id' | 'reward_list'>>;

/** Sends a player a mail that carries its own texts. It lists each kind of item once; many kinds come in several mails. */
export function postMail(actor: Actor, mail: Letter): void {
  const items = mergeItems(mail.reward_list ?? []);
  if (items.length === 0) return post(actor, mail);
  for (let i = 0; i < items.length; i += MOST_KINDS)
    post(actor, { ...mail, reward_list: items.slice(i, i + MOST_KINDS) });
}

function post({ server, player }: Actor, mail: Letter): void {
  const mail_id = Math.max(FIRST_OWN_ID, ...player.mails.map((old) => old.mail_id + 1));
  const timestamp = toSeconds(server.time.now());
  const reward_id = mail.reward_list ? LISTED_REWARD : 0;
  player.mails.push({ mail_type: MailType.SERVER, reward_id, ...mail, mail_id, timestamp, ...UNREAD });
  server.push(player.user_id, 'mail/new_mail', {});
}

/** Mail and its rewards. Every player gets each system mail once its time has come. */
export const mail: Feature = {
  newPlayer: () => ({ mails: [] }),

  gates: { email: true },

  handlers: {
    'mail/get_mail_list': (_, session) => {
      deliverSystemMails(session);
      return { mail_list: [...session.player.mails].reverse() };
    },

    'mail/see_mail': ({ mail_id }, session) => {
      if (!see(session, whole(mail_id))) throw new Refused(textReason(NO_SUCH_MAIL));
      return { mail_id };
    },

    'mail/get_mail_reward': ({ mail_id }, session) => {
      const reward_list = claim(session, whole(mail_id));
      if (!reward_list) throw new Refused(textReason(NOTHING_TO_CLAIM));
      return { mail_id, reward_list };
    },

    'mail/batch_see_mail': ({ mail_id_list }, session) => ({
      results: listOf(mail_id_list, whole).map((mail_id) => ({
        mail_id,
        ret: see(session, mail_id) ? 0 : 1,
        red_state: 0,
      })),
    }),

    'mail/batch_get_mail_reward': ({ mail_id_list }, session) => ({
      results: listOf(mail_id_list, whole).map((mail_id) => {
        const reward_list = claim(session, mail_id);
        return { mail_id, ret: reward_list ? 0 : 1, reward_list: reward_list ?? [] };
      }),
    }),
  },

  debug: {
    /** Sends the player a mail, with a reward of the tables if one is named: `mail Hello 2904`. */
    mail: (session, title, reward_id = 0) => {
      postMail(session, { title: text(title), content: text(title), reward_id: whole(Number(reward_id)) });
      return 'sent';
    },
  },
};

function deliverSystemMails({ server, player }: Actor): void {
  for (const [id, row] of Object.entries(server.table('mail/system_mail'))) {
    const mail_id = Number(id);
    if (!row || row.iBeginTime > toSeconds(server.time.now()) || find(player.mails, mail_id)) continue;
    player.mails.push({
      mail_id,
      mail_type: MailType.SYSTEM,
      title: '',
      content: '',
      timestamp: Math.max(row.iBeginTime, player.init_time),
      reward_id: row.iReward,
      ...UNREAD,
    });
  }
}

function see({ player }: Actor, mail_id: number): boolean {
  const mail = find(player.mails, mail_id);
  if (mail) mail.red_state = 0;
  return !!mail;
}

/** Returns nothing if the mail doesn't exist, has no reward, or has been claimed. */
function claim({ server, player }: Actor, mail_id: number): ItemAmount[] | undefined {
  const mail = find(player.mails, mail_id);
  const reward = mail?.reward_list ?? mail?.reward_id;
  if (!mail || !reward || mail.reward_state) return undefined;
  mail.reward_state = 1;
  return give(server, player, reward);
}

function find(mails: Mail[], id: number): Mail | undefined {
  return mails.find(({ mail_id }) => mail_id === id);
}
