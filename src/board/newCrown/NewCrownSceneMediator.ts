import { GameSceneMediator } from '../scene/GameSceneMediator';

/** The level board's scene shows the same events as the classic one. */
export class NewCrownSceneMediator extends GameSceneMediator {
  static override readonly NAME = 'NewCrownSceneMediator';
}
