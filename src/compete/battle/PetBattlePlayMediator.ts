import { VexaMediator } from '#scene/VexaMediator';
import type { PetBattlePlayView } from './PetBattlePlayView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Closes the replay. The page that shows its result sends it. */
    HIDE_BATTLE_PLAYER: void;
  }
}

export class PetBattlePlayMediator extends VexaMediator<PetBattlePlayView> {
  static override readonly NAME = 'PetBattlePlayMediator';

  override readonly notifications = { HIDE_BATTLE_PLAYER: () => this.view.closeView() };
}
