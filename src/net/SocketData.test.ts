import { gzipSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { CryptUtils } from '#util/crypt/CryptUtils';
import { SocketData } from './SocketData';

const token = 'token';
const crypt = { enable: true, token };

test('a request has its members in order, and none that was never set', () => {
  expect(SocketData.encode('bag', 'get_bag', undefined, 7, undefined, undefined, '', undefined)).toBe(
    '{"cmd":"bag","sub_cmd":"get_bag","args":{},"session_id":7,"ctrl":""}',
  );
  const whole = SocketData.encode('a', 'b', { c: [1] }, 8, 'code', 'me', null, 12345, crypt);
  expect(CryptUtils.decryptAES(token, whole!)).toBe(
    '{"cmd":"a","sub_cmd":"b","args":{"c":[1]},"session_id":8,"session_code":"code","user_id":"me","ctrl":null,"client_ver":12345}',
  );
});

test('a reply is decrypted, then inflated, then parsed', () => {
  const reply = { session_id: 3, ctrl: '', ret: 0, ret_details: { name: 'Rex' } };
  const packed = gzipSync(JSON.stringify(reply)).toString('base64');
  const data = CryptUtils.encryptAES(token, packed)!;
  expect(SocketData.decode(data, crypt, { enable: true, compress_method: 'gzip' })).toEqual(reply);
  expect(SocketData.decode(JSON.stringify(reply), crypt, { enable: true, compress_method: 'lz4' })).toEqual(
    reply,
  );
});

test('binary messages are 16-bit characters, low byte first', () => {
  const bytes = (text: string) => new Uint8Array(Buffer.from(text, 'utf16le')).buffer;
  expect(SocketData.decode(bytes('{}'))).toEqual({});
  expect(SocketData.decode(bytes('{"name":"狗"}'))).toEqual({ name: '狗' });
  expect(() => SocketData.decode('{"cut')).toThrow();
});
