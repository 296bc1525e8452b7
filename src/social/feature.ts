/*
 * Gathers the features of the social part into one list and adds a feature of its own for what
 * they share. That one registers the common command and, on the notification for a reconnect,
 * brings the world chat, the system messages and the sessions up to date.
 */
import { listen } from '#core/listen';
import './widgets';
import type { Feature } from '#scene/Feature';
import { banner } from './banner/feature';
import { bottle } from './bottle/feature';
import { channels } from './channels/feature';
import { catchUpSystemMessages } from './channels/pushes';
import { chat } from './chat/feature';
import { follows } from './follows/feature';
import { hub } from './hub/feature';
import { mail } from './mail/feature';
import { messageTips } from './messageTips/feature';
import { notices } from './notices/feature';
import { picker } from './picker/feature';
import { SocialCommand } from './SocialCommand';
import { SocialMgr } from './SocialMgr';
import { world } from './world/feature';

/** What the chats share. */
const social: Feature = {
  commands: [SocialCommand],
  registerHooks() {
    listen(SocialMgr, { RECONNECT_TRY_TO_RESEND: catchUp });
  },
};

export const socialFeatures: readonly Feature[] = [
  social,
  hub,
  channels,
  world,
  chat,
  picker,
  follows,
  mail,
  notices,
  messageTips,
  banner,
  bottle,
];

/** Loads what was pushed while the client was disconnected. */
function catchUp(): void {
  const { world, snapshots, sessions } = SocialMgr.getInstance();
  world.catchUp();
  catchUpSystemMessages();
  // Sessions catch up only if there is a snapshot of them; without one this step is skipped, while
  // the other two run regardless.
  if (snapshots.getSessionSnapShot()) sessions.catchUp();
}
