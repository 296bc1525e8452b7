import { wrongFormat } from './refusals';

/**
 * Run-time checks of request arguments, since a client can send anything. A value that fails one ends the request with
 * a format error.
 */
export function whole(value: unknown, min = 0, max = Number.MAX_SAFE_INTEGER): number {
  if (!Number.isSafeInteger(value) || (value as number) < min || (value as number) > max) throw wrongFormat();
  return value as number;
}

export function text(value: unknown, maxLength = 200): string {
  if (typeof value !== 'string' || value.length > maxLength) throw wrongFormat();
  return value;
}

export function listOf<T>(value: unknown, item: (value: unknown) => T, maxLength = 200): T[] {
  if (!Array.isArray(value) || value.length > maxLength) throw wrongFormat();
  return value.map((one) => item(one));
}
