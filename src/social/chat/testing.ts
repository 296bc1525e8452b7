import { findView } from '#scene/view/openView';
import { SocialChatDialog } from './SocialChatDialog';

export const chatDialog = () => findView(SocialChatDialog)!;

/** What the bubbles of the open chat hold, the oldest first. */
export function chatCells() {
  const cells = [...chatDialog().conversation.message_map.values()];
  return cells.sort((a, b) => a.node.y - b.node.y).map(({ content }) => content);
}
