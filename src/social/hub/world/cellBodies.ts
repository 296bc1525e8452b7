/*
 * Fills the bodies of world chat cells: plain text, shared pictures, invitations to pat a pet, and
 * dogs. Each renderer looks up the children that cells.ts names, writes the message's data into
 * them and, where there is something to tap, attaches the handler. Text and share bodies also get
 * a new size, since their height depends on the content. Taps leave through notifications or the
 * share actions, so the renderers change no game state beyond the order of a dog's traits.
 */
import { GameLanguage } from '#config/GameLanguage';
import { FOUND_IN_BAG, HELP, PAT, PATTED } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { sortTraits } from '#dogs/model/rules';
import { worthTables } from '#dogs/model/tables';
import { renderPetEnumStr } from '#dogs/model/texts';
import type { OwnedDog } from '#dogs/model/wire';
import type { ShareMeta } from '#platform/share/share';
import { PetID } from '#player/records/homePet';
import { ResManager } from '#res/ResManager';
import { PetTouchState } from '../../model/enums';
import type { PatInvitation } from '../../model/records';
import { SocialMgr } from '../../SocialMgr';
import { shareActions, shareImage } from '../../shareActions';
import { toWorldChatLabelText } from '../../text/chatText';
import { dogFromBagText } from '../../world/summary';
import type { SocialChatView as Hub } from '../SocialChatView';

const GAP = 8;

/**
 * Any id other than the default dog's gets the cat icon.
 */
export function petIcon(petId: string): string {
  return ResManager.getResDir(`social/icon_${petId === PetID.DEFAULT_DOG ? 'dog' : 'cat'}.png`);
}

/** Returns whether the text needs a bubble: an emotion stands on its own. */
export function renderText(cell: Hub['world_chat_text_box'], text: string, color: string): boolean {
  const body = cell.getChildByName('body');
  const label = body.getChildByName('lab_msg');
  const emotion = toWorldChatLabelText(text, label, { color, fontSize: 26 });
  // The body takes the emotion's size if the text was one, or else the size of the laid out text.
  body.size(emotion?.width ?? label.textWidth, emotion?.height ?? label.textHeight);
  return !emotion;
}

export function renderShare(
  cell: Hub['world_chat_share_box'],
  { title, url, query = '' }: ShareMeta,
  isOwn: boolean,
) {
  const body = cell.getChildByName('body');
  const [label, frame, button] = [
    body.getChildByName('lab_msg'),
    body.getChildByName('img_frame'),
    body.getChildByName('dautBtn'),
  ];
  const emotion = toWorldChatLabelText(title, label, { color: '#ba5430', fontSize: 24, width: body.width });
  // Parts are stacked from here on. With a title 30 high, the frame starts at 38 and, being 262
  // high, ends at 300, which puts the button at 304.
  frame.y = (emotion?.height ?? label.textHeight) + GAP;
  frame.getChildByName('img_pohoto').skin = shareImage(url);
  button.y = frame.y + frame.height + GAP / 2;
  button.label = GameLanguage.getTextById(HELP);
  // Hidden on the player's own shares, and also when no `showHelpButton` has been registered.
  button.visible = !isOwn && (shareActions.showHelpButton?.(query) ?? false);
  button.onClick(cell, () => shareActions.shareActionHandler?.(query, button), { strict: true });
  // Must come after the button's visibility is set: a hidden button adds no height, so the body
  // then ends at the frame.
  body.height = button.visible ? button.y + button.height : frame.y + frame.height;
  return cell;
}

export function renderPatInvitation(
  cell: Hub['world_chat_daut_box'],
  playerId: string,
  { petId, petName, level }: PatInvitation,
  isOwn: boolean,
) {
  const body = cell.getChildByName('body');
  body.getChildByName('imgPet').skin = petIcon(petId);
  body.getChildByName('petName').text = petName;
  body.getChildByName('loveNum').text = level + 1;
  const button = body.getChildByName('dautBtn');
  // Reads the touch state afresh on each call, so it serves both the first drawing and later
  // updates.
  const drawButton = () => {
    const state = SocialMgr.getInstance().touchStates.getPlayerPetTouchState(playerId, petId);
    button.label = GameLanguage.getTextById(state === PetTouchState.PATTED ? PATTED : PAT);
    // The server doesn't let players pat their own pets.
    button.gray = isOwn || state !== PetTouchState.READY;
    // Gray doesn't imply disabled. Someone else's pet that is neither ready nor patted has a gray
    // button that still takes taps, while a patted pet or one's own takes none.
    button.mouseEnabled = !isOwn && state !== PetTouchState.PATTED;
  };
  // The event is used without its data, so a change to any pet redraws this button, which then
  // looks up its own pet.
  listen(cell, { PET_UPDATE_TOUCH_STATE: drawButton });
  drawButton();
  button.onClick(cell, () => notify('PET_REQ_TOUCH_HEAD', { playerId, petId }), {
    strict: true,
    throttle: 1000,
  });
  return cell;
}

/** A dog that its owner shows off or has found in a bag. A tap opens its card. */
export function renderDog(cell: Hub['pet_showoff_box'], dog: OwnedDog, isFromBag: boolean) {
  const body = cell.getChildByName('body');
  const { breedInfo } = dog;
  const card = body.getChildByName('petItem');
  // Writes the sorted traits back into the dog that was passed in. It must happen before
  // `setData`, so that the card gets the sorted order, and the notification below hands on the
  // same object.
  breedInfo.char = sortTraits(worthTables(), breedInfo.char);
  card.setData(dog);
  card.onClick(cell, () => notify('SHOW_ADULT_PET_INFO', dog), { strict: true, throttle: 1000 });
  // The caption depends on the origin: a dog from a bag gets the sentence about the find, any
  // other the description of its breed.
  body.getChildByName('petText').text = isFromBag
    ? dogFromBagText(FOUND_IN_BAG, breedInfo)
    : renderPetEnumStr(breedInfo);
  return cell;
}
