import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import { notify } from '#core/GameFacade';
import { holdClicks, type Node, type Point, stage } from '#engine';
import { AD_POS } from '../AD_POS';
import type { BaseSDK } from '../BaseSDK';
import { getquery } from './query';

/** Where a share goes. */
export enum ShareActionType {
  NONE_SHARE = 1,
  WORLD_SHARE = 2,
  CHANNEL_SHARE = 3,
  REQ_HELP = 4,
  /** The player watches an ad instead of sharing. */
  WATCH_AD = 5,
}

declare module '#config/Tables' {
  interface Tables {
    /** Where the shares of each kind go; `iFBShareType` is the style on Facebook. */
    'share/action': Rows<{ iShareType: ShareActionType; iFBShareType?: number }>;
  }
}

/** A share sent as an in-game chat message. */
export interface ShareMeta {
  title: string;
  url: string;
  query?: string;
}

/** A share that the player can send to one of the game's chats. */
export interface InnerShareConfig {
  /** The share button's position on the stage. */
  pos: Point;
  shareTitle: string;
  shareImg: string;
  query?: string;
  /** Runs once the message has been handed to a chat. */
  success?: () => void;
  /** Runs instead if the player backs out, or the chat refuses the message. */
  fail?: () => void;
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Lets the player choose between the world chat and a followed player. */
    SHOW_INNER_SHARE: InnerShareConfig;
    /** Sends a share to the world chat and opens it. */
    SHARE_TO_WORLD: ShareMeta;
    /** Lets the player pick a followed player to share with. */
    SHARE_TO_FOLLOWED: { meta: ShareMeta; success?: () => void; fail?: () => void };
    /** Requests the reward for a share's query, after the player watched an ad instead of sharing. */
    GET_SHARE_REWARD_VIA_AD: Readonly<Record<string, string>>;
  }
}

export interface ShareMessage {
  /** The row of the share table; usually the id of the title's text as well. */
  shareId: string;
  title: string;
  /** A URL query string. */
  query: string;
  /** A CDN path, a packaged image or a temporary file. */
  imagePath: string;
}

const DEFAULT_ID = '30000001';
const HELP_WALK_DOG = 'help_walk_dog';

/** Shares a message to the target that the share table specifies for it. */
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
    case ShareActionType.WATCH_AD: {
      const free = holdClicks(...(button ? [button] : []));
      const watched = () => {
        free();
        notify('GET_SHARE_REWARD_VIA_AD', getquery(query));
      };
      return channel.reqWatchAd(adFor(query), watched, free);
    }
  }
}

function centre(): Point {
  return { x: stage.width / 2, y: stage.height / 2 };
}

/** Returns the ad position that replaces a share, based on the feature named in its query. */
function adFor(query: string): AD_POS {
  if (query.indexOf(HELP_WALK_DOG) > 0) return AD_POS.WALK_DOG_HELP;
  const index = Number(/order_index=(\d)/.exec(query)?.[1] ?? 0);
  return index <= 5 ? AD_POS.FRUIT_HELP_AD + index : AD_POS.FRUIT_HELP_AD;
}
