/*
 * Turns contact pairs into one record per knife, so that a caller can weigh crowns, stuck knives
 * and the wheel together when a knife meets several at once.
 */
import type { Body, Contact } from '#engine';
import type { Turntable } from './Turntable';

/** What a thrown knife has touched in one step. */
export interface Touches {
  items: Body[];
  hasKnife: boolean;
  hasWheel: boolean;
}

/** Groups a step's contacts by thrown knife. */
export function touchesOf(
  contacts: readonly Contact[],
  thrown: ReadonlyMap<Body, string>,
  { body, items, knives }: Turntable,
): Map<Body, Touches> {
  const found = new Map<Body, Touches>();
  for (const { a, b } of contacts) {
    // The knife may be either body of a pair; the next line drops pairs without one.
    const [knife, other] = thrown.has(a) ? [a, b] : [b, a];
    if (!thrown.has(knife)) continue;
    const touches = found.get(knife) ?? { items: [], hasKnife: false, hasWheel: false };
    found.set(knife, touches);
    if (items.has(other)) touches.items.push(other);
    else if (knives.has(other)) touches.hasKnife = true;
    else if (other === body) touches.hasWheel = true;
  }
  return found;
}
