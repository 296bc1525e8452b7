import type { NoArgs } from '#net/Requests';
import type { AuthReply, ChosenRole } from '#net/requests/connection';

/** What every channel's auth request has. */
interface ChannelAuth extends ChosenRole {
  /** The channel's alias. */
  channel: string;
}

/** The profile in the records of channels that send it as plain fields. */
export interface ProfileFields {
  name: string;
  photo: string;
  gender: number;
  country?: string;
  province?: string;
  city?: string;
}

export interface BaiduLogin {
  session_code: string;
  data: string;
  iv: string;
  swanid: string;
  swanid_signature: string;
  is_login_sync: boolean;
  is_user_info_auth: boolean;
}

export interface ByteDanceLogin {
  session_code: string;
  rawData: string;
  anonymous_code?: string;
  signature: string;
  is_user_info_auth: boolean;
}

export interface FacebookLogin {
  player_id: string;
  session_code: string;
  photo: string;
  name: string;
  rawData: string;
  sauth_json: unknown;
}

export interface TessikLogin extends ProfileFields {
  system_info: object;
  player_id: string;
  sauth_json: object;
  session_code: string;
  rawData: string;
  scene?: number;
  via?: string;
  is_user_info_auth?: boolean;
  /** The ad that brought the player here, and the query of its link. */
  channel_extra?: object;
  query?: object;
}

declare module '#net/Requests' {
  interface Requests {
    'auth/do_auth_bd': { args: ChannelAuth & BaiduLogin; reply: AuthReply };
    'auth/do_auth_tt': { args: ChannelAuth & ByteDanceLogin; reply: AuthReply };
    'auth/do_auth_fb': { args: ChannelAuth & FacebookLogin; reply: AuthReply };
    /** `rawData` is the host's whole login result. */
    'auth/do_auth_op': { args: ChannelAuth & { pkg_name: string; rawData: string }; reply: AuthReply };
    'auth/do_auth_ts': { args: ChannelAuth & TessikLogin; reply: AuthReply };
    /** Announces a host payment that carries no order number of its own. */
    'market/prepare_pay': { args: { sn: string; [channelArg: string]: unknown }; reply: NoArgs };
    /** Only a hint: goods are delivered when the payment service confirms the order. */
    'market/pay_result': { args: { sn: string; pay_channel: string; result: 0 | 1 }; reply: NoArgs };
    /** The player has subscribed to the game's messenger bot. */
    'user/enable_fb_push': { args: NoArgs; reply: NoArgs };
  }
}
