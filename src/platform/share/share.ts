import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import { notify } from '#core/GameFacade';
import { type Node, type Point, stage } from '#engine';
import { AD_POS } from '../AD_POS';
import type { BaseSDK } from '../BaseSDK';

/** Where a share goes. */
export enum ShareActionType {
  NONE_SHARE = 1,
  WORLD_SHARE = 2,
  CHANNEL_SHARE = 3,
  REQ_HELP = 4,
  /** An ad takes the place of the share. */
  WATCH_AD = 5,
}

declare module '#config/Tables' {
  interface Tables {
    /** Where the shares of each kind go; `iFBShareType` is the style on Facebook. */
    'share/action': Rows<{ iShareType: ShareActionType; iFBShareType?: number }>;
  }
}

/** A share as a message of the game's own chats. */
export interface ShareMeta {
  title: string;
  url: string;
  query?: string;
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Sends a share to the world chat and opens it. */
    SHARE_TO_WORLD: ShareMeta;
    /** Has the player pick someone whom he follows, who gets the share. */
    SHARE_TO_FOLLOWED: { meta: ShareMeta; success?: () => void; fail?: () => void };
    /** The player has watched an ad in place of a share: asks the server for the reward of its query. */
    GET_SHARE_REWARD_VIA_AD: Readonly<Record<string, string>>;
  }
}

export interface ShareMessage {
  /** The row of the share table; usually the id of the title's text as well. */
  shareId: string;
  title: string;
  /** Pairs as in a web address. */
  query: string;
  /** A path on the CDN, a packaged picture or a temporary file. */
  imagePath: string;
}

const DEFAULT_ID = '30000001';
const HELP_WALK_DOG = 'help_walk_dog';

/** Shares a message the way that the table has for its kind. */
export function share(
  channel: BaseSDK,
  { shareId, title, query, imagePath }: ShareMessage,
  success?: () => void,
  fail?: () => void,
  button?: Node,
): void {
  const table = getGeneralConfig('share/action');
  if (!table) return;
  const position = button?.parent?.localToGlobal({ x: button.x, y: button.y }) ?? centre();
  switch ((table[shareId] ?? table[DEFAULT_ID])?.iShareType) {
    case ShareActionType.CHANNEL_SHARE:
      return channel.do_channel_share(position, title, query, imagePath, success, fail);
    case ShareActionType.REQ_HELP:
      return channel.do_req_help(position, title, query, imagePath, success, fail);
    case ShareActionType.WORLD_SHARE:
      return notify('SHARE_TO_WORLD', channel.genShareMetaData(title, query, imagePath));
    case ShareActionType.WATCH_AD:
      return channel.reqWatchAd(adFor(query), () => notify('GET_SHARE_REWARD_VIA_AD', pairsOf(query)));
  }
}

function centre(): Point {
  return { x: stage.width / 2, y: stage.height / 2 };
}

/** The ad that stands for a share: its query names the feature. */
function adFor(query: string): AD_POS {
  if (query.indexOf(HELP_WALK_DOG) > 0) return AD_POS.WALK_DOG_HELP;
  const index = Number(/order_index=(\d)/.exec(query)?.[1] ?? 0);
  return index <= 5 ? AD_POS.FRUIT_HELP_AD + index : AD_POS.FRUIT_HELP_AD;
}

function pairsOf(query: string): Record<string, string> {
  const pairs = query.split('&').map((pair) => pair.split('='));
  return Object.fromEntries(pairs.filter(({ length }) => length === 2));
}
