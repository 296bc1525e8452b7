import { appendFileSync } from 'node:fs';
import { toLogin } from '#core/scene/toLogin';
import { clock } from '#engine';
import { newcomer } from '#server/hud/guides/progress';
import type { PlayerState } from '#server/State';
import { dayOf, HOUR, MINUTE, startOfDay } from '#server/time/days';
import { type TestGame, testGame } from '../testGame';
import { useSeed } from '../useSeed';
import { PACES } from './Hands';
import { Ledger } from './Ledger';
import { NewPlayer } from './NewPlayer';

/** When something first happened: on which day, counted from 1, and after how many minutes of play. */
export interface Moment {
  day: number;
  minute: number;
  star: number;
}

/** The hours of an ordinary day's visits, and the wheels of each. */
const VISITS = [8, 12, 21];
const WHEELS_PER_VISIT = 67;
const LOGIN_MS = 3000;
const TRAIL_LENGTH = 30;

/** A new account in the shipped game, played over days. It records when each of its milestones is reached. */
export class Playthrough {
  readonly player = new NewPlayer((action) => this.note(action));
  readonly reached = new Map<string, Moment>();
  readonly ledger: Ledger;
  private readonly firstDay: number;
  private readonly trail: string[] = [];

  private constructor(
    readonly game: TestGame,
    private readonly milestones: (state: PlayerState) => string[],
    private readonly start: number,
  ) {
    this.firstDay = dayOf(game.server!.time.now());
    this.ledger = new Ledger(game.server!, () => game.player);
  }

  /** `milestones` names those that a player's state has reached. */
  static async start(seed: number, milestones: (state: PlayerState) => string[]): Promise<Playthrough> {
    useSeed(seed);
    const start = clock.now;
    return new Playthrough(
      await testGame(newcomer(), { asShipped: true, neighbours: true, seed }),
      milestones,
      start,
    );
  }

  get now(): Moment {
    const { server, player } = this.game;
    const day = dayOf(server!.time.now()) - this.firstDay + 1;
    return { day, minute: (clock.now - this.start) / MINUTE, star: player.star };
  }

  /** Plays without a break until `isOver`. */
  playUntil(isOver: () => boolean): void {
    this.play(Number.POSITIVE_INFINITY, isOver);
  }

  /** Opens the game again at each hour of a day's visits that is still to come. */
  playDay(day: number): void {
    const { game } = this;
    this.player.hands.pace = PACES.practised;
    for (const hour of VISITS) {
      const away = startOfDay(this.firstDay + day - 1) + hour * HOUR - game.server!.time.now();
      if (away < -HOUR) continue;
      game.skip(Math.max(0, away));
      toLogin();
      game.advance(LOGIN_MS);
      this.play(WHEELS_PER_VISIT, () => false);
    }
  }

  private play(wheels: number, isOver: () => boolean): void {
    try {
      this.player.play(wheels, () => {
        for (const name of this.milestones(this.game.player))
          if (!this.reached.has(name)) this.reached.set(name, this.now);
        return isOver();
      });
    } catch (cause) {
      throw new Error(`${(cause as Error).message}, after:\n${this.trail.join('\n')}`, { cause });
    }
  }

  private note(action: string): void {
    const { day, minute, star } = this.now;
    const { coin, strength } = this.game.player;
    const line = `day ${day}, ${minute.toFixed(1)} min, ${star} stars, ${coin} coins, ${strength} strength: ${action}`;
    if (this.trail.push(line) > TRAIL_LENGTH) this.trail.shift();
    if (process.env.PLAY_LOG) appendFileSync(process.env.PLAY_LOG, `${line}\n`);
  }
}
