/*
 * Checks `SocketData` against exact JSON text for requests, and for replies by packing them as the
 * decoder expects, so that decoding must undo the steps in reverse order.
 */
import { gzipSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { CryptUtils } from '#util/crypt/CryptUtils';
import { SocketData } from './SocketData';

const token = 'token';
const crypt = { enable: true, token };

test('a request is encrypted as a whole, omitting unset fields', () => {
  // `JSON.stringify` drops the undefined `user_id` but keeps the null `ctrl`, which marks a
  // resend.
  const request = { cmd: 'a', sub_cmd: 'b', args: { c: [1] }, session_id: 8, user_id: undefined, ctrl: null };
  const text = '{"cmd":"a","sub_cmd":"b","args":{"c":[1]},"session_id":8,"ctrl":null}';
  expect(SocketData.encode(request)).toBe(text);
  expect(CryptUtils.decryptAES(token, SocketData.encode(request, crypt)!)).toBe(text);
});

test('a reply is decrypted, then inflated, then parsed', () => {
  const reply = { session_id: 3, ctrl: '', ret: 0, ret_details: { name: 'Rex' } };
  const packed = gzipSync(JSON.stringify(reply)).toString('base64');
  const data = CryptUtils.encryptAES(token, packed)!;
  expect(SocketData.decode(data, crypt, { enable: true, compress_method: 'gzip' })).toEqual(reply);
  // Plain JSON must survive `decryptAES` here, and any method but gzip skips the inflating.
  expect(SocketData.decode(JSON.stringify(reply), crypt, { enable: true, compress_method: 'lz4' })).toEqual(
    reply,
  );
});

test('binary messages are 16-bit characters, low byte first', () => {
  const bytes = (text: string) => new Uint8Array(Buffer.from(text, 'utf16le')).buffer;
  expect(SocketData.decode(bytes('{}'))).toEqual({});
  // 狗 is U+72D7, so its bytes arrive as D7 72.
  expect(SocketData.decode(bytes('{"name":"狗"}'))).toEqual({ name: '狗' });
  expect(() => SocketData.decode('{"cut')).toThrow();
});
