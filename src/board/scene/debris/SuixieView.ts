import * as ui from '#ui/pages';
import { pickOne } from '#util/random';
import { SuixieViewMediator } from './SuixieViewMediator';

/** Debris that flies behind the wheel. */
export class SuixieView extends ui.game.main.SuixieUI {
  static readonly mediator = SuixieViewMediator;

  /** Plays one of the animations that aren't playing, if there is one. */
  playRandomAvailableSuixieAni(): void {
    const free = [this.Suixie01, this.Suixie02, this.Suixie03].filter(({ isPlaying }) => !isPlaying);
    if (free.length > 0) pickOne(free).play();
  }
}
