/*
 * Each function sends one mail request and writes the outcome into the `EmailMgr` singleton when
 * the reply arrives, so the stored mails stay unchanged until then. Seeing a mail sets `red_state`
 * to 0, and claiming its reward sets `reward_state` to 1. The batch replies carry one result per
 * mail, and a mail that failed keeps its state. Claimed rewards go out through `COMMON_GET_AWARD`.
 */
import { isAdultDogItem } from '#config/items';
import { notify } from '#core/GameFacade';
import { Handler, type Node } from '#engine';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import type { ReplyOf } from '#net/Requests';
import { EmailMgr } from './EmailMgr';

export function sendReqGetMailList(options = {}): void {
  const mails = EmailMgr.getInstance();
  GameMessageMgr.ask('mail/get_mail_list', {}, ({ mail_list }) => mails.setMailList(mail_list), options);
}

export function sendReqSeeMail(mail_id: number): void {
  const mails = EmailMgr.getInstance();
  GameMessageMgr.ask('mail/see_mail', { mail_id }, () => mails.update([mail_id], { red_state: 0 }), quietly);
}

export function sendReqGetMailReward(mail_id: number, hold: Node): void {
  const mails = EmailMgr.getInstance();
  const claimed = ({ reward_list }: ReplyOf<'mail/get_mail_reward'>) => {
    mails.update([mail_id], { reward_state: 1 });
    // The mail is already marked as claimed here, but `UPDATE_MESG_REWARD_STATE` waits until the
    // receiver of the award notification runs this callback.
    const callback = Handler.once(mails, () => notify('UPDATE_MESG_REWARD_STATE', mail_id));
    notify('COMMON_GET_AWARD', { data: reward_list, with_bg: true, callback });
  };
  GameMessageMgr.ask('mail/get_mail_reward', { mail_id }, claimed, { hold, needReSend: true });
}

export function sendReqBatchSeeMail(mail_id_list: number[]): void {
  const mails = EmailMgr.getInstance();
  GameMessageMgr.ask('mail/batch_see_mail', { mail_id_list }, ({ results }) => {
    const seen = results.filter(({ ret, red_state }) => ret === 0 && red_state === 0);
    mails.update(
      seen.map(({ mail_id }) => mail_id),
      { red_state: 0 },
    );
  });
}

/** Shows all items in one pop-up, and then each dog in its own. */
export function sendReqBatchGetEmailReward(mail_id_list: number[], hold: Node): void {
  const mails = EmailMgr.getInstance();
  const claimed = ({ results }: ReplyOf<'mail/batch_get_mail_reward'>) => {
    const done = results.filter(({ ret }) => ret === 0);
    const items = done.flatMap(({ reward_list }) => reward_list);
    const dogs = items.filter(({ type }) => isAdultDogItem(type));
    // Items A, dog B, C and dog D give three pop-ups: [A, C], [B] and [D]. `includes` compares
    // objects, not types, so two dogs of the same type still get one each.
    for (const data of [items.filter((item) => !dogs.includes(item)), ...dogs.map((dog) => [dog])])
      notify('COMMON_GET_AWARD', { data, with_bg: true });
    mails.update(
      done.map(({ mail_id }) => mail_id),
      { reward_state: 1 },
    );
  };
  GameMessageMgr.ask('mail/batch_get_mail_reward', { mail_id_list }, claimed, {
    hold,
    needReSend: true,
  });
}
