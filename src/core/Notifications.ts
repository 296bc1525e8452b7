import type { Handler } from '#engine';

/**
 * Every notification and its body. A feature adds its own beside its command:
 * `declare module '#core/Notifications' { interface Notifications { SHOW_SHOP: void } }`
 */
export interface Notifications {
  /** Sent once, when the facade starts: binds every feature's commands. */
  startup: void;
  /** Asks the player something in a message box, for layers that know no pages. One with the same key shows once. */
  SHOW_MSG: MessageQuestion;
  /** Tells the player something in a floating tip. */
  SHOW_TIPS: { text: string; key?: string };
  /** Lets the player wait, with a text if there is one to read, until `STOP_TIP_LOADING`. */
  START_TIP_LOADING: string | undefined;
  STOP_TIP_LOADING: void;
}

export interface MessageQuestion {
  text: string;
  title?: string;
  buttons?: readonly string[];
  key?: string;
  onConfirm?: Handler;
  /** The player closes the box, or says no. */
  onDecline?: Handler;
}

export type NotificationName = keyof Notifications & string;

/** The body as an argument: left out where a notification has none. */
export type BodyArgs<N extends NotificationName> = undefined extends Notifications[N]
  ? [body?: Notifications[N]]
  : Notifications[N] extends void
    ? []
    : [body: Notifications[N]];

/** What listens for notifications: a method for each name, called with the body. */
export type NotificationHandlers = {
  readonly [N in NotificationName]?: (body: Notifications[N]) => void;
};
