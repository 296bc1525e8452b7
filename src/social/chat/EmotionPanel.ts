/*
 * Connects the shared emotion picker to this dialog: the button toggles the drawer, and a picked
 * emotion goes straight to the composer as a message of its own.
 */
import { notify } from '#core/GameFacade';
import { EmotionPicker } from '../text/EmotionPicker';
import type { SocialChatDialog } from './SocialChatDialog';

/** The private chat's drawer of emotions. */
export class EmotionPanel {
  private readonly picker: EmotionPicker;

  constructor(private readonly view: SocialChatDialog) {
    this.picker = new EmotionPicker(view, (code) => this.onEmotionClick(code));
    view.btn_biaoqingbao.visible = !this.picker.isEmpty;
    view.btn_biaoqingbao.onClick(view, () => this.clickEmotionPanel());
  }

  private clickEmotionPanel(): void {
    const { drawers, box_emotion } = this.view;
    if (box_emotion.visible) return drawers.close();
    drawers.open(box_emotion);
    this.picker.selectTheme(0);
  }

  private onEmotionClick(code: string): void {
    // The drawer closes even if the composer refuses, for instance while an earlier message is
    // unanswered.
    this.view.composer.sendEmotion(code);
    this.view.drawers.closeAll();
    notify('PLAY_EFFECT', 'ui_home_page_close');
  }
}
