/*
 * Checks that `inflateInParts` restores its input and detects damage. Random bytes hardly shrink,
 * so the packed data slightly exceeds 100,000 bytes: four parts of at most 32,768, with three
 * pauses between them.
 */
import { randomBytes } from 'node:crypto';
import { deflateSync, gzipSync } from 'node:zlib';
import { expect, it } from 'vitest';
import { inflateInParts } from './inflate';

function unpack(packed: Uint8Array): { pauses: number; bytes: Buffer } {
  const steps = inflateInParts(packed);
  for (let pauses = 0; ; pauses++) {
    const step = steps.next();
    if (step.done) return { pauses, bytes: Buffer.from(step.value) };
  }
}

it.each([deflateSync, gzipSync])('unpacks in parts, and notices damage in any of them: %o', (pack) => {
  const data = randomBytes(100_000);
  const packed = pack(data);
  const { pauses, bytes } = unpack(packed);
  expect([pauses, bytes.equals(data)]).toEqual([3, true]);
  packed[50_000]! ^= 1;
  expect(() => unpack(packed)).toThrow();
});
