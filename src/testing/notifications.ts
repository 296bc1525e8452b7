import { type INotification, Mediator, SimpleCommand } from '@puremvc/puremvc-typescript-multicore-framework';
import { GameFacade } from '#core/GameFacade';
import type { NotificationName } from '#core/Notifications';

type Recorded = [name: string, body?: unknown][];

class Recorder extends Mediator {
  readonly recorded: Recorded = [];

  constructor(private readonly names: readonly NotificationName[]) {
    super(`Recorder for ${names}`);
  }
  override listNotificationInterests(): string[] {
    return [...this.names];
  }
  override handleNotification(notification: INotification): void {
    this.recorded.push(toEntry(notification));
  }
}

class Interceptor extends SimpleCommand {
  constructor(private readonly recorded: Recorded) {
    super();
  }
  override execute(notification: INotification): void {
    this.recorded.push(toEntry(notification));
  }
}

function toEntry({ name, body }: INotification): Recorded[number] {
  return body === undefined ? [name] : [name, body];
}

/** Records the notifications with these names from now on, with their bodies. */
export function recordNotifications(...names: NotificationName[]): Recorded {
  const facade = GameFacade.getInstance();
  const recorder = new Recorder(names);
  facade.removeMediator(recorder.name);
  facade.registerMediator(recorder);
  return recorder.recorded;
}

/** Records these notifications and replaces their commands, so that they show no tip, open no page and switch no scene. */
export function intercept(...names: NotificationName[]): Recorded {
  const recorded: Recorded = [];
  for (const name of names) GameFacade.getInstance().registerCommand(name, () => new Interceptor(recorded));
  return recorded;
}
