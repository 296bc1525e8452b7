import { UI_ZORDER_POPUP } from '#core/layers';
import { getMediator, type VexaMediator } from '#scene/VexaMediator';

/** From the top down. */
const BELOW_PRIVATE_CHAT = [
  'SocialChatDialogMediator',
  'PetBreedMatingMediator',
  'PetAdultInfoMediator',
  'PetTypeListMediator',
  'PetBreedInfoMediator',
];

const viewOf = (mediator: string) => getMediator<VexaMediator>(mediator)?.view;

/** Whether the social hub or a private chat is visible. Dog pages then open above them. */
export function IsSocialViewShow(): boolean {
  return ['SocialChatMediator', 'SocialChatDialogMediator'].some((name) => viewOf(name)?.visible);
}

/** Puts the open dog pages back below the private chat, which gets the layer `top`, in their fixed order. */
export function reOrderSocialRelateView(top = UI_ZORDER_POPUP): void {
  for (const [depth, name] of BELOW_PRIVATE_CHAT.entries()) {
    const view = viewOf(name);
    if (view) view.zOrder = top - depth;
  }
}
