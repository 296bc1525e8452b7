import { type INotification, Mediator, SimpleCommand } from '@puremvc/puremvc-typescript-multicore-framework';
import { GameFacade } from '#core/GameFacade';
import type { NotificationName } from '#core/Notifications';

type Heard = [name: string, body?: unknown][];

class Ear extends Mediator {
  readonly heard: Heard = [];

  constructor(private readonly names: readonly NotificationName[]) {
    super(`Ear for ${names}`);
  }
  override listNotificationInterests(): string[] {
    return [...this.names];
  }
  override handleNotification(notification: INotification): void {
    this.heard.push(written(notification));
  }
}

class Interceptor extends SimpleCommand {
  constructor(private readonly heard: Heard) {
    super();
  }
  override execute(notification: INotification): void {
    this.heard.push(written(notification));
  }
}

function written({ name, body }: INotification): Heard[number] {
  return body === undefined ? [name] : [name, body];
}

/** Writes down the notifications of these names from now on, with their bodies. */
export function recordNotifications(...names: NotificationName[]): Heard {
  const facade = GameFacade.getInstance();
  const ear = new Ear(names);
  facade.removeMediator(ear.name);
  facade.registerMediator(ear);
  return ear.heard;
}

/** The same in place of the game's own commands: no tip floats up, no page opens, no scene is entered. */
export function intercept(...names: NotificationName[]): Heard {
  const heard: Heard = [];
  for (const name of names) GameFacade.getInstance().registerCommand(name, () => new Interceptor(heard));
  return heard;
}
