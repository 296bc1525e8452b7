import { stepsGuide } from '../../kit';

export const path = 'game/facebook/WeChatGuide';

/** How to reach customer service in the host's own chat. */
export default stepsGuide('green', { cn: '微信客服', en: 'Support on WeChat' }, 'game/share/desk.png', [
  { cn: '点击右上角的“···”', en: 'Tap “···” at the top right' },
  { cn: '选择“反馈与投诉”', en: 'Choose “Feedback”' },
  { cn: '点击“联系客服”留言', en: 'Tap “Contact” and write to us' },
]);
