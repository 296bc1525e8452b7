import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { type Mail, MailType, type SystemMailRow } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The list or the state of a mail has changed. The body is whether any mail needs attention. */
    SHOW_MAIL_BOX_ENTRY: boolean;
  }
}

/** The player's mail, in the server's order. */
export class EmailMgr {
  static readonly getInstance = perPlayer(() => new EmailMgr());

  /** Undefined until it has been loaded. */
  mail_list?: readonly Mail[];

  /** Drops the system mails that the table no longer has. */
  setMailList(mails: readonly Mail[]): void {
    this.mail_list = mails.filter((mail) => mail.mail_type !== MailType.SYSTEM || systemRowOf(mail));
    this.checkMailBoxShow();
  }

  update(ids: readonly number[], state: { red_state: 0 } | { reward_state: 1 }): void {
    for (const mail of this.mail_list ?? []) if (ids.includes(mail.mail_id)) Object.assign(mail, state);
    this.checkMailBoxShow();
  }

  idsOf(test: (mail: Mail) => boolean): number[] {
    return this.mail_list?.filter(test).map(({ mail_id }) => mail_id) ?? [];
  }

  emailEntryShow(): boolean {
    return this.mail_list?.some((mail) => isUnseen(mail) || canReceiveReward(mail)) ?? false;
  }

  private checkMailBoxShow(): void {
    notify('SHOW_MAIL_BOX_ENTRY', this.emailEntryShow());
  }
}

export function systemRowOf({ mail_id, mail_type }: Mail): SystemMailRow | undefined {
  return mail_type === MailType.SYSTEM ? getGeneralConfig('mail/system_mail')?.[mail_id] : undefined;
}

/** 0 for none. */
export function rewardIdOf(mail: Mail): number {
  return systemRowOf(mail)?.iReward ?? mail.reward_id;
}

export function hasReward(mail: Mail): boolean {
  return rewardIdOf(mail) !== 0 || !!mail.reward_list;
}

export function canReceiveReward(mail: Mail): boolean {
  return mail.reward_state === 0 && hasReward(mail);
}

export function isUnseen({ red_state }: Mail): boolean {
  return red_state === 1;
}
