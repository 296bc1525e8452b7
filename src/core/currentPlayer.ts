import { GameFacade } from '#core/GameFacade';

/** The signed-in player as a channel sees him. */
export interface ChannelPlayer {
  readonly userId: string;
  /** Spreads the players evenly: some features come to a share of them first. */
  readonly userCode: number;
  /** The account on the channel. */
  readonly sdkuid: string;
  /** The account's name. */
  readonly urs: string;
  readonly nickname: string;
  readonly lsid: number;
  readonly star: number;
  /** Of the month card; 0 without one. */
  readonly monthVIPLevel: number;
  updateUrs(urs: string): void;
  updateIsAnonymous(isAnonymous: boolean): void;
  hasBuff(buff: string): boolean;
}

/** The player's data lies above the channel, which finds it on the facade; none before the game has started. */
export function currentPlayer(): ChannelPlayer | null {
  return GameFacade.getInstance().retrieveProxy('PlayerProxy') as unknown as ChannelPlayer | null;
}
