import { gzipSync } from 'node:zlib';
import { decryptFrame, encryptFrame } from '#util/crypt/sessionCipher';

/** A request as it came; nothing about it is certain but its form. */
export interface Frame {
  cmd: string;
  sub_cmd: string;
  args: Record<string, unknown>;
  session_id: number;
  /** Under what number a request that is sent again went out first. */
  first_session_id?: number;
  session_code?: string;
  user_id?: string;
}

/** How a line is protected, as agreed on in its first exchange. */
export interface Protection {
  token: string;
  gzip: boolean;
}

/** Reads a request; undefined when it is none. */
export function readFrame(data: string, { token }: Protection): Frame | undefined {
  try {
    const frame: unknown = JSON.parse(isPlain(data) || !token ? data : decryptFrame(token, data));
    return isFrame(frame) ? frame : undefined;
  } catch {
    return undefined;
  }
}

/** What the client sent before it had the token is still in clear. */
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
  const frame = value as Partial<Frame> | null;
  return (
    typeof frame === 'object' &&
    frame !== null &&
    typeof frame.cmd === 'string' &&
    typeof frame.sub_cmd === 'string' &&
    typeof frame.args === 'object' &&
    frame.args !== null &&
    Number.isSafeInteger(frame.session_id)
  );
}
