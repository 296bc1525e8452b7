/*
 * Each `listen` call registers a PureMVC mediator for its handlers and ties it to the owner as a
 * claim, whose `end` takes it off the facade again.
 */
import { type INotification, Mediator } from '@puremvc/puremvc-typescript-multicore-framework';
import { type Claim, guard, own } from '#engine';
import { GameFacade } from './GameFacade';
import type { NotificationHandlers, NotificationName } from './Notifications';

let count = 0;

/** Handles notifications until `owner` ends. For widgets and parts of pages that have no mediator of their own. */
export function listen(owner: object, handlers: NotificationHandlers): void {
  const listener = new Listener(owner, handlers);
  GameFacade.getInstance().registerMediator(listener);
  own(owner, listener);
}

class Listener extends Mediator implements Claim {
  private ended = false;

  constructor(
    private readonly owner: object,
    private readonly handlers: NotificationHandlers,
  ) {
    // PureMVC ignores a mediator whose name is already registered, so the counter gives each
    // listener its own.
    super(`Listener${++count}`);
  }

  override listNotificationInterests(): string[] {
    return Object.keys(this.handlers);
  }

  override handleNotification({ name, body }: INotification): void {
    // PureMVC walks a copy of its observer list, so a listener removed during a notification can
    // still be called.
    if (!this.ended)
      guard(this.owner, this.handlers[name as NotificationName] as (body: unknown) => void, body);
  }

  end(): void {
    this.ended = true;
    GameFacade.getInstance().removeMediator(this.name);
  }
}
