import { createHash, randomBytes, timingSafeEqual } from 'node:crypto';
import type { AuthReply, ChosenRole } from '#net/requests/connection';
import { text, whole } from '../check';
import type { Feature } from '../Feature';
import { Refused } from '../refusals';
import type { Session } from '../Session';
import type { PlayerState } from '../State';

/** What an account may be called. */
const ACCOUNT = /^[\w.-]{1,40}$/;
const FIRST_ACCOUNT = 'player';

/** The first exchange on a line protects it; the second one signs the account in. */
export const auth: Feature = {
  handlers: {
    'auth/pre_do_auth': ({ accept_compress }, { protection }) => {
      const token = protection.token || randomBytes(16).toString('hex');
      const gzip = Array.isArray(accept_compress) && accept_compress.includes('gzip');
      Object.assign(protection, { token, gzip });
      return { token: Buffer.from(token).toString('base64'), ...(gzip && { compress_method: 'gzip' }) };
    },

    'auth/do_auth_wx': (record, session) => {
      checkLogin(record.session_code, record.signature, session);
      return signIn(roleOf(session.frame.user_id ?? FIRST_ACCOUNT, record, session), session);
    },

    // The shell's proof of the account holds its signature.
    'auth/do_auth_app': (record, session) => {
      const { signature } = JSON.parse(text(record.rawData)) as { signature?: string };
      checkLogin(record.session_code, signature, session);
      return signIn(roleOf(text(record.player_id), record, session), session);
    },
  },
};

/** The only way in without a channel's own servers: credentials from this machine's settings. */
function checkLogin(sessionCode: unknown, signature: unknown, { server }: Session): void {
  const { testLogin } = server.options;
  if (!testLogin || !same(sessionCode, testLogin.sessionCode) || !same(signature, testLogin.signature)) {
    throw new Refused('the login is not valid');
  }
}

/** Finds the chosen role among the account's own, or starts one. */
function roleOf(
  userId: string,
  { select_lsid, select_user_id }: ChosenRole,
  { server }: Session,
): PlayerState {
  const { state } = server;
  if (!ACCOUNT.test(userId)) throw new Refused('no such account');
  const current = state.player(userId) ?? state.addPlayer({ user_id: userId });
  if (select_user_id) {
    const chosen = state.player(text(select_user_id));
    if (chosen?.account !== current.account) throw new Refused('no such role');
    return chosen;
  }
  if (select_lsid === undefined || select_lsid === current.lsid) return current;
  const lsid = whole(select_lsid, 0, server.serverCount - 1);
  for (const role of state.allPlayers())
    if (role.account === current.account && role.lsid === lsid) return role;
  return state.addPlayer({ user_id: `${current.account}.${lsid}`, account: current.account, lsid });
}

/** One line per player: whoever was there before is told, and loses the line. */
function signIn(player: PlayerState, session: Session): AuthReply {
  for (const other of session.server.sessionsOf(player.user_id)) {
    if (other === session) continue;
    other.endStream('common', 'replace_stream');
    other.line.close();
  }
  session.signIn(player);
  const { user_id, account, lsid } = player;
  return {
    reason: '',
    user_id,
    extra_data: { ip: session.line.address, aid: numberOf(account), urs: account, is_anonymous: false },
    host_id: lsid,
    sdk_base_url: '/sdk',
  };
}

const digest = (value: unknown) => createHash('sha256').update(String(value)).digest();

/** The billing side knows accounts by whole numbers. */
const numberOf = (account: string): number => digest(account).readUInt32BE() >>> 1;

function same(given: unknown, expected: string): boolean {
  return timingSafeEqual(digest(given), digest(expected));
}
