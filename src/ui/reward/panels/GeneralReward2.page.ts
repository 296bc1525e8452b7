/*
 * Lays out the energy panel with two invite buttons in the same place, so the view has to hide one
 * of them.
 */
import { button, label, type Piece } from '#ui/kit';
import { buttonPlace, prizePanel } from './prize';

export const path = 'game/GeneralReward2';
export const bundle = 'OfflineReward';

const text = { cn: '邀请好友', en: 'Invite' };
const place = { name: 'labelNum', right: 34, top: 20, width: 80 } as const;

/** An invite button for one host platform, with its reward. */
function invite(name: string, look: 'primary' | 'calm'): Piece {
  const key = button(look, text, { ...buttonPlace, var: name, labelStyle: { right: 110 } });
  // Both buttons hold a number of the same name and without a `var`, so it is reached through its
  // button, not as a member of the page.
  key.child = [label('number', '', { ...place, fontSize: 36, color: '#fff3a0', align: 'center' })];
  return key;
}

export default prizePanel({
  title: { cn: '补充体力', en: 'More Energy' },
  icon: 'game/icons/strength.png',
  amount: 'labelGoldNum',
  content: 'content',
  buttons: [invite('bntInviteFacebook', 'calm'), invite('bntInviteWechat', 'primary')],
});
