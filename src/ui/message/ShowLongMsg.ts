/*
 * Opens the long variant of the message box and fills it with one label per paragraph. The filling
 * happens in the callback of `MessageBoxUI.show`, before the page opens, and `stack` places the
 * labels from top to bottom.
 */
import { GameLanguage } from '#config/GameLanguage';
import { CONFIRM } from '#config/TextId';
import { UI_ZORDER_POPUP } from '#core/layers';
import { type Button, Label, type Panel } from '#engine';
import { getChildEx } from '#scene/lookup';
import { colors } from '../kit/colors';
import { MessageBoxUI } from './MessageBoxUI';

/** Shows any number of paragraphs under a title, in a scrolling panel. */
export function ShowLongMsg(content: readonly string[], title: string, button?: string, gap = 20): void {
  // An empty key skips the check for a box that is already open, so several of these can be open
  // together.
  MessageBoxUI.show('', (page) => {
    // Replaces the order that `show` set just before this callback.
    page.zOrder = UI_ZORDER_POPUP;
    const form = page.useForm('showLong');
    getChildEx<Label>(form, 'labTitle')!.text = title;
    const confirm = getChildEx<Button>(form, 'btnConfirm')!;
    confirm.label = button ?? GameLanguage.getTextById(CONFIRM);
    confirm.onClick(page, page.closeView);
    stack(getChildEx<Panel>(form, 'pnlContent')!, content, gap);
  });
}

function stack(panel: Panel, content: readonly string[], gap: number): void {
  let y = 0;
  for (const [index, text] of content.entries()) {
    const label = panel.addChild(new Label(text));
    Object.assign(label, {
      childName: `label${index}`,
      fontSize: 25,
      color: colors.text,
      wrap: true,
      leading: 15,
    });
    // The width must be set before the height is read, since wrapping decides the height. With a
    // gap of 20, a first label 60 high puts the second at y 80.
    label.width = panel.width - 5;
    label.y = y;
    y += label.height + gap;
  }
}
