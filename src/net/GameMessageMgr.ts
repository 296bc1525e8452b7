import { GameConnection } from './GameConnection';
import type { ReplyHandler, RequestOptions } from './Request';
import type { ArgsOf, MainOf, RequestName, SubOf } from './Requests';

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
}
