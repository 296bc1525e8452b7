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

/** Turns a request into the text that goes out, and a received message into its reply record. */
export class SocketData {
  /**
   * Answers null when the frame had to be encrypted and couldn't be. A request that is sent again names the number that
   * it first went out under, so that the server counts it once.
   */
  static encode(
    cmd: string,
    subCmd: string,
    args: unknown,
    sessionId: number,
    sessionCode: string | undefined,
    userId: string | undefined,
    ctrl: string | null,
    clientVer: number | undefined,
    cryptInfo?: CryptInfo,
    firstId?: number,
  ): string | null {
    const text = SocketData.encodeJson(
      cmd,
      subCmd,
      args,
      sessionId,
      sessionCode,
      userId,
      ctrl,
      clientVer,
      firstId,
    );
    logFrame('sendRequest encoded:', text);
    return cryptInfo?.enable ? SocketData.encryptAES(cryptInfo.token, text) : text;
  }

  static encodeJson(
    cmd: string,
    subCmd: string,
    args: unknown,
    sessionId: number,
    sessionCode: string | undefined,
    userId: string | undefined,
    ctrl: string | null,
    clientVer: number | undefined,
    firstId?: number,
  ): string {
    return JSON.stringify({
      cmd,
      sub_cmd: subCmd,
      args: args ?? {},
      session_id: sessionId,
      session_code: sessionCode,
      user_id: userId,
      ctrl,
      client_ver: clientVer,
      first_session_id: firstId,
    });
  }

  /** Throws on a text that isn't JSON. */
  static decode(data: string | ArrayBuffer, cryptInfo?: CryptInfo, compressInfo?: CompressInfo): Reply {
    let text = typeof data === 'string' ? data : utf16Text(data);
    if (cryptInfo?.enable) text = SocketData.decryptAES(cryptInfo.token, text);
    if (compressInfo?.enable && compressInfo.compress_method === 'gzip')
      text = SocketData.unCompressGZip(text);
    logFrame('socket decode data:', text);
    return SocketData.decodeJson(text);
  }

  static decodeJson(text: unknown): Reply {
    if (typeof text !== 'string') return {};
    const value: unknown = JSON.parse(text);
    return typeof value === 'object' && value !== null ? value : {};
  }

  static encryptAES(token: string, text: string): string | null {
    return CryptUtils.encryptAES(token, text);
  }

  static decryptAES(token: string, data: string): string {
    return CryptUtils.decryptAES(token, data);
  }

  static unCompressGZip(data: string): string {
    return CryptUtils.unCompressGZip(data);
  }
}

function logFrame(title: string, text: string): void {
  if (GameLogger.ableShowLog()) GameLogger.Log(title + text.replace(SECRET, '"$1":"…"'));
}

/** Binary messages hold 16-bit code units, low byte first; an odd last byte is no character. */
function utf16Text(data: ArrayBuffer): string {
  const view = new DataView(data);
  const codes = new Uint16Array(data.byteLength >> 1);
  for (let i = 0; i < codes.length; i++) codes[i] = view.getUint16(i * 2, true);
  return CryptUtils.smallerHandleCodePoints(codes);
}
