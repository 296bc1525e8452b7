import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { Step } from './Step';
import { showRetryPrompt } from './showRetryPrompt';

/** What no game scene can be built without: the notification that asks for it, and the one that tells of its arrival. */
const NEEDED = [
  ['FIRST_GET_USER_INFO', 'LOGIN_GET_USER_INFO_RET'],
  ['REQ_GET_PET', 'PET_DATA_CHANGE_NOTIFY'],
  ['REQ_GET_BAG', 'UPDATE_BAG_DATA'],
  ['REQ_GET_PLAYER_SKILL_DATA', 'UPDATE_SKILL_VIEW'],
  ['REQ_GET_ACHIEVE', 'UPDATE_ACHIEVE_DATA'],
] as const;
export type FirstDataReply = (typeof NEEDED)[number][1];

/** After this the player hears that something is missing. */
const PATIENCE_MS = 15_000;

/** Asks for the player's first data, and tells once when all has come. */
export class FirstData extends Step {
  private readonly missing = new Set<FirstDataReply>();

  constructor(
    owner: object,
    private readonly complete: () => void,
  ) {
    super(owner);
  }

  /** Begins anew: what came before doesn't count. */
  request(): void {
    for (const [, reply] of NEEDED) this.missing.add(reply);
    notify('REQ_GET_CHANNEL_INFO', { channel: 'sys', offset: -1, len: 100 });
    this.ask();
  }

  arrived(reply: FirstDataReply): void {
    if (!this.missing.delete(reply) || this.missing.size > 0) return;
    clock.clear(this, this.promptRetry);
    this.complete();
  }

  private ask(): void {
    clock.once(PATIENCE_MS, this, this.promptRetry);
    for (const [request, reply] of NEEDED) if (this.missing.has(reply)) notify(request);
  }

  /** The server has refused, or its answer was of no use. */
  private promptRetry(): void {
    showRetryPrompt(100403, 'first_data_missing', this, this.ask);
  }
}
