/*
 * Describes the members page as data: a count, a scrolling list, a line of buttons below it, and a
 * hidden menu. FamilyMembersView and MemberOptions reach these nodes by their `var` as fields and
 * by their `name` through getChildByName, so renaming one here means changing the code there.
 */
import { playerRow, scrolling } from '#social/kit';
import { badge, box, button, colors, label, type Piece, popup, row, type Text } from '#ui/kit';

export const path = 'game/union/Members';
export const assets = ['game/commonColorful.atlas'];

/**
 * The list ends at 52 + 800 = 852, and the buttons below start 14 further down, at 866.
 */
const [LIST_Y, LIST_HEIGHT] = [52, 800];

const memberRow = playerRow(
  label('caption', '', { name: 'status', x: 250, y: 68, width: 150 }),
  label('heading', '', { name: 'post', x: 384, y: 22, width: 118, fontSize: 24, align: 'right', color: colors.gold }),
  { type: 'Button', props: { name: 'btnFire', skin: 'game/icons/settings.png', x: 512, y: 26, width: 60, height: 60 } },
);

/**
 * Each name must be a key of POSTS in MemberOptions, which looks up every option by it. The index
 * sets the place: 0 to 3 give y 14, 78, 142 and 206.
 */
const option = (name: string, look: 'secondary' | 'danger', text: Text, i: number): Piece =>
  button(look, text, { name, size: 'small', x: 16, y: 14 + i * 64, width: 216 });

/** What the leader can do with a member. It opens beside their row. */
const options = row(
  'plain',
  { var: 'member_option_box', width: 248, height: 284, mouseEnabled: true, visible: false },
  option('vice_leader', 'secondary', { cn: '任命为副手', en: 'Vice leader' }, 0),
  option('member', 'secondary', { cn: '设为普通成员', en: 'Plain member' }, 1),
  option('leader', 'secondary', { cn: '移交小区', en: 'New leader' }, 2),
  option('out', 'danger', { cn: '请出小区', en: 'Remove' }, 3),
);

/**
 * The three buttons start at 6, 206 and 406, 8 apart, and end at 598. That is the same range, 6
 * plus 592, over which the view spreads them.
 */
const way = (name: string, look: 'primary' | 'secondary' | 'calm', text: Text, x: number, ...child: Piece[]): Piece => ({
  ...button(look, text, { var: name, size: 'medium', x, y: LIST_Y + LIST_HEIGHT + 14, width: 192 }),
  child,
});

/** The family's members, and what leaders do for them. */
export default popup({
  width: 660,
  height: 1066,
  colour: 'green',
  title: { cn: '小区成员', en: 'Members' },
  child: [
    label('heading', '', { var: 'member_num', x: 18, y: 8, width: 560, fontSize: 26 }),
    box(
      { y: LIST_Y, width: 604, height: LIST_HEIGHT },
      { type: 'List', props: { var: 'family_member_list', ...scrolling, height: LIST_HEIGHT }, child: [memberRow] },
    ),
    way('btnLeave', 'calm', { cn: '离开小区', en: 'Leave' }, 6),
    way('btnRecruit', 'secondary', { cn: '招募', en: 'Recruit' }, 206),
    way(
      'btnApplication',
      'primary',
      { cn: '申请', en: 'Applicants' },
      406,
      badge({ name: 'application_red', width: 32, height: 32, right: -4, top: -6 }),
    ),
    options,
  ],
});
