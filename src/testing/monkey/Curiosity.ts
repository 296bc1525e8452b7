import { isExit } from './controls';

/** How much of a control's worth passes to the one that leads to it. */
const CARRY_OVER = 0.7;
/** Makes the best way clearly better than a detour. */
const RESOLVE = 6;
/** How many of its touches a control is judged by: the next one may do something else. */
const MEMORY = 3;
/** Keeps familiar controls in play. */
const LEAST = 0.0001;

/** A control that has been visible. */
interface Known {
  readonly page: string;
  readonly isExit: boolean;
  touches: number;
  /** The novelty of the control itself, or of what can be reached through it. */
  worth: number;
  /** The controls that appeared after each of its last touches, the latest first. */
  reveals: (readonly Known[])[];
}

/** Rates controls by name, so that rarely touched ones are preferred, and the ways that lead to them. */
export class Curiosity {
  /** The pages to stay on for now: their controls stay new, but for the exits. */
  favourites: readonly string[] = [];
  private readonly known = new Map<string, Known>();
  private visible: readonly Known[] = [];
  private last?: Known;

  /** The pages on which it has seen controls. */
  get pages(): string[] {
    return [...new Set([...this.known.values()].map(({ page }) => page))];
  }

  interestOf(name: string): number {
    return Math.max(LEAST, this.known.get(name)!.worth ** RESOLVE);
  }

  /** Credits the last touch with the controls that have appeared since. */
  see(names: readonly string[]): void {
    const visible = names.map((name) => this.known.get(name) ?? this.meet(name));
    if (this.last) this.last.reveals[0] = visible.filter((one) => !this.visible.includes(one));
    this.visible = visible;
    for (const one of this.known.values()) {
      one.worth = this.noveltyOf(one);
      for (const revealed of one.reveals)
        for (const { worth } of revealed) one.worth = Math.max(one.worth, CARRY_OVER * worth);
    }
  }

  touch(name: string): void {
    const control = this.known.get(name)!;
    control.touches++;
    // Where there is no choice, the game may be loading what the touch before has opened.
    if (this.visible.length === 1) return;
    this.last = control;
    control.reveals = [[], ...control.reveals].slice(0, MEMORY);
  }

  /** Renews the interest in the last touch, which has brought the player on. */
  reward(): void {
    if (this.last) this.last.touches = 0;
  }

  private noveltyOf({ page, isExit, touches }: Known): number {
    return this.favourites.includes(page) ? Number(!isExit) : 1 / (1 + touches);
  }

  private meet(name: string): Known {
    const control: Known = {
      page: name.split('.')[0]!,
      isExit: isExit(name),
      touches: 0,
      worth: 1,
      reveals: [],
    };
    this.known.set(name, control);
    return control;
  }
}
