import { reportError } from '#engine/kernel/errors';
import { failures } from './failures';

// A handler that throws fails the running test, like a client callback that throws. `takeErrors` expects one.
failures.listener = (error) => reportError(error, null);
