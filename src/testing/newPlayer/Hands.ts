import { clock, type Node, type Point, stage, type TextInput } from '#engine';
import { touch } from '#engine/input/testing';
import { pathOf, touchTargets } from '../touchTargets';

/** Something to tap, or nothing: choices are written as `condition && node`. */
export type Choice = Node | null | undefined | false;

/** Long frames make a run cheaper. Longer ones than these would slow the board's physics down. */
export const FRAME_MS = 125;

/** The milliseconds to react after a tap, to take in a new page, and between two knives. */
export const PACES = {
  beginner: { reaction: 2500, look: 3000, knife: 1000 },
  practised: { reaction: 1000, look: 500, knife: 250 },
};

/** All that a player can do: tap what a finger reaches, drag, type and wait. */
export class Hands {
  pace = PACES.beginner;
  private readonly taps = new Map<Node, number>();

  /** `note` receives a line for each action. */
  constructor(readonly note: (action: string) => void) {}

  reaches(node: Node): boolean {
    return touchTargets(node).length > 0;
  }

  /** Taps the first of the choices that a finger reaches. Returns false if there is none. */
  tap(...choices: Choice[]): boolean {
    for (const node of choices) {
      const [target] = node && !node.destroyed ? touchTargets(node) : [];
      if (!node || !target) continue;
      this.taps.set(node, this.tapsOn(node) + 1);
      this.note(pathOf(node));
      this.tapAt(target.point);
      return this.wait();
    }
    return false;
  }

  /** Like `tap`, but skips what has been tapped since `forget`. */
  tapOnce(...choices: Choice[]): boolean {
    return this.tap(...choices.filter((node) => node && this.tapsOn(node) === 0));
  }

  tapsOn(node: Node): number {
    return this.taps.get(node) ?? 0;
  }

  forget(): void {
    this.taps.clear();
  }

  tapAt(point: Point): void {
    touch('down', point);
    touch('up', point);
  }

  type(input: TextInput, text: string): boolean {
    if (input.text === text || !this.tap(input)) return false;
    input.typed(text);
    return this.wait(text.length * 500);
  }

  /** Drags the map under a node towards the middle of the screen, and stops before lifting, so that it doesn't glide. */
  dragIntoView(node: Node): boolean {
    const { x, y } = stage.globalToLocal(node.localToGlobal({ x: node.width / 2, y: node.height / 2 }));
    const from = { x: stage.width / 2, y: stage.height / 2 };
    const within = (distance: number) => Math.max(-300, Math.min(300, distance));
    const to = { x: from.x + within(from.x - x), y: from.y + within(from.y - y) };
    this.note(`drag to ${pathOf(node)}`);
    touch('down', from);
    touch('move', to);
    touch('move', to);
    touch('up', to);
    return this.wait();
  }

  wait(ms = this.pace.reaction): true {
    clock.advance(ms, FRAME_MS);
    return true;
  }
}
