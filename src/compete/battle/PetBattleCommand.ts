/*
 * Opens the battle page for one request at a time and reports back to the requester how it ended.
 * `shown` is set before the page loads, so a second request is turned down during loading too.
 */
import { BATTLE_NOT_SHOWN } from '#config/TextId';
import { tip } from '#config/tip';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { CROWN_MUSIC } from '#res/sound/sceneMusic';
import { UI_LAYOUT } from '#scene/placement';
import { findView, openView } from '#scene/view/openView';
import type { BattleInput } from './input';
import { PetBattlePlayView } from './PetBattlePlayView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Replays a battle. Ignored while another one is shown. */
    PLAY_BATTLE: BattleInput;
  }
}

/** The battle whose page is loading or open. */
let shown: BattleInput | null = null;

export class PetBattleCommand extends FeatureCommand implements Handles<'PLAY_BATTLE'> {
  static override readonly commands = ['PLAY_BATTLE'] as const;

  _do_play_battle(input: BattleInput): void {
    // A page that is already closing doesn't block the next battle.
    if (shown && !findView(PetBattlePlayView)?.closing) return input.interrupted?.();
    shown = input;
    let page: PetBattlePlayView | undefined;
    openView(PetBattlePlayView, {
      layer: UI_ZORDER_POPUP + 100,
      layout: UI_LAYOUT.RELATIVE_POS,
      opened: (view) => {
        page = view;
        view.start(input);
        notify('PLAY_SCENE_MUSIC', CROWN_MUSIC);
      },
      ended: (how) => {
        // A newer battle may have replaced this one while its page was closing, and its entry must
        // stay. Clearing comes before the restart below, which would otherwise be turned down as a
        // second battle.
        if (shown === input) shown = null;
        const hasEnded = page?.battle_player?.hasEnded && !page.isRestarting;
        // A restart sends the same input again. A page that failed to open still runs `callback`,
        // while leaving before the end runs `interrupted`.
        if (page?.isRestarting && how !== 'left') notify('PLAY_BATTLE', input);
        else if (how === 'failed') {
          tip(BATTLE_NOT_SHOWN);
          input.callback?.();
        } else if (how === 'left' && !hasEnded) input.interrupted?.();
      },
    });
  }
}
