/*
 * Lets a member write to the family by text or by emotion. The field and its button are bound
 * together, while the picker passes on the code of a chosen emotion. The drawer opens and closes
 * by its button, and also closes on a tap on its mask.
 */
import { ResManager } from '#res/ResManager';
import { EmotionPicker } from '#social/text/EmotionPicker';
import type { MainFamilyView } from '../MainFamilyView';
import { bindFamilyInput, writeToFamily } from './writeToFamily';

/** The text field of the family's page, and its drawer of emotions. */
export class FamilyComposer {
  private readonly picker: EmotionPicker;

  constructor(private readonly view: MainFamilyView) {
    // The drawer closes only if `writeToFamily` reports success; otherwise it stays open.
    this.picker = new EmotionPicker(view, (code) => writeToFamily(code) && this.hideEmotionBox());
    bindFamilyInput(view.family_textinput, view.btn_family_chat);
    view.btn_biaoqingbao.onClick(view, () => this.onBtnOpenEmotion());
    view.biaoqingbao.getChildByName('click_mask').onClick(view, () => this.hideEmotionBox());
    const icon = this.picker.hasPet ? 'icon_expression' : 'icon_expression01';
    view.btn_biaoqingbao.skin = ResManager.getResDir(`social/${icon}.png`);
  }

  hideEmotionBox(): void {
    this.view.biaoqingbao.visible = false;
  }

  private onBtnOpenEmotion(): void {
    // Comes before the toggle, so a drawer with nothing to pick is explained and not opened.
    if (this.picker.isEmpty) return this.picker.explainEmpty('familyChatNoEmotionTip');
    if (this.view.biaoqingbao.visible) return this.hideEmotionBox();
    this.view.biaoqingbao.visible = true;
    this.view.biaoqing.play();
    // Each opening starts at the first theme, whichever was chosen before.
    this.picker.selectTheme(0);
  }
}
