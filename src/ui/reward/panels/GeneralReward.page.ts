/*
 * Lays out the prize panel with a star and one invite button; `labelGoldNum` and `content` name
 * the members its view fills.
 */
import { button } from '#ui/kit';
import { buttonPlace, prizePanel } from './prize';

export const path = 'game/GeneralReward';
export const bundle = 'OfflineReward';

export default prizePanel({
  title: { cn: '好友助力', en: 'Ask Your Friends' },
  icon: 'game/icons/star_blue.png',
  amount: 'labelGoldNum',
  content: 'content',
  buttons: [button('primary', { cn: '邀请好友', en: 'Invite' }, { ...buttonPlace, var: 'bntInvite' })],
});
