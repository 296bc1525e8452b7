import { REQUEST_LOST } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { GameConnection } from './GameConnection';
import type { ReplyHandler, RequestOptions } from './Request';
import type { ArgsOf, MainOf, Refusal, ReplyArgs, ReplyOf, RequestName, SubOf } from './Requests';

export interface AskOptions<O> extends RequestOptions {
  /** Handles a rejection instead of the default tip. Also runs when no response arrives. */
  onRefused?: (this: O, refusal: Refusal) => unknown;
}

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
    GameConnection.getInstance().sendRequest(main, sub, args, handler as ReplyHandler, '', options);
  }

  /**
   * The usual way to send a request from a page or mediator. On success `onReply` receives the details; a rejection
   * shows its reason. No callback runs after the owner has been destroyed.
   *
   *     GameMessageMgr.ask(this, 'pet/change_pet_name', { pet_id, name }, this.showName, { hold: this.view.btnOk });
   */
  static ask<N extends RequestName, O extends object>(
    owner: O,
    name: N,
    args: ArgsOf<N>,
    onReply?: (this: O, details: ReplyOf<N>) => unknown,
    { onRefused = showReason, ...options }: AskOptions<O> = {},
  ): void {
    const [main, sub] = name.split('/') as [string, string];
    const handler = Handler.once(owner, (...[ok, details]: ReplyArgs<N>) => {
      if (ok) onReply?.call(owner, details as ReplyOf<N>);
      else onRefused.call(owner, details as Refusal);
    });
    GameConnection.getInstance().sendRequest(main, sub, args, handler as ReplyHandler, '', options);
  }

  /** Sends a command of the debug panel. */
  static sendWizard(command: string, handler: ReplyHandler<'qacmd/main'>, args?: unknown[]): void {
    GameConnection.getInstance().sendWizardRequest(command, handler as ReplyHandler, args);
  }
}

/** Options for requests whose rejection shouldn't be shown to the player. */
export const quietly = { onRefused: (): void => {} };

/** Shows the server's reason for rejecting a request, or that the request was lost. `key` is the tip's key. */
export function showReason({ reason, lost }: Refusal, key?: string): void {
  if (reason) notify('SHOW_TIPS', { text: reason, key });
  else if (lost) tip(REQUEST_LOST, '__request_lost');
}
