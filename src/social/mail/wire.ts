import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import type { NoArgs } from '#net/Requests';
import type { ParsedContent } from '#ui/rule/renderParsedContent';

export enum MailType {
  /** Its texts and its reward are in the table `mail/system_mail`. */
  SYSTEM = 1,
  /** About a payment. It is listed without reward marks. */
  CHARGE,
  /** It carries its own texts and reward. */
  SERVER,
}

export interface Mail {
  mail_id: number;
  mail_type: MailType;
  title: string;
  content: string;
  /** In seconds. */
  timestamp: number;
  /** 1 until it has been seen. */
  red_state: 0 | 1;
  /** 1 once its reward has been claimed. */
  reward_state: 0 | 1;
  /** 0 for none. With a `reward_list`, that is the reward. */
  reward_id: number;
  reward_list?: ItemAmount[];
}

export interface SystemMailRow {
  cTitle: string;
  /** When it is sent, in seconds; 0 for the day on which a player joins. */
  iBeginTime: number;
  cHead: string;
  cParseContent: readonly ParsedContent[];
  cFoot: string;
  /** 0 for none. */
  iReward: number;
}

/** The outcome for one mail of a batch. A `ret` of 0 is success. */
interface Result {
  ret: number;
  mail_id: number;
}

declare module '#config/Tables' {
  interface Tables {
    'mail/system_mail': Rows<SystemMailRow>;
  }
}

declare module '#net/Requests' {
  interface Requests {
    'mail/get_mail_list': { args: NoArgs; reply: { mail_list: Mail[] } };
    'mail/see_mail': { args: { mail_id: number }; reply: { mail_id: number } };
    'mail/get_mail_reward': {
      args: { mail_id: number };
      reply: { mail_id: number; reward_list: ItemAmount[] };
    };
    'mail/batch_see_mail': {
      args: { mail_id_list: number[] };
      reply: { results: (Result & { red_state: 0 | 1 })[] };
    };
    'mail/batch_get_mail_reward': {
      args: { mail_id_list: number[] };
      reply: { results: (Result & { reward_list: ItemAmount[] })[] };
    };
  }

  interface Pushes {
    /** A mail has arrived. The next list has it. */
    'mail/new_mail': NoArgs;
  }
}
