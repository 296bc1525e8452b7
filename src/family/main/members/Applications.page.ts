/*
 * Lays out the popup of applicants, with one row template for its list and a note for when it is
 * empty. The view reaches parts with a `var` as its own fields and those with a `name` through
 * their row, so renaming either breaks FamilyApplicationsView.
 */
import { playerRow, scrolling } from '#social/kit';
import { button, colors, emptyState, label, popup } from '#ui/kit';

export const path = 'game/union/Applications';
export const assets = ['game/commonColorful.atlas'];

/**
 * The button and the 'integral' label share one spot, 442 to 576 and 430 to 578 across, so the
 * view must show only one of them at a time.
 */
const applicantRow = playerRow(
  label('caption', '', { name: 'rank', x: 250, y: 68, width: 190 }),
  button('primary', { cn: '同意', en: 'Accept' }, { name: 'btnFire', size: 'small', x: 442, y: 28, width: 134 }),
  label('heading', '', { name: 'integral', x: 430, y: 40, width: 148, fontSize: 24, align: 'center', color: colors.faint }),
);

/** The players who ask to join the family. */
export default popup({
  width: 660,
  height: 940,
  colour: 'green',
  title: { cn: '加入申请', en: 'Applicants' },
  child: [
    { type: 'List', props: { var: 'family_application_list', ...scrolling, y: 14, height: 752 }, child: [applicantRow] },
    emptyState(
      { cn: '暂时没有人申请。去招募新邻居吧', en: 'Nobody has applied yet. Recruit some new neighbours!' },
      { var: 'nothing', centerX: 0, y: 230 },
    ),
    label('caption', '', { var: 'integral', left: 0, right: 0, y: 780, align: 'center' }),
  ],
});
