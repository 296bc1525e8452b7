/*
 * Turns a question into a filled message box. `fillQuestion` picks the variant, writes the title,
 * text and cost, and binds the buttons. The text is measured after its style is applied, then
 * shrunk or cut to a limit, and the box grows by what the label gained. It runs before the page
 * opens.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getItemIcon } from '#config/items';
import { CONFIRM, TIPS } from '#config/TextId';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import type { Box, Button, Handler, Label } from '#engine';
import { ResManager } from '#res/ResManager';
import { getChildEx } from '#scene/lookup';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { ItemIcon } from '../widgets/ItemIcon';
import type { MessageBoxUI } from './MessageBoxUI';
import type { MessageCost, MessageStyle } from './ShowMsg';

type ButtonHandler = Handler | null | undefined;

export interface Question {
  content: unknown;
  title?: string | null;
  style?: MessageStyle | null;
  cost?: MessageCost | null;
  confirm?: string;
  /** Gives the box a second button. */
  decline?: string;
  onConfirm?: ButtonHandler;
  onDecline?: ButtonHandler;
  /** Whether a box with a single button also has a close button. */
  closes: boolean;
}

const MAX_TEXT_HEIGHT = 780;
const MIN_FONT_SIZE = 18;

/** Fills the page variant that suits the question, and sizes it to the text. */
export function fillQuestion(page: MessageBoxUI, question: Question): void {
  const { title, cost, confirm, decline, onConfirm, onDecline, closes } = question;
  // A cost wins over the number of buttons. An empty `decline` still counts as a second button,
  // because only `undefined` means none.
  const form = page.useForm(cost ? 'twoBtnBox2' : decline === undefined ? 'showBox' : 'twoBtnBox');
  getChildEx<Label>(form, 'labTitle')!.text = title || GameLanguage.getTextById(TIPS);
  writeText(form, question);
  if (cost) showCost(getChildEx(form, 'boxCost')!, cost);

  const btnConfirm = getChildEx<Button>(form, 'btnConfirm')!;
  // An empty string is kept as the label here, while an empty title falls back to the default.
  btnConfirm.label = confirm ?? GameLanguage.getTextById(CONFIRM);
  bindButton(page, btnConfirm, onConfirm);
  const btnCancel = getChildEx<Button>(form, 'btnCancel');
  const btnClose = getChildEx<Button>(form, 'btnClose');
  if (btnCancel && decline !== undefined) {
    btnCancel.label = decline;
    bindButton(page, btnCancel, onDecline);
  } else if (btnCancel) {
    btnCancel.visible = false;
    // The layout puts this key at the right margin, which would look lopsided without its
    // neighbour.
    btnConfirm.centerX = 0;
  }
  if (btnClose) {
    // With a second button, that button declines and the close button stays hidden, whatever
    // `closes` says.
    btnClose.visible = closes && decline === undefined;
    bindButton(page, btnClose, onDecline);
  }
}

function bindButton(page: MessageBoxUI, button: Button, handler: ButtonHandler): void {
  // Closing comes first, because it frees the key and lets the handler open the same box again.
  button.onClick(page, () => {
    page.closeView();
    handler?.run();
  });
}

/** Centres a short text. A long text makes the box taller. */
function writeText(form: Box, { content, style }: Question): void {
  const label = getChildEx<Label>(form, 'labContent')!;
  // The layout's height is the minimum for the text and must be read before it changes. For a
  // height of 100 and a text 240 high, the label becomes 240 and a form of 360 becomes 500.
  const { height } = label;
  label.text = String(MessageTextTransUitl.checkString(content));
  if (style?.align) label.align = style.align;
  if (style?.fontsize) label.fontSize = style.fontsize;
  fitText(label);
  label.height = Math.max(height, label.textHeight);
  form.height += label.height - height;
}

/** Makes the font smaller while it stays readable, then cuts the text. */
function fitText(label: Label): void {
  const isTooTall = () => label.textHeight > MAX_TEXT_HEIGHT;
  while (isTooTall() && label.fontSize > MIN_FONT_SIZE) label.fontSize--;
  // Splitting by code point keeps the cut from halving a surrogate pair.
  const letters = [...label.text];
  while (isTooTall() && letters.length > 0) {
    // Each pass drops about a tenth, such as 2000, 1800, 1620. Rounding down makes even a single
    // letter go, so the loop ends.
    letters.length = Math.floor(letters.length * 0.9);
    label.text = `${letters.join('')}…`;
  }
}

/** Centres the icon and amount as a group. */
function showCost(box: Box, { item_id, item_amount }: MessageCost): void {
  getChildEx<ItemIcon>(box, 'imgCost')!.skin = ResManager.getResDir(getItemIcon(item_id));
  const amount = getChildEx<Label>(box, 'labCost')!;
  amount.text = makeSplitNumberText(item_amount);
  // Measured after the text is set, because the box is centred by its width. An amount 90 wide at
  // x 58 gives 148.
  box.width = amount.x + amount.width;
}
