/*
 * Describes the settings form that FamilySettingsView fills and reads through the `var` names. The
 * limit of 16 characters on the name only bounds typing; whether a name can be saved is decided in
 * the view.
 */
import { button, colors, image, input, label, popup, type Text } from '#ui/kit';
import { stepper } from '../../kit';

export const path = 'game/union/Settings';

/**
 * Each caption stands 38 above its field: 12 for the name at 50, and 128 for the announcement at
 * 166.
 */
const caption = (text: Text, y: number) => label('heading', text, { x: 16, y, fontSize: 26 });

/** The family's name and announcement, and who may join it. */
export default popup({
  width: 660,
  height: 760,
  colour: 'green',
  title: { cn: '小区设置', en: 'Settings' },
  child: [
    caption({ cn: '小区名称', en: 'Name' }, 12),
    input({ var: 'name_input', width: 584, maxChars: 16 }, { x: 10, y: 50, name: 'InputName' }),
    caption({ cn: '公告', en: 'Announcement' }, 128),
    image(
      'game/common/input.png',
      { name: 'InputMsg', x: 10, y: 166, width: 584, height: 150 },
      {
        type: 'TextInput',
        props: { var: 'annouce_input', multiline: true, fontSize: 26, color: colors.text, left: 24, right: 24, top: 14, height: 122 },
      },
    ),
    stepper({ cn: '入住需要的星星', en: 'Stars needed to join' }, { var: 'boxStar', x: 14, y: 338 }),
    stepper({ cn: '入住方式', en: 'Who may join' }, { var: 'boxFilter', x: 310, y: 338 }),
    button('primary', { cn: '保存', en: 'Save' }, { var: 'btnNext', centerX: 0, y: 492, width: 300 }),
  ],
});
