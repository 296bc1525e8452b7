import type { Layout } from '#engine';
import { timeline } from '#ui/kit/motion';
import { type Part, spin } from './kit/spin';

const GHOST = 1;
const rest = (seconds: number): Part => ({ rest: seconds });
const times = (count: number, ...parts: Part[]) => Array.from({ length: count }, () => parts).flat();

/**
 * The wheels' rotation rules. Speed always changes gradually, so that the player can anticipate it, and each rule
 * repeats within a few seconds, so that it can be learnt within one turn.
 */
const rules = {
  // For beginners.
  stroll: spin([360, 100]),
  stroll_back: spin([-360, -100]),
  breathe: spin([180, 140], [180, 70]),

  // Faster, or with pauses for aiming.
  breeze: spin([360, 165]),
  breeze_back: spin([-360, -165]),
  swell: spin([-180, -210], [-180, -90]),
  look_around: spin(...times(3, [60, 190], [60, 0], rest(0.35))),

  // Patterns that have to be learnt.
  turnabout: spin(
    ...([[50, 190], [260, 190], [50, 0], rest(0.15)] as Part[]),
    ...([[-50, -190], [-260, -190], [-50, 0], rest(0.15)] as Part[]),
  ),
  waltz: spin(...times(2, [40, 230], [60, 230], [40, 85], [40, 85])),
  doze: spin([60, 30], [25, 30], [95, 230], [180, 230]),

  // Patterns with feints.
  two_steps: spin(
    [40, 230],
    [200, 230],
    [40, 0],
    [-30, -190],
    [-60, -190],
    [-30, 0],
    [40, 230],
    [120, 230],
    [40, 0],
  ),
  feint: spin([70, 40], [80, 250], [210, 250]),
  stutter: spin(...times(3, [30, 230], [30, 0], rest(0.06), [30, 230], [30, 0], rest(0.4))),
  slide: spin([120, 300], [600, 70]),

  // For experts.
  whirl: spin([60, 300], [540, 300], [60, 120], [60, 120]),
  heartbeat: spin(...times(2, [60, 320], [60, 100]), [120, 100]),
  trickster: spin([60, 280], [330, 280], [60, 0], rest(0.15), [-45, -200], [-45, 0], rest(0.1)),
};

export default {
  type: 'View',
  child: [{ type: 'Box', compId: GHOST, props: { name: 'ghostTurntable' } }],
  animations: Object.entries(rules).map(([name, rotation]) => timeline(name, { [GHOST]: { rotation } })),
} satisfies Layout;
