import { JoinFamilyView } from '#family/join/JoinFamilyView';
import { ReconfirmFamilyView } from '#family/join/ReconfirmFamilyView';

import { on } from './Use';

/** How the player finds a family. */
export const familyPages = [
  on(JoinFamilyView, (view, hands) => hands.tapOnce(view.btnQuickJoin)),
  on(ReconfirmFamilyView, (view, hands) => hands.tapOnce(view.reconfirmBtn)),
];
