import { stepsGuide } from '../kit';

export const path = 'game/facebook/QQGuide';
export const bundle = 'DesktopGuide';

/** How to put the game's icon on the phone's desktop. */
export default stepsGuide('blue', { cn: '添加到桌面', en: 'Add to Home Screen' }, 'game/share/phone.png', [
  { cn: '点击右上角的“···”', en: 'Tap “···” at the top right' },
  { cn: '选择“添加到桌面”', en: 'Choose “Add to Home Screen”' },
  { cn: '从桌面进入，每天领奖励', en: 'Start from the icon for a daily gift' },
]);
