import type { Handler } from '#engine';

/**
 * Every notification and its body. A feature adds its own in the file that handles them:
 * `declare module '#core/Notifications' { interface Notifications { SHOW_SHOP: void } }`
 */
export interface Notifications {
  /** Sent once, when the facade starts: binds every feature's commands. */
  startup: void;
  /** Shows a message box, for layers that can't import views. Messages with the same key are shown only once. */
  SHOW_MSG: MessageQuestion;
  /** Shows a floating tip. */
  SHOW_TIPS: { text: string; key?: string };
  /** Shows the waiting indicator, with an optional text, until `STOP_TIP_LOADING`. */
  START_TIP_LOADING: string | undefined;
  /** Shows the waiting indicator with a text that explains what has failed, until `STOP_TIP_LOADING`. */
  START_TIP_RETRYING: string;
  STOP_TIP_LOADING: void;
}

export interface MessageQuestion {
  text: string;
  title?: string;
  buttons?: readonly string[];
  key?: string;
  onConfirm?: Handler;
  /** Runs when the player declines or closes the box. */
  onDecline?: Handler;
}

export type NotificationName = keyof Notifications & string;

/** The body as an argument list; optional for notifications without a body. */
export type BodyArgs<N extends NotificationName> = undefined extends Notifications[N]
  ? [body?: Notifications[N]]
  : Notifications[N] extends void
    ? []
    : [body: Notifications[N]];

/** Handlers by notification name; each receives the body. */
export type NotificationHandlers = {
  readonly [N in NotificationName]?: (body: Notifications[N]) => void;
};
