/** Something that ends with its owner: a listener, a timer, a tween, a load, a request. */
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

/** Forgets a claim that has ended by itself. */
export function disown(owner: object, claim: Claim): void {
  claims.get(owner)?.delete(claim);
}

/** Ends everything that an owner holds. The owner itself may live on and claim anew. */
export function release(owner: object): void {
  const held = claims.get(owner);
  if (!held) return;
  claims.delete(owner);
  for (const claim of held) claim.end();
}

/** What an owner holds now. */
export function claimsOf(owner: object): Claim[] {
  return [...(claims.get(owner) ?? [])];
}

/** Whether an owner's life is over: its callbacks no longer run. */
export function isEnded(owner: object | null | undefined): boolean {
  return (owner as { destroyed?: boolean } | null | undefined)?.destroyed === true;
}

/** How many claims an owner holds; for tests that look for leaks. */
export function claimCount(owner: object): number {
  return claims.get(owner)?.size ?? 0;
}
