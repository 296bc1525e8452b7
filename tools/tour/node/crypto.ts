/*
 * Offers hashes, HMACs and random values in the manner of Node, on top of noble and the page's Web
 * Crypto. Input passes through `toBuffer`, so a string counts as its UTF-8 bytes, and byte results
 * are `PageBuffer` objects.
 */
import { hmac } from '@noble/hashes/hmac.js';
import { md5 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { toBuffer } from './buffer';

const HASHES = { md5, sha256 };
type Algorithm = keyof typeof HASHES;

class Hash {
  /**
   * Plain hashes and HMACs both have this shape, so one class wraps either.
   */
  constructor(private readonly state: { update(data: Uint8Array): unknown; digest(): Uint8Array }) {}

  update(data: string | Uint8Array): this {
    this.state.update(toBuffer(data));
    return this;
  }

  digest(encoding?: 'hex' | 'base64'): string | Uint8Array {
    const bytes = toBuffer(this.state.digest());
    return encoding ? bytes.toString(encoding) : bytes;
  }
}

export const createHash = (algorithm: Algorithm) => new Hash(HASHES[algorithm].create());
export const createHmac = (algorithm: Algorithm, key: string | Uint8Array) =>
  new Hash(hmac.create(HASHES[algorithm], toBuffer(key)));
export const randomBytes = (count: number) => toBuffer(crypto.getRandomValues(new Uint8Array(count)));
export const randomUUID = () => crypto.randomUUID();
export { equalBytes as timingSafeEqual } from '@noble/ciphers/utils.js';
