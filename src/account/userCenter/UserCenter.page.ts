import type { PicturePath } from '#content/art/paths';
import { badge, box, button, image, label, type Piece, panel, playerHead, popup, row, type Text, textStyles, toggle, withSkin } from '#ui/kit';

export const path = 'game/UserCenter';
export const assets = ['game/common.atlas', 'game/icons.atlas'];

/** The side of the box that positions the host's native contact button. Its three columns extend 12 beyond it. */
const SIDE = 600;
const WIDTH = SIDE + 12;
const CELL = { width: 170, height: 78, anchorX: 0.5, anchorY: 0.5, visible: false };

/** A tile that opens a page or a service. */
function entry(name: string, icon: PicturePath, text: Text, ...over: Piece[]): Piece {
  const labelStyle = { ...textStyles.heading, fontSize: 26, left: 60, right: 10, bottom: 19 };
  return {
    type: 'Button',
    props: { var: name, ...CELL, ...withSkin('game/common/row.png'), label: text, labelStyle },
    child: [image(icon, { width: 46, height: 46, left: 12, top: 13 }), ...over],
  };
}

/** A setting: its label above its switch. `name` becomes the switch's member name. */
function setting(name: string, text: Text, ...more: Piece[]): Piece {
  return box(
    { var: `box${name}`, ...CELL },
    label('caption', text, { left: 0, right: 0, top: 2, align: 'center' }),
    toggle({ var: `btn${name}`, width: 94, height: 52, centerX: 0, top: 30 }),
    ...more,
  );
}

const point = badge({ name: 'imgRedpoint', width: 30, height: 30, right: -4, top: -6, visible: false });

const player = row(
  'gold',
  { left: 38, right: 38, top: 92, height: 132 },
  playerHead({ var: 'head', size: 84, left: 28, top: 20 }),
  label('heading', '', { var: 'labName', left: 140, right: 200, top: 24 }),
  label('caption', '', { var: 'labId', left: 140, right: 200, top: 70 }),
  // The grid of the other buttons is full on some hosts.
  {
    ...button(
      'secondary',
      { cn: '礼包码', en: 'Code' },
      {
        var: 'btnGiftCode',
        size: 'medium',
        width: 166,
        right: 20,
        top: 24,
        labelStyle: { fontSize: 26, left: 54, right: 10 },
      },
    ),
    child: [image('game/icons/gift.png', { width: 44, height: 44, left: 14, top: 11 })],
  },
);

const about = panel(
  { var: 'boxRe', left: 34, right: 34, top: 240, height: 320, visible: false, mouseEnabled: true },
  label(
    'body',
    {
      cn: '开启后，我们会根据你的游戏情况推荐更合适的礼包。关闭后，礼包仍会出现，但不再按你的情况挑选。',
      en: 'While this is on, the gifts that we show are chosen by how you play. When it is off you still see gifts, but not chosen for you.',
    },
    { left: 30, right: 30, top: 40, align: 'center', wrap: true, leading: 8 },
  ),
  label('caption', { cn: '点击关闭', en: 'Tap to close' }, { left: 0, right: 0, bottom: 24, align: 'center' }),
);

/** The account centre: the notices, services and settings that the host supports. */
export default popup({
  width: WIDTH,
  height: SIDE,
  title: { cn: '账号中心', en: 'Account' },
  peeking: 'game/banners/account.png',
  // Offset the window so that the box inside it is centred on the page.
  props: { centerX: (WIDTH - SIDE) / 2 },
  child: [],
  over: [
    player,
    box(
      { var: 'UserCenter', width: SIDE, height: SIDE },
      entry('btnGonggao', 'game/icons/bell.png', { cn: '公告', en: 'News' }, point),
      entry('btnServer', 'game/icons/home.png', { cn: '换区', en: 'Server' }),
      entry('btnUser', 'game/icons/settings.png', { cn: '用户', en: 'User' }, point),
      entry('btnOut', 'game/icons/chat.png', { cn: '客服', en: 'Help' }),
      entry('btnProfile', 'game/icons/paw.png', { cn: '资料', en: 'Profile' }),
      entry('btnFaq', 'game/icons/question.png', { cn: '帮助', en: 'FAQ' }, point),
      entry('btnInbox', 'game/icons/mail.png', { cn: '回信', en: 'Inbox' }),
      setting('Notifications', { cn: '消息推送', en: 'Notifications' }),
      setting('TDID', { cn: '个性化广告', en: 'Personal ads' }),
      setting(
        'Recommend',
        { cn: '礼包智能推荐', en: 'Gifts for you' },
        {
          type: 'Button',
          props: {
            var: 'btnInfoRe',
            skin: 'game/icons/question.png',
            width: 38,
            height: 38,
            right: -4,
            top: 37,
          },
        },
      ),
    ),
    about,
  ],
});
