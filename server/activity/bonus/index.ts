import type { Feature } from '#server/Feature';
import { dailyTasks } from './dailyTasks';
import { invitations } from './invitations';
import { signIn } from './signIn';

/** The bonus centre: daily tasks, sign-in rewards and invitations. */
export const bonus: readonly Feature[] = [dailyTasks, signIn, invitations];
