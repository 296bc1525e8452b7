import { gzipSync } from 'node:zlib';
import { decryptFrame, encryptFrame } from '#util/crypt/sessionCipher';
import { parseJson } from './parseJson';
import { isRecord } from './saving/shape';

/** A request whose envelope has been checked. Its handler checks the contents of `args`. */
export interface Frame {
  cmd: string;
  sub_cmd: string;
  args: Record<string, unknown>;
  session_id: number;
  /** Only on a resent request: the session id that it was first sent with. */
  first_session_id?: number;
  session_code?: string;
  user_id?: string;
}

/** A connection's encryption and compression, as agreed in its first exchange. */
export interface Protection {
  token: string;
  gzip: boolean;
}

const LONGEST_NAME = 200;

/** Decodes and checks a request. Returns undefined if it is invalid. */
export function readFrame(data: string, { token }: Protection): Frame | undefined {
  try {
    const frame = parseJson(isPlain(data) || !token ? data : decryptFrame(token, data));
    return isFrame(frame) ? frame : undefined;
  } catch {
    return undefined;
  }
}

/** Frames that the client sent before it had the token are not encrypted. */
export function isPlain(data: string): boolean {
  return data.startsWith('{');
}

/** Writes a reply: compressed first, encrypted last. */
export function writeReply(reply: object, { token, gzip }: Protection): string {
  let text = JSON.stringify(reply);
  if (gzip) text = gzipSync(escaped(text)).toString('base64');
  return token ? encryptFrame(token, text) : text;
}

/** The client reads inflated bytes as characters, so all of them must be ASCII. */
function escaped(json: string): string {
  return json.replace(/[\u0080-\uffff]/g, (char) => `\\u${char.charCodeAt(0).toString(16).padStart(4, '0')}`);
}

function isFrame(value: unknown): value is Frame {
  if (!isRecord(value)) return false;
  const { cmd, sub_cmd, args, session_id, first_session_id = session_id, session_code, user_id } = value;
  return (
    isRecord(args) &&
    [cmd, sub_cmd, user_id ?? ''].every((name) => typeof name === 'string' && name.length <= LONGEST_NAME) &&
    [session_id, first_session_id].every(Number.isSafeInteger) &&
    typeof (session_code ?? '') === 'string'
  );
}
