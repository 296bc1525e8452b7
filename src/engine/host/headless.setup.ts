import './globals';
import { afterEach } from 'vitest';
import { onError } from '../kernel/errors';

const errors: { error: unknown; owner: object | null }[] = [];
onError((error, owner) => errors.push({ error, owner }));

/** Returns and clears the errors that callbacks have thrown. Any that a test doesn't take make it fail. */
export function takeErrors(): unknown[] {
  return errors.splice(0).map(({ error }) => error);
}

afterEach(() => {
  const [first] = errors.splice(0);
  if (first) throw first.error;
});
