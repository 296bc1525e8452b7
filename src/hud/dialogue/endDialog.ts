import { GameFacade, notify } from '#core/GameFacade';
import type { DialogTrigger } from '#scene/view/ViewCommand';

declare module '#core/Notifications' {
  interface Notifications {
    /** Hands a conversation to the story page or to the item page. */
    START_DIALOG: DialogTrigger;
    START_ITEM_DIALOG: DialogTrigger;
    /** A conversation has ended. The body is its main id. */
    END_DIALOG: string;
  }
}

/** Announces the end of a conversation, and lets the feature that started it continue. */
export function endDialog({ mainId, endNotification, args }: DialogTrigger): void {
  notify('END_DIALOG', mainId);
  if (endNotification) GameFacade.getInstance().sendNotification(endNotification, args as never);
}
