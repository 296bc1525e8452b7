import { GameFacade } from '#core/GameFacade';

/** The signed-in player's data that channels use. */
export interface ChannelPlayer {
  readonly userId: string;
  /** An evenly distributed number, used for gradual roll-outs. */
  readonly userCode: number;
  /** The account on the channel. */
  readonly sdkuid: string;
  /** The account's name. */
  readonly urs: string;
  readonly nickname: string;
  /** The number of the game server; undefined if the server's reply left it out. */
  readonly lsid: number | undefined;
  readonly star: number;
  /** The most stars that the player has ever had. */
  readonly highestStar: number;
  /** The monthly card's level; 0 without one. */
  readonly monthVIPLevel: number;
  updateNickname(nickname: string): void;
  updateUserIcon(icon: string): void;
  updateUrs(urs: string): void;
  updateIsAnonymous(isAnonymous: boolean): void;
  hasBuff(buff: string): boolean;
}

/** Looks the player up on the facade, because the channel can't import the player layer. Null before start-up. */
export function currentPlayer(): ChannelPlayer | null {
  return GameFacade.getInstance().retrieveProxy('PlayerProxy') as unknown as ChannelPlayer | null;
}
