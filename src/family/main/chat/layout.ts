/*
 * Declares the atlases and the template nodes behind the family's chat cells. `createFamilyCell`
 * copies the templates and fills their children by `name`, so a child renamed here must be renamed
 * there too. The `var` of a template is the property under which the page hands it over.
 */
import { talkCell } from '#social/talk/layout';
import { CELL_WIDTH } from '#social/talk/sizes';
import { box, image, label, slot } from '#ui/kit';

/** What a page with a `FamilyChatList` loads. */
export const chatAssets = [
  'game/emotion.atlas',
  'game/social.atlas',
  'game/socialHub.atlas',
  'game/dress.atlas',
  'game/commonColorful.atlas',
];

/**
 * Shared by the two caption lines of an entry. Both start hidden in a new copy, because
 * `createFamilyCell` makes the entry visible but not what is inside it.
 */
const line = { left: 0, right: 0, align: 'center', visible: false } as const;

/** The templates from which a `FamilyChatList` copies its cells. */
export const chatTemplates = [
  box(
    { var: 'chatEntry', width: CELL_WIDTH, visible: false },
    label(
      'caption',
      { cn: '更早的消息已经看不到了', en: 'Older messages are gone' },
      { name: 'no_msg', ...line, fontSize: 20 },
    ),
    label('caption', '', { name: 'time', ...line, fontSize: 20 }),
  ),
  talkCell('chatBox', { width: 400, height: 30 }, label('body', '', { name: 'lab_msg' })),
  talkCell(
    'chatUnionGift',
    { width: 380, height: 92 },
    label('body', '', {
      name: 'lab_msg',
      y: 4,
      width: 270,
      height: 84,
      wrap: true,
      valign: 'middle',
      fontSize: 24,
    }),
    slot(
      { name: 'boxGoods01', x: 284, width: 92, height: 92 },
      { name: 'goodImg', side: 56, centerY: -8 },
      { name: 'goodsNum', fontSize: 22, bottom: 8 },
    ),
  ),
  box(
    { var: 'noticeBox', width: CELL_WIDTH, height: 48, visible: false },
    image(
      'game/common/plate.png',
      { name: 'plate', centerX: 0, y: 4, width: 480, height: 38 },
      label('caption', '', {
        name: 'notice_msg',
        left: 16,
        right: 16,
        top: 6,
        align: 'center',
        fontSize: 20,
      }),
    ),
  ),
];
