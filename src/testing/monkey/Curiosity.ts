import type { Control } from './controls';

/** How much of a screen's interest passes to the control that led to it. */
const CARRY_OVER = 0.7;
/** Keeps familiar controls in play. */
const LEAST = 0.002;

/** Rates controls, so that rarely touched ones are preferred, and those that lead to them. */
export class Curiosity {
  private readonly touches = new Map<string, number>();
  /** For each control, the interest of the screen that followed its last touch. */
  private readonly leadsTo = new Map<string, number>();
  private last = '';

  interestOf({ name }: Control): number {
    const novelty = 1 / (1 + (this.touches.get(name) ?? 0)) ** 2;
    return Math.max(LEAST, novelty, this.leadsTo.get(name) ?? 0);
  }

  /** Credits the last touch with the controls that are visible now. */
  see(controls: readonly Control[]): void {
    this.leadsTo.set(this.last, CARRY_OVER * Math.max(...controls.map((one) => this.interestOf(one))));
  }

  touch({ name }: Control): void {
    this.touches.set(name, (this.touches.get(name) ?? 0) + 1);
    this.last = name;
  }
}
