import { ecb } from '@noble/ciphers/aes.js';
import { gzipSync, strToU8 } from 'fflate';
import { stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { parseJSON } from '../json';
import { charMap, charsOf, fromBase64, toBase64, utf8Bytes, utf8Text } from './bytes';
import { inflate } from './inflate';
import { rsaDecrypt, rsaEncrypt } from './rsa';
import { decryptFrame, encryptFrame, keyIV } from './sessionCipher';

declare module '#engine/kernel/Events' {
  interface Events {
    /** Received data was neither decodable nor plain JSON, or a frame couldn't be encrypted. */
    EVENT_CRYPT_ERROR: [];
  }
}

/** A dummy reply that matches no request, substituted for an unreadable one. */
const NO_REPLY = '{"ret":{},"session_id":-1,"ctrl":""}';

/** Encryption and compression of strings. A "byte text" has one character per byte. */
export class CryptUtils {
  static readonly charMap = charMap;

  static KeyIV(token: string): { key: Uint8Array; iv: Uint8Array } {
    return keyIV(token);
  }

  /** Returns null on failure, so that a secret is never sent unencrypted. */
  static encryptAES(token: string, text: string): string | null {
    try {
      return encryptFrame(token, text);
    } catch (error) {
      GameLogger.LogError(`AESEncrypt failed: ${error}`);
      stage.event('EVENT_CRYPT_ERROR');
      return null;
    }
  }

  /** Plain JSON passes through; anything else that can't be decrypted becomes `NO_REPLY`. */
  static decryptAES(token: string, data: string): string {
    try {
      return decryptFrame(token, data);
    } catch {
      return notEncrypted('decryptAES', data, NO_REPLY);
    }
  }

  static decryptAESECB(key: string, data: string): string {
    try {
      return utf8Text(ecb(utf8Bytes(key)).decrypt(fromBase64(data)));
    } catch {
      return notEncrypted('decryptAESECB', data, '{}');
    }
  }

  static atob(text: string): string {
    return charsOf(fromBase64(text));
  }

  static btoa(text: string): string {
    return toBase64(bytesOf(text));
  }

  /** Inflates to one character per byte, so the sender must escape non-ASCII characters. */
  static unCompressGZip(data: string): string {
    try {
      return charsOf(inflate(fromBase64(data)), 4096);
    } catch {
      if (isJson(data)) return data;
      GameLogger.LogError('unCompressGZip failed');
      stage.event('EVENT_CRYPT_ERROR');
      return '{}';
    }
  }

  /** Compresses a text for local storage. */
  static CompressGZipStr(text: string): string {
    return toBase64(gzipSync(strToU8(encodeURIComponent(text))));
  }

  /** The inverse of `CompressGZipStr`; throws on invalid data. */
  static unCompressGZipStr(data: string, step = 4096): string {
    return decodeURIComponent(charsOf(inflate(fromBase64(data)), step));
  }

  static smallerHandleCodePoints(codes: ArrayLike<number>, step = 8192): string {
    return charsOf(codes, step);
  }

  /** Returns an empty string on failure, as `decryptRSA` does. */
  static encryptRSA(publicKey: string, text: string): string {
    return orEmpty('encryptRSA', () => toBase64(rsaEncrypt(publicKey, utf8Bytes(text))));
  }

  static decryptRSA(privateKey: string, data: string): string {
    return orEmpty('decryptRSA', () => utf8Text(rsaDecrypt(privateKey, fromBase64(data))));
  }
}

/** Handles data that failed to decrypt. Only its size is logged, since it may contain credentials. */
function notEncrypted(helper: string, data: string, substitute: string): string {
  GameLogger.LogError(`${helper} failed: ${data.length} characters`);
  if (isJson(data)) return data;
  GameLogger.LogError('decryptAES failed then json parse failed');
  stage.event('EVENT_CRYPT_ERROR');
  return substitute;
}

function isJson(text: string): boolean {
  return parseJSON(text) !== undefined;
}

function bytesOf(text: string): Uint8Array {
  const bytes = new Uint8Array(text.length);
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i);
    if (code > 255) {
      throw new Error(
        "'btoa' failed: The string to be encoded contains characters outside of the Latin1 range.",
      );
    }
    bytes[i] = code;
  }
  return bytes;
}

function orEmpty(helper: string, run: () => string): string {
  try {
    return run();
  } catch (error) {
    GameLogger.LogError(`${helper} failed: ${error}`);
    return '';
  }
}
