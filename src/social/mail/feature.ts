import { listen } from '#core/listen';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { loadMail, loadMailOnce, MailCommand, mailEntry, popMessageList } from './MailCommand';

/** The player's mail, and the message box that shows it beside the system messages. */
export const mail: Feature = {
  commands: [MailCommand],
  entries: { email: mailEntry },
  pushes: { 'mail/new_mail': loadMail },
  checks: { home: { POP_MESSAGE_LIST: popMessageList } },
  registerHooks() {
    stage.on('SCENE_ENTERED', mail, loadMailOnce);
    listen(mail, { RESYNC_PLAYER: loadMail });
  },
};
