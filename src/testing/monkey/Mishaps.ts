import { playerId, setPlayer } from '#core/playerChange';
import { toLogin } from '#core/scene/toLogin';
import { clock } from '#engine';
import type { Fault } from '#server/faults';
import type { Random } from '#server/Random';
import { DAY, HOUR } from '#server/time/days';
import type { TestGame } from '../testConnection';
import type { Journal } from './Journal';
import { meetNeighbour } from './neighbourDeeds';
import { playElsewhere } from './playElsewhere';

const FAULTS: readonly Fault[] = [
  { kind: 'refuse' },
  { kind: 'loseRequest' },
  { kind: 'loseReply' },
  { kind: 'cutBefore' },
  { kind: 'cutAfter' },
  { kind: 'delayReply', ms: 1500 },
  { kind: 'delayReply', ms: 3000 },
];
const FAULTS_PER_REQUEST = 0.05;
const MISHAPS_PER_ACTION = 0.03;
const SKIPS = [HOUR, 5 * HOUR, DAY, 7 * DAY];

/** What happens to a player besides their own touches: a bad connection, reloads, neighbours and days that pass. */
export class Mishaps {
  /** Nothing happens while this is false. */
  enabled = false;

  constructor(
    private readonly game: TestGame,
    private readonly random: Random,
    private readonly journal: Journal,
  ) {
    game.server!.misbehave = ({ cmd, sub_cmd }) => this.faultFor(`${cmd}/${sub_cmd}`);
  }

  /** Now and then disconnects, skips time, reloads or sends a neighbour. */
  maybeStrike(): void {
    if (!this.enabled || !this.random.chance(MISHAPS_PER_ACTION)) return;
    this.random.pick([this.disconnect, this.skip, this.reload, this.meet]).call(this);
  }

  /** Returns to the login. Half of the time the client also forgets the player, as it does when the page is reloaded. */
  reload(): void {
    const forgets = this.random.chance(0.5);
    this.journal.note(forgets ? '(reload)' : '(back to the login)');
    toLogin();
    if (forgets) setPlayer('');
  }

  private meet(): void {
    this.journal.note(`(a neighbour: ${meetNeighbour(this.game)})`);
  }

  private disconnect(): void {
    this.journal.note('(disconnect)');
    for (const session of this.game.server!.sessionsOf(playerId())) session.close();
  }

  /** The phone sleeps and loses its connection. Meanwhile the player may have played on another one. */
  private skip(): void {
    const ms = this.random.pick(SKIPS);
    this.journal.note(`(skip ${ms / HOUR} h)`);
    this.game.skip(ms);
    playElsewhere(this.game);
    this.disconnect();
  }

  private faultFor(request: string): Fault | undefined {
    const fault =
      this.enabled && this.random.chance(FAULTS_PER_REQUEST) ? this.random.pick(FAULTS) : undefined;
    // A stream's registration has no response, so the client couldn't notice that it was lost on a working connection.
    if (fault?.kind === 'loseRequest' && request.startsWith('stream/')) return undefined;
    if (fault || process.env.TRAIL) this.journal.note(`(${fault?.kind ?? 'request'} ${request})`);
    if (fault?.kind === 'refuse') this.journal.lastRefusal = clock.now;
    return fault;
  }
}
