import './globals';
import { afterEach } from 'vitest';
import { onError } from '../kernel/errors';

const errors: { error: unknown; owner: object | null }[] = [];
onError((error, owner) => errors.push({ error, owner }));

/** The errors that callbacks threw since the last call. A test that expects some takes them; others fail on them. */
export function takeErrors(): unknown[] {
  return errors.splice(0).map(({ error }) => error);
}

afterEach(() => {
  const [first] = errors.splice(0);
  if (first) throw first.error;
});
