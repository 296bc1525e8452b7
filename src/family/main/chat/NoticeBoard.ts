/*
 * Copies both texts from `FamilyProxy` at construction and again on `UPDATE_FAMILY_DATA`. Editing
 * is handed to `FamilyNoteView`, and nothing comes back from it directly. The player's post
 * decides about both pencils, for one by hiding it and for the other at the tap.
 */
import { ONLY_LEADER_ANNOUNCES } from '#config/TextId';
import { tip } from '#config/tip';
import { listen } from '#core/listen';
import { FamilyPost } from '../../enums';
import { FamilyProxy } from '../../model/FamilyProxy';
import type { MainFamilyView } from '../MainFamilyView';
import { FamilyNoteView } from '../notes/FamilyNoteView';

/** The family's announcement, and how to reach its leader, who can change both. */
export class NoticeBoard {
  constructor(private readonly view: MainFamilyView) {
    listen(view, { UPDATE_FAMILY_DATA: () => this.draw() });
    view.btnEdit.onClick(view, () => this.editAnnouce());
    view.btnEdit02.onClick(view, () => FamilyNoteView.edit('contact_statement'));
    this.draw();
  }

  private get isTopLeader(): boolean {
    return FamilyProxy.getInstance().playerMemberData?.post === FamilyPost.LEADER;
  }

  private editAnnouce(): void {
    if (this.isTopLeader) FamilyNoteView.edit('announcement');
    else tip(ONLY_LEADER_ANNOUNCES, 'editAnnouceTips');
  }

  private draw(): void {
    const { labAnnounce, textInput, textMsg, btnEdit02 } = this.view;
    // Without a family both texts become empty, which clears the board.
    const { announcement = '', contact_statement = '' } = FamilyProxy.getInstance().family ?? {};
    labAnnounce.text = announcement;
    textInput.text = contact_statement;
    textMsg.visible = contact_statement === '';
    btnEdit02.visible = this.isTopLeader;
    // The first child is the badge that the layout gives this pencil; it marks contact details
    // still to be written.
    btnEdit02.children[0]!.visible = contact_statement === '';
  }
}
