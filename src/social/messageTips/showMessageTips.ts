import { UI_LAYOUT } from '#scene/placement';
import { openView } from '#scene/view/openView';
import { MessageTipsView } from './MessageTipsView';

/** Below every page. */
const BANNER_ORDER = 100;

/** Opens the message banner at the top of the running scene. */
export function showMessageTips(): void {
  openView(MessageTipsView, { layer: BANNER_ORDER, layout: UI_LAYOUT.TOP, modal: false, hidden: true });
}
