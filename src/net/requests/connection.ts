/*
 * Adds the argument and reply types of the sign-in, session, logging and command requests to the
 * shared `Requests` map, so that a 'main/sub' key determines both. It consists of types alone and
 * leaves nothing at run time.
 */
import type { EventTracking } from '#log/eventTracking';
import type { NoArgs } from '../Requests';

/**
 * This merges with the existing interface instead of replacing it. Declaring a key again elsewhere
 * with a different type is a compile error.
 */
declare module '../Requests' {
  interface Requests {
    'auth/pre_do_auth': {
      args: { channel: string; accept_compress: string[] };
      reply: { token: string; compress_method?: string };
    };
    'auth/do_auth_wx': { args: AuthRecord; reply: AuthReply };
    'session/keep_alive': { args: NoArgs; reply: { time: number; last_load_time: number } };
    'account_service/get_server_list': {
      args: NoArgs;
      reply: { server_count: number; recommand_server: number[] };
    };
    'account_service/get_account_info': { args: NoArgs; reply: { role_list: RoleRecord[] } };
    'stream/register_common': { args: NoArgs; reply: never };
    'stream/register_world_channel': { args: NoArgs; reply: never };
    'market_control/query_platform_switch': {
      args: NoArgs;
      /**
       * `onQueryPlatFormSwitch` counts a missing object or field as 0, which removes the special
       * entry; a value above 0 adds it.
       */
      reply: { market_control?: { ios_market_switch?: number } };
    };
    'social/get_block_users': { args: NoArgs; reply: { block_list: string[] } };
    'log/test_log': { args: { text: string }; reply: NoArgs };
    'log/client_log': { args: { log_list: readonly { tag: string; content: string }[] }; reply: NoArgs };
    'statistics/action': { args: { kind: string; name: string }; reply: NoArgs };
    'user/event_tracking': { args: EventTracking; reply: NoArgs };
    'qacmd/main': {
      args: { operator: string; token: string; cmd: string; sub_cmd: string; args: unknown };
      reply: { msg: string };
    };
  }
}

/** What an account signs in with: the channel's login, the device, and the role that the player chose. */
export interface AuthRecord extends ChosenRole {
  session_code: string;
  signature: string;
  rawData: string;
  /**
   * Absent when the channel reports an empty model or brand, because `sendAuth` then leaves the
   * device out.
   */
  system_info?: object;
}

/** The server or the role that the player has chosen. */
export interface ChosenRole {
  /**
   * The base channel sets at most one of these two fields, and a numeric server id wins: with 3
   * and 'rex' both stored, only `select_lsid` is sent.
   */
  select_lsid?: number;
  select_user_id?: string;
}

/** An empty reason means that the account is signed in. */
export interface AuthReply {
  reason: string;
  is_locked?: boolean;
  user_id: string;
  extra_data: string | Record<string, unknown>;
  host_id?: number;
  sdk_base_url?: string;
}

export interface RoleRecord {
  user_id: string;
  icon: string;
  name: string;
  star: number;
  gender: number;
  server_id: number;
}
