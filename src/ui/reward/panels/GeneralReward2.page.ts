import { button, label, type Piece } from '#ui/kit';
import { buttonPlace, prizePanel } from './prize';

export const path = 'game/GeneralReward2';
export const bundle = 'OfflineReward';

/** An invitation by one of the hosts, with what it brings. */
function invite(name: string, look: 'primary' | 'calm'): Piece {
  const text = { cn: '邀请好友', en: 'Invite' };
  const key = button(look, text, { ...buttonPlace, var: name, labelStyle: { right: 110 } });
  const amount = label('number', '', {
    ...{ name: 'labelNum', fontSize: 36, color: '#fff3a0', right: 34, top: 20, width: 80, align: 'center' },
  });
  return { ...key, child: [amount] } as Piece;
}

export default prizePanel({
  title: { cn: '补充体力', en: 'More strength' },
  icon: 'game/icons/strength.png',
  amount: { var: 'labelGoldNum' },
  content: { var: 'content' },
  buttons: [invite('bntInviteFacebook', 'calm'), invite('bntInviteWechat', 'primary')],
});
