/** How much of a control's worth passes to the one that leads to it. */
const CARRY_OVER = 0.7;
/** Keeps familiar controls in play. */
const LEAST = 0.002;

/** A control that has been visible. */
interface Known {
  readonly page: string;
  touches: number;
  /** How many touches it is away from a scene, at least. */
  depth: number;
  /** The interest of the control itself, or of what can be reached through it. */
  worth: number;
  /** The controls that appeared after its last touch. */
  reveals: readonly Known[];
}

const mostWorth = (controls: readonly Known[]): number => Math.max(0, ...controls.map(({ worth }) => worth));

/** Rates controls by name, so that rarely touched ones are preferred, and those that lead to them. */
export class Curiosity {
  /** The pages whose controls don't lose their interest for now. */
  favourites: readonly string[] = [];
  private readonly known = new Map<string, Known>();
  private visible: readonly Known[] = [];
  private last: Known = { page: '', touches: 0, depth: 0, worth: 0, reveals: [] };

  /** The pages on which it has seen controls. */
  get pages(): string[] {
    return [...new Set([...this.known.values()].map(({ page }) => page))];
  }

  interestOf(name: string): number {
    const control = this.known.get(name)!;
    return Math.max(LEAST, this.noveltyOf(control), CARRY_OVER * mostWorth(control.reveals));
  }

  /** Credits the last touch with the controls that have appeared since. `isScene` is true where every way starts. */
  see(names: readonly string[], isScene: boolean): void {
    const visible = names.map((name) => this.known.get(name) ?? this.meet(name));
    const appeared = visible.filter((one) => !this.visible.includes(one));
    for (const one of appeared) one.depth = isScene ? 0 : Math.min(one.depth, this.last.depth + 1);
    this.last.reveals = appeared;
    this.visible = visible;
    for (const one of this.known.values()) {
      // A way back makes no page worth opening.
      const beyond = one.reveals.filter(({ depth }) => depth > one.depth);
      one.worth = Math.max(this.noveltyOf(one), CARRY_OVER * mostWorth(beyond));
    }
  }

  touch(name: string): void {
    const control = this.known.get(name)!;
    control.touches++;
    // Where there is no choice, the game may be loading what the touch before has opened.
    if (this.visible.length > 1) this.last = control;
  }

  private noveltyOf({ page, touches }: Known): number {
    return this.favourites.includes(page) ? 1 : 1 / (1 + touches) ** 2;
  }

  private meet(name: string): Known {
    const page = name.split('.')[0]!;
    const control = { page, touches: 0, depth: Number.POSITIVE_INFINITY, worth: 1, reveals: [] };
    this.known.set(name, control);
    return control;
  }
}
