/** Something that is cancelled when its owner is released: a listener, a timer, a tween, a load, a request. */
export interface Claim {
  end(): void;
}

const claims = new WeakMap<object, Set<Claim>>();

/** Ties a claim to its owner, so that `release(owner)` ends it. */
export function own(owner: object, claim: Claim): void {
  const held = claims.get(owner);
  if (held) held.add(claim);
  else claims.set(owner, new Set([claim]));
}

/** Detaches a claim that has already ended from its owner. */
export function disown(owner: object, claim: Claim): void {
  claims.get(owner)?.delete(claim);
}

/** Ends all claims of an owner. The owner stays usable and can acquire new ones. */
export function release(owner: object): void {
  const held = claims.get(owner);
  if (!held) return;
  claims.delete(owner);
  for (const claim of held) claim.end();
}

/** The current claims of an owner. */
export function claimsOf(owner: object): Claim[] {
  return [...(claims.get(owner) ?? [])];
}

/** Whether an owner has been destroyed, so that its callbacks must no longer run. */
export function isEnded(owner: object | null | undefined): boolean {
  return (owner as { destroyed?: boolean } | null | undefined)?.destroyed === true;
}

/** How many claims an owner holds; for tests that look for leaks. */
export function claimCount(owner: object): number {
  return claims.get(owner)?.size ?? 0;
}
