import { GameLogger } from '#log/GameLogger';
import { CryptUtils } from '#util/crypt/CryptUtils';
import type { CtrlField } from './Requests';

export interface CryptInfo {
  enable: boolean;
  token: string;
}

export interface CompressInfo {
  enable: boolean;
  compress_method: string;
}

/** An outgoing request, with its fields in wire order. Unset fields are omitted. */
export interface RequestFrame {
  cmd: string;
  sub_cmd: string;
  args: unknown;
  session_id: number;
  session_code?: string;
  user_id?: string;
  /** Null when it is sent again after a reconnect. */
  ctrl: string | null;
  client_ver?: number;
  /** On a resend, the session id of the first attempt, which the server uses to deduplicate. */
  first_session_id?: number;
}

/** A received message. Pushes also carry `cmd`, `sub_cmd` and `args`. */
export interface Reply {
  session_id?: number;
  ctrl?: CtrlField;
  ret?: number | string;
  ret_details?: unknown;
  cmd?: string;
  sub_cmd?: string;
  args?: { ret?: number | string; ret_details?: unknown };
}

/** Members whose values stay out of the log. */
const SECRET = /"(session_code|signature|token|rawData|operator)":"(?:[^"\\]|\\.)*"/g;

/** Encodes outgoing requests and decodes incoming messages. */
export const SocketData = {
  /** Returns null if encryption is required but fails. */
  encode(request: RequestFrame, crypt?: CryptInfo): string | null {
    const text = JSON.stringify(request);
    // A debug command carries its token in place of the user id.
    logFrame(
      'sendRequest encoded:',
      request.cmd === 'qacmd' ? JSON.stringify({ ...request, user_id: '…' }) : text,
    );
    return crypt?.enable ? CryptUtils.encryptAES(crypt.token, text) : text;
  },

  /** Throws on a text that isn't JSON. */
  decode(data: string | ArrayBuffer, crypt?: CryptInfo, compress?: CompressInfo): Reply {
    let text = typeof data === 'string' ? data : utf16Text(data);
    if (crypt?.enable) text = CryptUtils.decryptAES(crypt.token, text);
    if (compress?.enable && compress.compress_method === 'gzip') text = CryptUtils.unCompressGZip(text);
    logFrame('socket decode data:', text);
    const value: unknown = JSON.parse(text);
    return typeof value === 'object' && value !== null ? value : {};
  },
};

/** Printing a batch of tables whole would stall the game. */
const MAX_LOGGED = 10_000;

function logFrame(title: string, text: string): void {
  if (!GameLogger.ableShowLog()) return;
  GameLogger.Log(title + text.replace(SECRET, '"$1":"…"').slice(0, MAX_LOGGED));
}

/** Binary messages hold little-endian 16-bit code units; a trailing odd byte is ignored. */
function utf16Text(data: ArrayBuffer): string {
  const view = new DataView(data);
  const codes = new Uint16Array(data.byteLength >> 1);
  for (let i = 0; i < codes.length; i++) codes[i] = view.getUint16(i * 2, true);
  return CryptUtils.smallerHandleCodePoints(codes);
}
