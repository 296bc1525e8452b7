import { Facade, type ICommand, type IMediator } from '@puremvc/puremvc-typescript-multicore-framework';
import { clock } from '#engine';
import type { BodyArgs, NotificationName } from './Notifications';

const KEY = 'game';
const START_MS = 500;

/** Where all parts of the client meet: notifications with their commands and mediators, and the shared proxies. */
export class GameFacade extends Facade {
  /** The mediator of the running scene; the next scene's takes its place. */
  curSceneMediator: IMediator | null = null;

  static override getInstance(): GameFacade {
    return Facade.getInstance(KEY, () => new GameFacade(KEY)) as GameFacade;
  }

  /** Handled inside the call: first by the name's command, then by every mediator that listens for it. */
  override sendNotification<N extends NotificationName>(name: N, ...[body]: BodyArgs<N>): void {
    super.sendNotification(name, body);
  }

  override registerCommand(name: NotificationName, factory: () => ICommand): void {
    super.registerCommand(name, factory);
  }

  /** Has the start-up commands run once, a moment later. */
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
