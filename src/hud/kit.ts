/** Layout pieces of the control bars. */
import { box, image, label, type Piece, type Props } from '#ui/kit';

/** The world chat's ticker, with room for two messages. */
export function worldChatTicker(props: Props<'uibehavior.WorldChatScrollBox'>): Piece {
  const cell = box(
    { name: 'box_dialog', height: 46, visible: false },
    image('game/common/chip.png', { name: 'img_chat_bg', x: 10, y: 3, height: 40 }),
    image('game/common/head_empty.png', { name: 'head', x: 2, y: 3, width: 40, height: 40 }),
    image('game/common/head.png', { x: -1, y: 0, width: 46, height: 46 }),
    label('body', '', { name: 'world_label', x: 50, y: 11, fontSize: 20, color: '#ffffff' }),
  );
  return {
    type: 'uibehavior.WorldChatScrollBox',
    props: { height: 92, mouseThrough: true, ...props },
    child: [cell],
  };
}
