import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { GameConnection } from './GameConnection';
import type { ReplyHandler, RequestOptions } from './Request';
import type { ArgsOf, MainOf, Refusal, ReplyArgs, ReplyOf, RequestName, SubOf } from './Requests';

export interface AskOptions<O> extends RequestOptions {
  /** Takes the refusal in place of the tip that shows its reason; also runs when no answer came. */
  onRefused?: (this: O, refusal: Refusal) => unknown;
}

/**
 * The request layer. A request function builds its arguments and calls `send`; its response function gets the bound
 * arguments, whether it succeeded, the details, and the control block. Features keep theirs in classes of their own.
 */
export class GameMessageMgr {
  /** Sends a request whose name, arguments and reply the registry knows. Its handler runs once, whatever happens. */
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
   * What most features need: sends a request for a page or mediator, which gets the details of a success. A refusal
   * shows its reason. Nothing runs once the owner is gone.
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

/** For requests whose refusal doesn't concern the player. */
export const quietly = { onRefused: (): void => {} };

/** Tells the player why the server refused. */
export function showReason({ reason }: Refusal): void {
  if (reason) notify('SHOW_TIPS', { text: reason });
}
