/*
 * Checks that a command handles its notifications until it is removed, and that wrong names or
 * bodies are type errors. `sum` lives outside the class since each notification gets a new
 * `SumCommand`.
 */
import { describe, expect, it } from 'vitest';
import { FeatureCommand, type Handles } from './FeatureCommand';
import { GameFacade, notify } from './GameFacade';

declare module './Notifications' {
  interface Notifications {
    TEST_ADD: number;
    TEST_CLEAR: void;
    TEST_SPARE: { text: string };
  }
}

let sum = 0;

class SumCommand extends FeatureCommand implements Handles<'TEST_ADD' | 'TEST_CLEAR'> {
  static override readonly commands = ['TEST_ADD', 'TEST_CLEAR', 'TEST_SPARE'] as const;

  _do_test_add(by: number): void {
    sum += by;
  }
  _do_test_clear(): void {
    sum = 0;
  }
}

describe('feature commands', () => {
  it('handle each notification once, in the method of its name', () => {
    SumCommand.register();
    SumCommand.register();
    notify('TEST_ADD', 2);
    notify('TEST_SPARE', { text: 'nobody handles this' });
    expect(sum).toBe(2);
    notify('TEST_CLEAR');
    expect(sum).toBe(0);
    SumCommand.remove();
    notify('TEST_ADD', 2);
    expect(sum).toBe(0);
  });

  // The calls below still run, as type errors don't stop them. They reach no handler because the
  // test before has removed `SumCommand`; otherwise adding '2' would turn `sum` into a string.
  it('do not compile with a wrong name or body', () => {
    // @ts-expect-error the body must be a number
    notify('TEST_ADD', '2');
    // @ts-expect-error the body is missing
    notify('TEST_SPARE');
    // @ts-expect-error this name is not declared
    notify('TEST_NOTHING');
    expect(GameFacade.getInstance().hasCommand('TEST_ADD')).toBe(false);
  });
});
