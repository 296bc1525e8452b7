import { FamilyPost } from '#family/enums';
import type { Actor } from '#server/Feature';
import { SocialMessageType as Type } from '#social/model/enums';
import type { WorldBody } from '#social/model/records';
import { requirePost } from './authority';
import { briefInfo } from './records';

/** The world message with which a leader or vice leader looks for members. */
export function recruitment(actor: Actor): WorldBody {
  const { family } = requirePost(actor, FamilyPost.VICE_LEADER);
  return { msg_type: Type.FAMILY_RECRUIT, msg_meta: { family_info: briefInfo(actor.server, family) } };
}
