import { KindRules, NO_PROGRESS } from '#dogs/accessories/rules';
import { type DevelopKind, SHOW_KINDS, type ShowKind } from '#dogs/accessories/wire';
import type { DevelopProgress, PetBreedInfo } from '#dogs/model/wire';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { isOpen, starsReached } from '#server/gates/index';
import { appraise } from '../kennel/dogs';

export interface Collection {
  /** All the fragments drawn of each item. Its level follows from them. */
  fragments: Record<number, number>;
  /** The weeks in which the player last saw the introduction and got the free tickets; 0 for never. */
  guide_week: number;
  ticket_week: number;
  /** The price paid for each day of a week's gift shop. */
  gift: { week: number; paid: Record<number, number> };
}

declare module '#server/State' {
  interface PlayerState {
    collections: Record<ShowKind, Collection>;
  }
}

export const newCollection = (): Collection => ({
  fragments: {},
  guide_week: 0,
  ticket_week: 0,
  gift: { week: 0, paid: {} },
});

export const rulesOf = (server: GameServer, kind: ShowKind): KindRules =>
  new KindRules(kind, (name) => server.table(name));

export function openKinds(actor: Actor): ShowKind[] {
  if (!isOpen(actor, 'dog_accessory')) return [];
  const reached = Object.entries(actor.server.table('dog_develop/open')).filter(
    ([, { iStar }]) => starsReached(actor.player) >= iStar,
  );
  return ['accessory', ...reached.map(([kind]) => kind as DevelopKind)];
}

/** The fragments that make an item of this quality from nothing. The first one unlocks it. */
export function fragmentsFor({ levels }: KindRules, quality: number): number {
  return levels.slice(0, quality - 1).reduce((sum, { iLevelUpFragNum }) => sum + iLevelUpFragNum, 1);
}

/** The fragments of a finished item: the top level with a full bar. */
export const mostFragments = (rules: KindRules): number => fragmentsFor(rules, rules.levels.length + 1);

export function progressOf({ player }: Actor, rules: KindRules, key: number): DevelopProgress {
  const fragments = player.collections[rules.kind].fragments[key] ?? 0;
  const quality = rules.levels.findLastIndex((_, i) => fragmentsFor(rules, i + 1) <= fragments) + 1;
  return quality > 0 ? { quality, fragment_count: fragments - fragmentsFor(rules, quality) } : NO_PROGRESS;
}

/** Writes the items that benefit an adult into its record, and updates its worth. */
export function equip(owner: Actor, dog: PetBreedInfo): void {
  for (const kind of SHOW_KINDS) {
    const rules = rulesOf(owner.server, kind);
    const { quality, fragment_count } = progressOf(owner, rules, rules.keyFor(dog));
    if (quality === 0) continue;
    if (kind === 'accessory')
      Object.assign(dog, { accessory_quality: quality, accessory_fragment_count: fragment_count });
    else dog.dog_develop = { ...dog.dog_develop, [kind]: { quality, fragment_count } };
  }
  appraise(owner, dog);
}
