import type { Node } from '#engine';
import { pathOf, touchTargets } from '../../touchTargets';
import type { Hands } from '../Hands';
import type { Plan } from '../Plan';

import { activityPages } from './activityPages';
import { boardPages } from './boardPages';
import { competePages } from './competePages';
import { familyPages } from './familyPages';
import { homePages } from './homePages';
import { tournamentPages } from './tournamentPages';
import { yardPages } from './yardPages';

const USES = [
  ...boardPages,
  ...homePages,
  ...yardPages,
  ...familyPages,
  ...competePages,
  ...tournamentPages,
  ...activityPages,
];

/** Names of buttons, in the order in which they are tried on a page that the player wants nothing more from. */
const WAYS_OUT = [/sure|ok\d?$|get$|done$|single|showoff|thanks/i, /close|back|return|cancel|no$|off$/i];

/** Does what the player wants on a page, and then leaves it. */
export function usePage(page: Node, hands: Hands, plan: Plan): boolean {
  return USES.some((use) => use(page, hands, plan)) || leave(page, hands);
}

/** Taps whatever looks most like a way out, and something else if that hasn't helped. */
function leave(page: Node, hands: Hands): boolean {
  const rank = (node: Node) => {
    const index = WAYS_OUT.findIndex((name) => name.test(pathOf(node).split('.')[1]!));
    return hands.tapsOn(node) + (index >= 0 ? index / 2 : node === page ? 1.2 : 2.5);
  };
  const nodes = touchTargets(page).map(({ node }) => node);
  return hands.tap(...nodes.sort((a, b) => rank(a) - rank(b)));
}
