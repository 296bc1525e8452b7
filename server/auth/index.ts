import { createHash, randomBytes, timingSafeEqual } from 'node:crypto';
import type { AuthReply, ChosenRole } from '#net/requests/connection';
import { text, whole } from '../check';
import type { Feature } from '../Feature';
import { LoginCodes } from '../hosts/LoginCodes';
import { parseJson } from '../parseJson';
import { Refused } from '../refusals';
import type { Session } from '../Session';
import type { PlayerState } from '../State';
import { keepHostProfile } from './hostProfile';

/** An account name: letters and digits of any script. A role on another game server adds `.` and its number. */
const ACCOUNT = /^[\p{L}\p{M}\p{N}_.-]{1,40}(\.\d)?$/u;
const FIRST_ACCOUNT = 'player';
/** The client signs in again by itself when it gets this reason. */
const CODE_EXPIRED = "{'status':'auth fail'}";

declare module '../State' {
  interface PlayerState {
    /** On an account's first role: the role that it played last. */
    last_role: string;
  }
}

/** A connection's first exchange turns on encryption; the second signs the player in. */
export const auth: Feature = {
  newPlayer: () => ({ last_role: '' }),

  handlers: {
    'auth/pre_do_auth': ({ accept_compress }, { protection }) => {
      const token = protection.token || randomBytes(16).toString('hex');
      const gzip = Array.isArray(accept_compress) && accept_compress.includes('gzip');
      Object.assign(protection, { token, gzip });
      return { token: Buffer.from(token).toString('base64'), ...(gzip && { compress_method: 'gzip' }) };
    },

    'auth/do_auth_wx': (record, session) => {
      if (LoginCodes.of(session.server).has(record.session_code)) return signInWithCode(record, session);
      checkLogin(record.session_code, record.signature, session);
      return signIn(session.frame.user_id ?? FIRST_ACCOUNT, record, session);
    },

    'auth/do_auth_bd': signInWithCode,
    'auth/do_auth_tt': signInWithCode,
    'auth/do_auth_fb': signInWithCode,
    'auth/do_auth_ts': signInWithCode,
    'auth/do_auth_op': (record, session) => {
      const { token } = (parseJson(text(record.rawData, 4000)) ?? {}) as { token?: unknown };
      return signInWithCode({ ...record, session_code: token }, session);
    },

    // The native shell sends the signature inside `rawData`.
    'auth/do_auth_app': (record, session) => {
      const { signature } = (parseJson(text(record.rawData)) ?? {}) as { signature?: unknown };
      checkLogin(record.session_code, signature, session);
      return signIn(text(record.player_id), record, session);
    },
  },
};

/** Signs in the account that a host's login code was issued for, whatever ids the record claims. */
function signInWithCode(record: ChosenRole & { session_code: unknown }, session: Session): AuthReply {
  const account = LoginCodes.of(session.server).redeem(record.session_code);
  if (account === undefined) throw new Refused(CODE_EXPIRED);
  return signIn(account, record, session);
}

/** Without a host's code, only this machine's test login is accepted. */
function checkLogin(sessionCode: unknown, signature: unknown, { server }: Session): void {
  const { testLogin } = server.options;
  if (testLogin && !same(sessionCode, testLogin.sessionCode)) throw new Refused(CODE_EXPIRED);
  if (!testLogin || !same(signature, testLogin.signature)) throw new Refused('the login is not valid');
}

/** Finds the chosen role among the account's own, or creates it. A login that names none gets the role played last. */
function roleOf(
  userId: string,
  { select_lsid, select_user_id }: ChosenRole,
  { server }: Session,
): PlayerState {
  const { state } = server;
  // Collections are keyed by player, so a name like `constructor` would find what every object has.
  if (!ACCOUNT.test(userId) || userId in Object.prototype) throw new Refused('no such account');
  const current = state.player(userId) ?? state.addPlayer({ user_id: userId });
  if (select_user_id) {
    const chosen = state.player(text(select_user_id));
    if (chosen?.account !== current.account) throw new Refused('no such role');
    return chosen;
  }
  if (select_lsid === undefined) return state.player(current.last_role) ?? current;
  if (select_lsid === current.lsid) return current;
  const lsid = whole(select_lsid, 0, server.serverCount - 1);
  for (const role of state.allPlayers())
    if (role.account === current.account && role.lsid === lsid) return role;
  const user_id = `${current.account}.${lsid}`;
  if (state.player(user_id)) throw new Refused('another account has the name of this role');
  return state.addPlayer({ user_id, account: current.account, lsid });
}

/** A player has one connection: an earlier one is notified and closed. */
function signIn(userId: string, record: ChosenRole, session: Session): AuthReply {
  const player = roleOf(userId, record, session);
  keepHostProfile(player, record, session.server);
  for (const other of session.server.sessionsOf(player.user_id)) {
    if (other === session) continue;
    other.endStream('common', 'replace_stream');
    other.close();
  }
  session.signIn(player);
  const { user_id, account, lsid } = player;
  const first = session.server.state.player(account);
  if (first) first.last_role = user_id;
  return {
    reason: '',
    user_id,
    extra_data: { ip: session.connection.address, aid: numberOf(account), urs: account, is_anonymous: false },
    host_id: lsid,
    sdk_base_url: '/sdk',
  };
}

const digest = (text: string) => createHash('sha256').update(text).digest();

/** The billing service identifies accounts by integers. */
const numberOf = (account: string): number => digest(account).readUInt32BE() >>> 1;

function same(given: unknown, expected: string): boolean {
  return typeof given === 'string' && timingSafeEqual(digest(given), digest(expected));
}
