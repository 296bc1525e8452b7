/*
 * Checks `CryptUtils` against Node's own crypto and zlib, so that an error made alike in both
 * directions can't go unnoticed. The other cases fix what happens to bad input: some helpers
 * return a substitute and raise `EVENT_CRYPT_ERROR`, some return an empty string, and others
 * throw.
 */
import {
  constants,
  createCipheriv,
  createHash,
  generateKeyPairSync,
  privateDecrypt,
  publicEncrypt,
} from 'node:crypto';
import { deflateSync, gzipSync } from 'node:zlib';
import { expect, test, vi } from 'vitest';
import { stage } from '#engine';
import { CryptUtils } from './CryptUtils';

const listener = { onError: vi.fn() };
/**
 * Runs a helper and counts the error events raised meanwhile. The listener is shared, so its count
 * is cleared first.
 */
function cryptErrors(run: () => unknown): { result: unknown; errors: number } {
  listener.onError.mockClear();
  stage.on('EVENT_CRYPT_ERROR', listener, listener.onError);
  const result = run();
  stage.off('EVENT_CRYPT_ERROR', listener, listener.onError);
  return { result, errors: listener.onError.mock.calls.length };
}

// The key is the MD5 of the token, and the IV is the MD5 of the token followed by the key in hex.
// The accented letter shows that the token is hashed as UTF-8.
test('frames use AES-128-CBC with key and IV derived from the token', () => {
  const token = 'séssion';
  const key = createHash('md5').update(token).digest();
  const iv = createHash('md5')
    .update(token + key.toString('hex'))
    .digest();
  const cipher = createCipheriv('aes-128-cbc', key, iv);
  const expected = cipher.update('{"狗":1}', 'utf8', 'base64') + cipher.final('base64');

  expect(CryptUtils.encryptAES(token, '{"狗":1}')).toBe(expected);
  expect(CryptUtils.decryptAES(token, expected)).toBe('{"狗":1}');
});

test('the manifest uses AES-ECB with the key text as the key', () => {
  // Keys of 16, 24 and 32 characters select AES-128, AES-192 and AES-256.
  for (const key of ['0123456789abcdef', '0123456789abcdef01234567', '0123456789abcdef0123456789abcdef']) {
    const cipher = createCipheriv(`aes-${key.length * 8}-ecb`, key, null);
    const data = cipher.update('{"a":"é"}', 'utf8', 'base64') + cipher.final('base64');
    expect(CryptUtils.decryptAESECB(key, data)).toBe('{"a":"é"}');
  }
});

// Each row gives a name, the call, its result and the number of error events. Plain JSON fails to
// decode too, but is returned as it is without an event.
test.each([
  ['a plain reply while encryption is on', () => CryptUtils.decryptAES('t', '{"ret":0}'), '{"ret":0}', 0],
  ['a garbled frame', () => CryptUtils.decryptAES('t', 'x?!'), '{"ret":{},"session_id":-1,"ctrl":""}', 1],
  ['a garbled manifest', () => CryptUtils.decryptAESECB('0123456789abcdef', 'x?!'), '{}', 1],
  ['a plain reply while compression is on', () => CryptUtils.unCompressGZip('[1]'), '[1]', 0],
  ['garbled compressed data', () => CryptUtils.unCompressGZip('H4sIAAAA!'), '{}', 1],
])('%s passes through or gives a substitute', (_, run, expected, errors) => {
  expect(cryptErrors(run)).toEqual({ result: expected, errors });
});

test('Base64 is read leniently and written strictly', () => {
  // Q stands for 010000, so two of them begin with the bits 01000001, which is 65 or "A". The four
  // spare bits are dropped.
  for (const text of ['QQ', 'QQ==', 'Q Q', 'Q\nQ=']) expect(CryptUtils.atob(text)).toBe('A');
  // Lengths 1 and 5 leave a remainder of 1 when divided by 4, and a single character holds too few
  // bits for a byte.
  for (const text of ['Q', 'QQQQQ']) expect(() => CryptUtils.atob(text)).toThrow("'atob' failed");
  // `map` calls `btoa` detached from its class, which works because it doesn't use `this`.
  expect(['abc', 'ab', 'a', ''].map(CryptUtils.btoa)).toEqual(['YWJj', 'YWI=', 'YQ==', '']);
  expect(CryptUtils.btoa('\xff\xfe\xfd')).toBe(Buffer.from([255, 254, 253]).toString('base64'));
  expect(() => CryptUtils.btoa('狗')).toThrow("'btoa' failed");
});

test('inflated bytes stay bytes, and compressed texts round-trip', () => {
  expect(CryptUtils.unCompressGZip(gzipSync('é').toString('base64'))).toBe('\xc3\xa9');
  expect(CryptUtils.unCompressGZip(deflateSync('woof').toString('base64'))).toBe('woof');
  // "%41" must not come back as "A", and the length exceeds the 4096 step, so several chunks are
  // joined.
  const text = `狗狗 é "%41" 🐶 ${'woof '.repeat(5000)}`;
  expect(CryptUtils.unCompressGZipStr(CryptUtils.CompressGZipStr(text))).toBe(text);
  expect(() => CryptUtils.unCompressGZipStr('nothing packed')).toThrow();
});

test.each([gzipSync, deflateSync])('a flipped bit in compressed data is detected (%#)', (pack) => {
  // Level 0 stores the text unpacked, so the digit can be found. Flipping its lowest bit turns 6
  // into 7, which leaves valid JSON with 1234577 coins; only the checksum reveals it.
  const packed = pack('{"coin":1234567}', { level: 0 });
  packed[packed.indexOf('6')]! ^= 1;
  expect(cryptErrors(() => CryptUtils.unCompressGZip(packed.toString('base64')))).toEqual({
    result: '{}',
    errors: 1,
  });
});

test.each(['spki', 'pkcs1'] as const)('RSA works with keys in %s form', (type) => {
  // SPKI and PKCS#8 wrap the key with its algorithm, while PKCS#1 is bare, so both forms that
  // `readKey` accepts are covered.
  const { publicKey, privateKey } = generateKeyPairSync('rsa', {
    modulusLength: 1024,
    publicKeyEncoding: { type, format: 'pem' },
    privateKeyEncoding: { type: type === 'spki' ? 'pkcs8' : 'pkcs1', format: 'pem' },
  });
  const padding = constants.RSA_PKCS1_PADDING;

  const sent = CryptUtils.encryptRSA(publicKey, '秘密');
  expect(CryptUtils.decryptRSA(privateKey, sent)).toBe('秘密');
  const received = publicEncrypt({ key: publicKey, padding }, Buffer.from('woof')).toString('base64');
  expect(CryptUtils.decryptRSA(privateKey, received)).toBe('woof');
  expect(() => privateDecrypt(privateKey, Buffer.from(sent, 'base64'))).toThrow(); // it isn't OAEP padding

  expect(CryptUtils.encryptRSA('no key', 'woof')).toBe('');
  // A 1024-bit key has 128 bytes, 11 of them reserved for padding. These 250 bytes exceed the
  // remaining 117.
  expect(CryptUtils.encryptRSA(publicKey, 'long '.repeat(50))).toBe('');
  expect(CryptUtils.decryptRSA(privateKey, CryptUtils.btoa('x'.repeat(128)))).toBe('');
});
