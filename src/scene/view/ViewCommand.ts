import type { INotification } from '@puremvc/puremvc-typescript-multicore-framework';
import { FeatureCommand } from '#core/FeatureCommand';
import type { NotificationName, Notifications } from '#core/Notifications';
import { getRunningScene } from '#core/scene/currentScene';
import { guard } from '#engine';

declare module '#core/Notifications' {
  interface Notifications {
    TRIGGER_DIALOG: DialogTrigger;
    /** Starts a step of the tutorial. */
    TRIGGER_GUIDE: number;
    /** Opens the message in a bottle: to one player, or to whoever finds it. */
    TRIGGER_BOTTLE: { type: 'specific' | 'random'; name: string; playerId: string };
    /** Shows an announcement by its id. */
    TRIGGER_ANNOUCE: number;
    /** Messages have arrived. Their banner must exist when this notification returns. */
    MSG_TIP_COME: void;
    PUSH_MESSAGE_COME: { channel: string; msg: unknown };
    SHOW_STAR_BUFF_MSG: { star: number; percent: number };
    /** The player has risen by this many places. */
    SHOW_RANK_CHANGED_MSG: { type: string; rise: number };
    /** Queues a message on the scrolling banner. Without a body, shows the next queued one. */
    TRIGGER_ROLLSCREEN_MSG: BannerMessage | undefined;
    DAILY_TASK_SHOW: void;
  }
}

/** A story dialogue, and how its caller continues afterwards. */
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
  /** The callbacks for choices A to D of each dialogue part. */
  bindChoice?: Readonly<Record<string, readonly (() => void)[]>>;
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

/** The views that are still shown while visiting another player's home. */
const VISITOR_LISTEN: ReadonlySet<string> = new Set<ViewName>(['TRIGGER_BOTTLE', 'TRIGGER_ANNOUCE']);

/**
 * The function that opens each scene-independent view. The feature that owns the view adds its entry:
 * `sceneViews.TRIGGER_BOTTLE = (bottle) => openView(BottleMsgView, ...)`.
 */
export const sceneViews: { [N in ViewName]?: (body: Notifications[N]) => void } = {};

/** Opens the views that can be requested from anywhere, in any scene. */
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
