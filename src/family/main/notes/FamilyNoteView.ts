/*
 * Edits either of two family texts on one sheet. The static edit method opens the view and then
 * calls show, which remembers the chosen note and fills the input; commit trims, checks and sends
 * it. Saving doesn't close the sheet by itself: that waits for CHANGE_FAMILY_INFO_RET, so the text
 * stays there if the request fails.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { ANNOUNCEMENT_TITLE, ANNOUNCEMENT_TOO_LONG, CONTACT_IS_EMPTY, CONTACT_TITLE } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { listen } from '#core/listen';
import { openView } from '#scene/view/openView';
import * as ui from '#ui/pages';
import { fits } from '../../fits';
import { FamilyProxy } from '../../model/FamilyProxy';
import { sendReqChangeFamily } from '../../model/membership';

/**
 * These are also the field names in the family's data and in the change request, so they can't be
 * renamed here alone.
 */
type Note = 'announcement' | 'contact_statement';

const TITLES = { announcement: ANNOUNCEMENT_TITLE, contact_statement: CONTACT_TITLE };

/** The leader's editor for the family's announcement, and for how to reach them. */
export class FamilyNoteView extends ui.game.union.NoteUI {
  private note: Note = 'announcement';

  static edit(note: Note): void {
    openView(FamilyNoteView, { layer: UI_ZORDER_POPUP, opened: (view) => view.show(note) });
  }

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.commitAnnouce.onClick(this, () => this.commit());
    listen(this, { CHANGE_FAMILY_INFO_RET: () => this.closeView() });
  }

  private show(note: Note): void {
    this.note = note;
    this.labTitle.text = GameLanguage.getTextById(TITLES[note]);
    // Without a family, or without such a text yet, the input starts empty.
    this.note_input.text = FamilyProxy.getInstance().family?.[note] ?? '';
  }

  private commit(): void {
    const text = this.note_input.text.trim();
    if (!fits(text, ConstVal('FAMILY_ANNOUNCE_MAX_LEN', 60), ANNOUNCEMENT_TOO_LONG)) return;
    if (this.note === 'contact_statement' && !text)
      notify('SHOW_MSG', { text: GameLanguage.getTextById(CONTACT_IS_EMPTY) });
    // Only the edited field is sent: for the announcement, the object holds `announcement` and no
    // `contact_statement`.
    sendReqChangeFamily({ [this.note]: text }, { hold: this.commitAnnouce });
  }
}
