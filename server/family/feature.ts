import type { Feature } from '#server/Feature';
import { familyBattles } from './battle';
import { familyChat } from './chat';
import { founding } from './founding';
import { familyGifts } from './gifts';
import { greetings } from './greetings';
import { groupChat } from './groupChat';
import { familyGuide } from './guide';
import { invitations } from './invitations';
import { leading } from './leading';
import { familyLife } from './life';
import { familyLists } from './lists';
import { membership } from './membership';
import { recruiting } from './recruiting';
import { welfare } from './welfare';

/** The server's side of families. */
export const familyFeatures: readonly Feature[] = [
  founding,
  familyChat,
  groupChat,
  membership,
  leading,
  familyLists,
  greetings,
  familyGifts,
  welfare,
  recruiting,
  familyGuide,
  invitations,
  familyLife,
  familyBattles,
];
