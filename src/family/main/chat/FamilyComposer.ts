import { ConstVal } from '#config/ConstVal';
import { NO_EMOTIONS, WRITE_SOMETHING } from '#config/TextId';
import { tip } from '#config/tip';
import { ResManager } from '#res/ResManager';
import { SocialMessageType } from '#social/model/enums';
import { EmotionPicker } from '#social/text/EmotionPicker';
import { TextUtils } from '#util/text/TextUtils';
import { FamilyMgr } from '../../model/FamilyMgr';
import type { MainFamilyView } from '../MainFamilyView';

/** Writes to the family: the text field, and the drawer of emotions. */
export class FamilyComposer {
  private readonly picker: EmotionPicker;

  constructor(private readonly view: MainFamilyView) {
    this.picker = new EmotionPicker(view, (code) => this.onSendFamilyChatPetEmotion(code));
    view.btn_family_chat.onClick(view, () => this.sendFamilyChat());
    view.family_textinput.on('enter', view, () => this.sendFamilyChat());
    view.btn_biaoqingbao.onClick(view, () => this.onBtnOpenEmotion());
    view.biaoqingbao.getChildByName('click_mask').onClick(view, () => this.hideEmotionBox());
    const icon = this.picker.isEmpty ? 'icon_expression01' : 'icon_expression';
    view.btn_biaoqingbao.skin = ResManager.getResDir(`social/${icon}.png`);
  }

  reset(): void {
    this.view.biaoqingbao.visible = false;
  }

  private sendFamilyChat(): void {
    const { family_textinput: input } = this.view;
    const text = TextUtils.cutTextLength(input.text.trim(), ConstVal('FAMILY_MSG_MAX_LEN', 30));
    if (!text) return tip(WRITE_SOMETHING, 'please input content');
    if (send(text)) input.text = '';
  }

  private onBtnOpenEmotion(): void {
    if (this.picker.isEmpty) return tip(NO_EMOTIONS, 'familyChatNoEmotionTip');
    if (this.view.biaoqingbao.visible) return this.hideEmotionBox();
    this.view.biaoqingbao.visible = true;
    this.view.biaoqing.play();
    this.picker.selectTheme(0);
  }

  private onSendFamilyChatPetEmotion(code: string): void {
    if (send(code)) this.hideEmotionBox();
  }

  private hideEmotionBox(): void {
    this.view.biaoqingbao.visible = false;
  }
}

function send(text: string): boolean {
  const draft = { msg_type: SocialMessageType.TEXT as const, msg_meta: { text } };
  return FamilyMgr.getInstance().onSendFamilyMessage(draft) === 0;
}
