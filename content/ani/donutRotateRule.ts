import type { Layout } from '#engine';
import { timeline } from '#ui/kit/motion';
import { type Part, spin } from './kit/spin';

const GHOST = 1;
const rest = (seconds: number) => ({ rest: seconds });
const times = (count: number, ...parts: Part[]) => Array.from({ length: count }, () => parts).flat();

/**
 * How wheels turn. A rule tells what it is about to do: it brakes and speeds up along the way, never from one moment to
 * the next, and comes round within a few seconds, so that a player has learnt it before his knives are gone.
 */
const rules = {
  // To learn on: one thing at a time.
  stroll: spin([360, 95]),
  stroll_back: spin([-360, -95]),
  breathe: spin([180, 130], [180, 60]),

  // Quicker, and with rests to aim in.
  breeze: spin([360, 145]),
  swell: spin([-240, -190], [-120, -75]),
  look_around: spin(...times(3, [60, 150], [60, 0], rest(0.45))),

  // It changes its mind.
  turnabout: spin([45, 150], [270, 150], [45, 0], rest(0.2), [-45, -150], [-270, -150], [-45, 0], rest(0.2)),
  waltz: spin([30, 210], [60, 210], [30, 80], [120, 80], [120, 80]),
};

export default {
  type: 'View',
  child: [{ type: 'Box', compId: GHOST, props: { name: 'ghostTurntable' } }],
  animations: Object.entries(rules).map(([name, rotation]) => timeline(name, { [GHOST]: { rotation } })),
} satisfies Layout;
