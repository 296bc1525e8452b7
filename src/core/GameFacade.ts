import { Facade, type ICommand, type IMediator } from '@puremvc/puremvc-typescript-multicore-framework';
import { clock } from '#engine';
import type { BodyArgs, NotificationName } from './Notifications';

const KEY = 'game';
const START_MS = 500;

/** The client's hub: routes notifications to commands and mediators, and holds the shared proxies. */
export class GameFacade extends Facade {
  /** The running scene's mediator, replaced on each scene switch. */
  curSceneMediator: IMediator | null = null;

  static override getInstance(): GameFacade {
    return Facade.getInstance(KEY, () => new GameFacade(KEY)) as GameFacade;
  }

  /** Dispatches synchronously: first to the notification's command, then to every mediator that listens for it. */
  override sendNotification<N extends NotificationName>(name: N, ...[body]: BodyArgs<N>): void {
    super.sendNotification(name, body);
  }

  override registerCommand(name: NotificationName, factory: () => ICommand): void {
    super.registerCommand(name, factory);
  }

  /** Schedules the start-up commands to run once, after a short delay. */
  startUp(): void {
    clock.once(START_MS, this, this.start);
  }

  registerSceneMediator(mediator: IMediator): void {
    this.removeSceneMediator();
    this.curSceneMediator = mediator;
    this.registerMediator(mediator);
  }

  removeSceneMediator(): void {
    const mediator = this.curSceneMediator;
    this.curSceneMediator = null;
    if (mediator) this.removeMediator(mediator.name);
  }

  private start(): void {
    this.sendNotification('startup');
    this.removeCommand('startup');
  }
}

/** Sends a notification through the facade. */
export function notify<N extends NotificationName>(name: N, ...body: BodyArgs<N>): void {
  GameFacade.getInstance().sendNotification(name, ...body);
}
