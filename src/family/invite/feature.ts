import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_TIPS } from '#core/layers';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { findView, openView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import type { FamilyInvitation } from '../wire';
import { FamilyInviteView } from './FamilyInviteView';

declare module '#core/Notifications' {
  interface Notifications {
    /** A family's leader invites the player. */
    DYN_FAMILY_INVITE: FamilyInvitation;
  }
}

class FamilyInviteCommand extends FeatureCommand implements Handles<'DYN_FAMILY_INVITE'> {
  static override readonly commands = ['DYN_FAMILY_INVITE'] as const;

  _do_dyn_family_invite(invitation: FamilyInvitation): void {
    const open = () => {
      // The player may have joined a family while the letter waited for its turn.
      if (PlayerProxy.getCurPlayerProxy().family_id) return;
      openView(FamilyInviteView, {
        layer: UI_ZORDER_TIPS,
        hidden: true,
        opened: (view) => view.showInvitation(invitation),
      });
    };
    // A newer invitation replaces the one that the player is looking at.
    if (findView(FamilyInviteView)) open();
    else showInTurn(open);
  }
}

/** Letters that invite the player to a family. */
export const familyInvitations: Feature = { commands: [FamilyInviteCommand] };
