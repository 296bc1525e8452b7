import { REQUEST_LOST } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Handler } from '#engine';
import { GameConnection } from './GameConnection';
import type { ReplyHandler, RequestOptions } from './Request';
import type { ArgsOf, MainOf, Refusal, ReplyArgs, ReplyOf, RequestName, SubOf } from './Requests';

export interface AskOptions extends RequestOptions {
  /**
   * The page, mediator or scene that the reply merely fills. After it has closed, neither callback runs. Never set it
   * for a request that claims or spends something: the result must show even then. So it implies `isReadOnly`.
   */
  page?: object;
  /** Handles a rejection instead of the default tip. Also runs when no response arrives. */
  onRefused?: (this: void, refusal: Refusal) => unknown;
  /** The default tip's key: a tip with the same key isn't shown twice at once. */
  key?: string;
  /**
   * Runs instead of `onReply` if a later change with the same main command got its response first, so that the reply would bring
   * back what has gone. It usually sends the request again. Leave it out if the server notes anything as it responds, such as
   * what the player has been told: the second reply would lack it.
   */
  onOutdated?: (this: void) => unknown;
}

/** Owns the requests that name no page. Their callbacks run until another player signs in. */
const signedInPlayer = perPlayer(() => ({}));

/** Numbers the requests in the order in which they are made. */
let made = 0;
/** By main command, the number of the latest request that has changed something. */
const changes = perPlayer(() => new Map<string, number>());

/**
 * The request layer. A request function builds its arguments and calls `send`; its response function receives the bound
 * arguments, a success flag, the details and the control block. Features keep these functions in their own classes.
 */
export class GameMessageMgr {
  /** Sends a request declared in `Requests`. Its handler always runs exactly once. */
  static send<M extends MainOf<RequestName>, S extends SubOf<RequestName, M>>(
    main: M,
    sub: S,
    args: ArgsOf<`${M}/${S}`>,
    handler?: ReplyHandler<`${M}/${S}`>,
    options?: RequestOptions,
  ): void {
    GameConnection.getInstance().sendRequest(main, sub, args, handler, '', options);
  }

  /**
   * The usual way to send a request. On success `onReply` receives the details; a rejection shows its reason. Both run
   * even if the page that sent the request has closed, so they must not touch it without checking `destroyed`.
   *
   *     GameMessageMgr.ask('pet/change_pet_name', { pet_id, name }, (reply) => store(reply), { hold: this.btnOk });
   *     GameMessageMgr.ask('pet_feed/get_feeding_info', { pet_id }, (info) => this.show(info), { page: this });
   */
  static ask<N extends RequestName>(
    name: N,
    args: ArgsOf<N>,
    onReply?: (this: void, details: ReplyOf<N>) => unknown,
    { page, key, onRefused = (refusal) => showReason(refusal, key), onOutdated, ...rest }: AskOptions = {},
  ): void {
    const options = { isReadOnly: page !== undefined, ...rest };
    const [main, sub] = name.split('/') as [string, string];
    const number = ++made;
    const handler = Handler.once(page ?? signedInPlayer(), (...[ok, details]: ReplyArgs<N>) => {
      if (!ok) return onRefused(details);
      const lastChange = changes().get(main) ?? 0;
      if (!options.isReadOnly) changes().set(main, Math.max(number, lastChange));
      if (onOutdated && number < lastChange) onOutdated();
      else onReply?.(details);
    });
    GameConnection.getInstance().sendRequest(main, sub, args, handler, '', options);
  }

  /** Sends a command of the debug panel. */
  static sendWizard(command: string, handler: ReplyHandler<'qacmd/main'>, args?: unknown[]): void {
    GameConnection.getInstance().sendWizardRequest(command, handler, args);
  }
}

/** Options for requests whose rejection shouldn't be shown to the player. */
export const quietly = { onRefused: (): void => {} };

/** Options for loading data that the player didn't ask for. */
export const readQuietly = { ...quietly, isReadOnly: true };

/** Shows the server's reason for rejecting a request, or that the request was lost. `key` is the tip's key. */
export function showReason({ reason, lost }: Refusal, key?: string): void {
  if (reason) notify('SHOW_TIPS', { text: reason, key });
  else if (lost) tip(REQUEST_LOST, '__request_lost');
}
