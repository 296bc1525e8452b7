/*
 * Handles a push of new world messages: drops those of blocked players, passes the rest to the
 * world channel and then sends a banner notification for each. Texts marked `roll_screen` and dogs
 * from a bag have a banner; for other messages the notification has no body. A push that names a
 * channel other than the current one is not shown but makes the client register again.
 */
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import type { BannerMessage } from '#scene/view/ViewCommand';
import { isOwnMessage, talkerOf } from '../model/convert';
import { SocialMessageType } from '../model/enums';
import type { WorldMessage } from '../model/records';
import type { WorldPush } from '../model/wire';
import { SocialMgr } from '../SocialMgr';
import { withoutBlocked } from './WorldChannel';

/** The banner about the player's own dog bag waits until the bag has been opened on their screen. */
const OWN_BAG_DELAY = 6000;

export function responseWorldChatMsg(ok: boolean, push: WorldPush): void {
  if (!ok) return;
  const { world } = SocialMgr.getInstance();
  if (push.channel_name !== world.worldMessageChannel)
    return clock.frameOnce(1, world, world.reqRegisterWorldChannel);
  // Filtered before both uses, so that a blocked player reaches neither the history nor the
  // banner.
  const new_msg = withoutBlocked(push.new_msg);
  world.updateWorldChatMsg({ ...push, new_msg });
  for (const message of new_msg) {
    const banner = bannerOf(message);
    const delay = banner?.type === 'pet_box' && isOwnMessage(message) ? OWN_BAG_DELAY : 0;
    clock.once(delay, world, () => notify('TRIGGER_ROLLSCREEN_MSG', banner));
  }
}

function bannerOf(message: WorldMessage): BannerMessage | undefined {
  const { msg_type, msg_meta } = message;
  if (msg_type === SocialMessageType.TEXT && msg_meta.roll_screen)
    return { type: 'text', meta: { text: msg_meta.text } };
  if (msg_type !== SocialMessageType.PET_BOX_MSG) return undefined;
  const { evaluate, type, race_ratio } = msg_meta.pet_info;
  // The banner takes the grade as a string and the kind as a number, whichever form the push used.
  const pet_info = { evaluate: String(evaluate), type: Number(type), race_ratio };
  const talker_info = { name: message.talker_info.name, player_id: talkerOf(message) };
  return { type: 'pet_box', meta: { pet_info, talker_info } };
}
