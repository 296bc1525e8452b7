import { chainOf, clock, type Node, type Point, stage, TextInput } from '#engine';
import { touch } from '#engine/input/testing';
import { BaseUIView } from '#scene/view/BaseUIView';
import { Random } from '#server/Random';
import type { TestGame } from '../testConnection';
import { brokenTexts } from './brokenTexts';
import { Curiosity } from './Curiosity';
import { type Control, isExit, visibleControls } from './controls';
import type { Journal } from './Journal';
import { Mishaps } from './Mishaps';
import { staleFacts } from './staleFacts';
import { stalledBoard } from './stalledBoard';
import { wrongAmounts } from './wrongAmounts';

/** The bars of the board, the home and the yard. A player who can touch one is back in a scene. */
const BARS = ['MainControlView', 'HomeControlView', 'PetBreedCenterView'];
/** The two forms of the board. */
const BOARDS = ['GameScene', 'NewCrownScene'];
const TEXTS = ['', 'Rex', '7', '旺财', '<b>&', 'a very long text '.repeat(9)];
const PAUSES_MS = [0, 50, 200, 400, 400, 600, 1000, 2500];
const STROKE_PAUSE_MS = 100;
/** How long to leave a screen alone whose only control is probably a cover while something loads. */
const WAIT_MS = 1000;
const ACTIONS_PER_ROUND = 60;
const ACTIONS_TO_GET_BACK = 200;
/** How long the amounts and the board may take to settle. */
const REST_SECONDS = 40;
const MAX_RESTS = 3;
/** Long frames, as on a slow phone, make a run cheaper. */
const FRAME_MS = 100;

const isInScene = (controls: Control[]): boolean => controls.some(({ page }) => BARS.includes(page));

/** Plays with seeded random touches, and reports what goes wrong to its journal. */
export class Monkey {
  private readonly random: Random;
  private readonly mishaps: Mishaps;
  private readonly curiosity = new Curiosity();

  constructor(
    private readonly game: TestGame,
    private readonly journal: Journal,
    seed: number,
  ) {
    this.random = new Random(seed);
    this.mishaps = new Mishaps(game, this.random, journal);
  }

  /** Plays in rounds, half of them with mishaps. After each it returns to a scene and checks at rest what the client knows. */
  play(taps: number): void {
    const { mishaps, curiosity, random } = this;
    while (this.journal.taps < taps) {
      mishaps.enabled = random.chance(0.5);
      curiosity.favourites = this.pickFavourites();
      for (let i = 0; i < ACTIONS_PER_ROUND; i++) {
        mishaps.maybeStrike();
        const { star } = this.game.player;
        this.act(visibleControls(), (name) => curiosity.interestOf(name));
        if (this.game.player.star > star) curiosity.reward();
      }
      mishaps.enabled = false;
      if (!this.settle()) mishaps.reload();
    }
  }

  /** Some series of rounds stay on one page, often the board, because only patience leads to its events. */
  private pickFavourites(): readonly string[] {
    const { random, curiosity } = this;
    if (random.chance(0.6)) return curiosity.favourites;
    if (random.chance(0.15)) return BOARDS;
    return random.chance(0.35) ? random.sample(curiosity.pages, 1) : [];
  }

  /** Returns to a scene and rests there. Reports it and returns false if the amounts or the board don't settle. */
  private settle(): boolean {
    for (let rests = 1; this.getBack(); rests++) {
      const unsettled = this.rest();
      if (unsettled.length === 0) return true;
      // A reward may pop up during the rest, and its amounts are only synced once it is collected.
      if (rests < MAX_RESTS && !isInScene(visibleControls())) continue;
      this.journal.report(`At rest, ${unsettled.join('; ')}`);
      break;
    }
    return false;
  }

  private getBack(): boolean {
    const seen = new Set<string>();
    for (let i = 0; i < ACTIONS_TO_GET_BACK; i++) {
      const controls = visibleControls();
      if (isInScene(controls)) return true;
      if (i > ACTIONS_TO_GET_BACK / 2) for (const { name } of controls) seen.add(name);
      this.act(controls, (name) => (isExit(name) ? 10 : 1));
    }
    this.journal.report(`No way back to a scene from: ${[...seen].join(', ')}`);
    return false;
  }

  /** Waits for the amounts and the board to settle, and describes what hasn't. */
  private rest(): string[] {
    for (let second = 1; ; second++) {
      clock.advance(1000, FRAME_MS);
      const unsettled = [...wrongAmounts(this.game), ...staleFacts(this.game), ...stalledBoard()];
      if (unsettled.length === 0 || second === REST_SECONDS) return unsettled;
    }
  }

  /** Touches one of the controls, or any point of the screen, and waits a moment. */
  private act(controls: Control[], weightOf: (name: string) => number): void {
    const { random, journal, curiosity } = this;
    if (controls.length === 1 && random.chance(0.7)) {
      journal.note('(wait)');
      clock.advance(WAIT_MS, FRAME_MS);
    } else if (controls.length === 0 || random.chance(0.04)) {
      journal.note('(anywhere)');
      this.gesture(this.anywhere());
    } else {
      // The rows of a list share a name, and so one chance.
      const names = [...new Set(controls.map(({ name }) => name))];
      curiosity.see(names);
      const name = random.weighted(names, weightOf);
      const { node, point } = random.pick(controls.filter((control) => control.name === name));
      curiosity.touch(name);
      for (const one of chainOf(node)) if (one instanceof BaseUIView) journal.pages.add(one.constructor.name);
      journal.note(name);
      this.gesture(point, node);
      if (node instanceof TextInput && !node.destroyed) node.typed(random.pick(TEXTS));
    }
    clock.advance(random.pick(PAUSES_MS), FRAME_MS);
    for (const text of brokenTexts()) journal.report(`A broken text is shown: ${text}`);
  }

  /**
   * Mostly a tap; sometimes a drag, or a series of taps such as an impatient player or a turn on the board takes. A node
   * that follows the finger wants to be drawn on or swiped, again and again.
   */
  private gesture(point: Point, node?: Node): void {
    const { random } = this;
    if (node?.hasListener('move') && random.chance(0.7)) {
      for (let strokes = random.int(1, 30); strokes > 0; strokes--) {
        this.stroke(point, this.anywhere());
        clock.advance(STROKE_PAUSE_MS, FRAME_MS);
      }
      return;
    }
    if (random.chance(0.05)) return this.stroke(point, this.anywhere());
    this.stroke(point);
    if (!random.chance(0.08)) return;
    const [repeats, pause] = [random.int(1, 10), random.pick([0, 100, 400])];
    this.journal.note(`(${repeats} more, ${pause} ms apart)`);
    for (let i = 0; i < repeats; i++) {
      clock.advance(pause, FRAME_MS);
      this.stroke(point);
    }
  }

  private stroke(from: Point, to?: Point): void {
    this.journal.taps++;
    touch('down', from);
    if (to) for (const at of [{ x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 }, to]) touch('move', at);
    touch('up', to ?? from);
  }

  private anywhere(): Point {
    return { x: this.random.int(0, stage.width - 1), y: this.random.int(0, stage.height - 1) };
  }
}
