import type { INotification } from '@puremvc/puremvc-typescript-multicore-framework';
import { guard } from '#engine';
import { FeatureCommand } from '../FeatureCommand';
import type { NotificationName, Notifications } from '../Notifications';
import { getRunningScene } from '../scene/currentScene';

declare module '../Notifications' {
  interface Notifications {
    TRIGGER_DIALOG: DialogTrigger;
    /** Starts a step of the tutorial. */
    TRIGGER_GUIDE: number;
    /** Opens the message in a bottle: to one player, or to whoever finds it. */
    TRIGGER_BOTTLE: { type: 'specific' | 'random'; name: string; playerId: string };
    /** Shows an announcement by its id. */
    TRIGGER_ANNOUCE: number;
    /** Messages have come: their banner must be there when this returns. */
    MSG_TIP_COME: void;
    PUSH_MESSAGE_COME: { channel: string; msg: unknown };
    SHOW_STAR_BUFF_MSG: { star: number; percent: number };
    SHARE_FEED_BACK: ShareFeedBack;
    /** The player has risen by this many places. */
    SHOW_RANK_CHANGED_MSG: { type: string; rise: number };
    /** Shows a message on the scrolling banner after those that wait; without one, the next that waits. */
    TRIGGER_ROLLSCREEN_MSG: BannerMessage | undefined;
    SHOW_UNION_SHARE_GIFT: void;
    SHOW_UNION_GIFT_SHOP: void;
    SHOW_UNION_GIFT_OPEN: FamilyGift;
    DAILY_TASK_SHOW: void;
  }
}

/** A story dialogue, and how the flow that started it goes on. */
export interface DialogTrigger {
  /** Its id in the dialogue table. */
  mainId: string;
  /** Sent with `args` when it has ended. */
  endNotification?: NotificationName;
  args?: unknown;
  /** Fills the placeholders of its texts. */
  meta?: Readonly<Record<string, unknown>>;
  /** It belongs to a step of the tutorial, and closes with it. */
  isGuide?: boolean;
  /** What each answer of a part does, A to D. */
  bindChoice?: Readonly<Record<string, readonly (() => void)[]>>;
}

export interface ShareFeedBack {
  feedBackType: 'sharePet' | 'petSaveBySelf' | 'helpOther' | 'helpByOther';
  data?: { share_type: string; succ: boolean; text_param?: unknown };
}

export type BannerMessage =
  | { type: 'text'; meta: { text: string } }
  | { type: 'tip'; meta: { data: string } }
  | {
      type: 'pet_box';
      meta: {
        pet_info: { evaluate: string; type: number; race_ratio: number };
        talker_info: { name: string; player_id: string };
      };
    };

export interface FamilyGift {
  icon: string;
  name: string;
  expire_date: number;
  avatar: string;
  avatar_ext_param: number;
  user_id: string;
  reason: string;
  tag: string;
}

const names = [
  'TRIGGER_DIALOG',
  'TRIGGER_GUIDE',
  'TRIGGER_BOTTLE',
  'TRIGGER_ANNOUCE',
  'MSG_TIP_COME',
  'PUSH_MESSAGE_COME',
  'SHOW_STAR_BUFF_MSG',
  'SHARE_FEED_BACK',
  'SHOW_RANK_CHANGED_MSG',
  'TRIGGER_ROLLSCREEN_MSG',
  'SHOW_UNION_SHARE_GIFT',
  'SHOW_UNION_GIFT_SHOP',
  'SHOW_UNION_GIFT_OPEN',
  'DAILY_TASK_SHOW',
] as const satisfies NotificationName[];
type ViewName = (typeof names)[number];

/** What a guest in another player's home is still shown. */
const VISITOR_LISTEN: ReadonlySet<string> = new Set<ViewName>(['TRIGGER_BOTTLE', 'TRIGGER_ANNOUCE']);

/**
 * How each view that belongs to no scene is brought up. The feature that owns the view fills in its line:
 * `sceneViews.TRIGGER_BOTTLE = (bottle) => openView(BottleMsgView, ...)`.
 */
export const sceneViews: { [N in ViewName]?: (body: Notifications[N]) => void } = {};

/** Brings up the views that any part of the client may ask for, in any scene. */
export class ViewCommand extends FeatureCommand {
  static override readonly commands = names;

  static isHandleNotifaction(name: string): boolean {
    return !getRunningScene()?.isVisit || VISITOR_LISTEN.has(name);
  }

  override execute({ name, body }: INotification): void {
    const show = sceneViews[name as ViewName] as ((body: unknown) => void) | undefined;
    if (show && ViewCommand.isHandleNotifaction(name)) guard(this, show, body);
  }
}
