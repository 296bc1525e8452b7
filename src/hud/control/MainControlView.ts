import * as ui from '#ui/pages';
import { MainControlMediator } from './MainControlMediator';
import type { ThrowBoard } from './ThrowBoard';

/** The buttons over a knife board: the entries to the rest of the game, and the throw controls. */
export class MainControlView extends ui.game.main.Control1UI {
  static readonly mediator = MainControlMediator;

  constructor(readonly board: ThrowBoard) {
    super();
  }
}
