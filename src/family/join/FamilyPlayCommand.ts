import { GameLanguage } from '#config/GameLanguage';
import { FIND_A_FAMILY, GO, GUIDE_TO_FAMILIES } from '#config/TextId';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { Handler } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import type { EntryCheck } from '#scene/entryChecks';
import { closeView, openView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import { ShowMsg } from '#ui/message/ShowMsg';
import { askFamily } from '../model/askFamily';
import { FamilyMgr } from '../model/FamilyMgr';
import type { FamilyBriefInfo } from '../wire';
import { JoinFamilyView } from './JoinFamilyView';
import { OtherFamilyView } from './OtherFamilyView';
import { confirmFamily, ReconfirmFamilyView } from './ReconfirmFamilyView';

declare module '#core/Notifications' {
  interface Notifications {
    /** The player wants to join a family that they have found in the world chat. */
    SHOW_FAMILY_RECONFIRM: FamilyBriefInfo;
    /** Invites a player without a family to look for one. */
    SHOW_GUIDE_JOIN_FAMILY: void;
    /** Lists the other families to a member of one. */
    REQ_OTHER_FAMILY_LIST: void;
  }
}

const names = [
  'SHOW_FAMILY_JOIN_UI',
  'HIDE_FAMILY_JOIN_UI',
  'SHOW_FAMILY_RECONFIRM',
  'SHOW_GUIDE_JOIN_FAMILY',
  'REQ_OTHER_FAMILY_LIST',
] as const;

/** Opens and closes what leads a player to a family. */
export class FamilyPlayCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_family_join_ui(): void {
    openView(JoinFamilyView, { layer: UI_ZORDER_POPUP, opened: (view) => view.tabs.selectTab(0) });
  }

  _do_hide_family_join_ui(): void {
    closeView(JoinFamilyView);
    closeView(ReconfirmFamilyView);
  }

  _do_show_family_reconfirm(family: FamilyBriefInfo): void {
    confirmFamily(family, 'chat');
  }

  _do_show_guide_join_family(): void {
    const open = Handler.once(null, () => FamilyMgr.getInstance().openFamilyPanel());
    const [text, go, title] = [GUIDE_TO_FAMILIES, GO, FIND_A_FAMILY].map((id) =>
      GameLanguage.getTextById(id),
    );
    showInTurn(() => {
      if (!PlayerProxy.getCurPlayerProxy().family_id)
        ShowMsg(text, [go!], open, null, '__msg_guide_join_family', 1, null, title);
    });
  }

  _do_req_other_family_list(): void {
    openView(OtherFamilyView, { layer: UI_ZORDER_POPUP - 4 });
  }
}

/** On entering a scene: the server decides whether the player is invited to look for a family. */
export const guideToFamily: EntryCheck = (end) => {
  const guide = ({ should_guide }: { should_guide: boolean }) => {
    if (should_guide) notify('SHOW_GUIDE_JOIN_FAMILY');
    end();
  };
  askFamily('family/guide_join', {}, guide, { onRefused: end });
};
