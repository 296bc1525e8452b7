import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { Step } from './Step';
import { showRetryPrompt } from './showRetryPrompt';

/** The data that every game scene needs, as pairs of request and response notifications. */
const NEEDED = [
  ['FIRST_GET_USER_INFO', 'LOGIN_GET_USER_INFO_RET'],
  ['REQ_GET_PET', 'PET_DATA_CHANGE_NOTIFY'],
  ['REQ_GET_BAG', 'UPDATE_BAG_DATA'],
  ['REQ_GET_PLAYER_SKILL_DATA', 'UPDATE_SKILL_VIEW'],
  ['REQ_GET_ACHIEVE', 'UPDATE_ACHIEVE_DATA'],
] as const;
export type FirstDataReply = (typeof NEEDED)[number][1];

/** How long to wait before showing a retry prompt. */
const TIMEOUT_MS = 15_000;

/** Requests the player's initial data, and calls back once when all of it has arrived. */
export class FirstData extends Step {
  private readonly missing = new Set<FirstDataReply>();

  constructor(
    owner: object,
    private readonly complete: () => void,
  ) {
    super(owner);
  }

  /** Starts over, discarding earlier responses. */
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
    clock.timeout(TIMEOUT_MS, this, this.promptRetry);
    for (const [request, reply] of NEEDED) if (this.missing.has(reply)) notify(request);
  }

  /** Runs when the server rejected a request or sent an unusable response. */
  private promptRetry(): void {
    showRetryPrompt(100403, 'first_data_missing', this, this.ask);
  }
}
