import { wrongFormat } from './refusals';

/**
 * Checks of what a client sends: types say what it should be, these make sure of it. What doesn't pass is answered as
 * a frame of the wrong form.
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
