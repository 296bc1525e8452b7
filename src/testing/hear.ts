/*
 * Records notifications through a mediator of its own. The caller gets the mediator's array at
 * once, and it grows as notifications arrive.
 */
import { type INotification, Mediator } from '@puremvc/puremvc-typescript-multicore-framework';
import { GameFacade } from '#core/GameFacade';
import type { NotificationName } from '#core/Notifications';

class Ear extends Mediator {
  readonly heard: [name: string, body?: unknown][] = [];

  constructor(private readonly names: readonly NotificationName[]) {
    super(`Ear for ${names}`);
  }
  override listNotificationInterests(): string[] {
    return [...this.names];
  }
  override handleNotification({ name, body }: INotification): void {
    this.heard.push(body === undefined ? [name] : [name, body]);
  }
}

/** Writes down the notifications of these names from now on, with their bodies. */
export function hear(...names: NotificationName[]): [name: string, body?: unknown][] {
  const facade = GameFacade.getInstance();
  const ear = new Ear(names);
  // PureMVC ignores a mediator whose name is already registered. Without the removal, a second
  // call with the same names would return a list that stays empty.
  facade.removeMediator(ear.name);
  facade.registerMediator(ear);
  return ear.heard;
}
