/*
 * Fills the dog box of a chat message, either for a dog being shown off or for a request to borrow
 * one and its answer. Both entry points first call `showDog`, which resets the box to its short
 * form without buttons, and then `offer` for each button they need, which makes the box tall
 * again. That order matters, since a reset after `offer` would hide the buttons.
 */
import { GameLanguage } from '#config/GameLanguage';
import {
  GO_MATE,
  LOAN_GRANTED,
  LOAN_LAPSED,
  LOAN_REFUSED,
  LOAN_REQUESTED,
  LOOK_AT_MY_DOG,
  TAKE_A_LOOK,
  type TextId,
} from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { sendReqAuthPetMate } from '#dogs/lending/requests';
import { sortTraits } from '#dogs/model/rules';
import { worthTables } from '#dogs/model/tables';
import type { OwnedDog, PetBreedInfo } from '#dogs/model/wire';
import type { Button } from '#engine';
import { LoanState, type SocialMessageType as Type } from '../../model/enums';
import type { SocialChatDialog } from '../SocialChatDialog';
import type { MessageOf } from './bubbles';

type DogBox = SocialChatDialog['box_mating'];

/** The box's height without its row of buttons, and with it. */
const [SHORT, TALL] = [166, 236];

export function drawShowOff(box: DogBox, { msg_meta }: MessageOf<Type.PET_SHOWOFF>): void {
  sortTraits(worthTables(), msg_meta.pet_info.char);
  const dog = showDog(box, LOOK_AT_MY_DOG, msg_meta);
  offer(box, 'gotoBreedBtn', () => notify('SHOW_ADULT_PET_INFO', dog)).label =
    GameLanguage.getTextById(TAKE_A_LOOK);
}

/** Draws a request to borrow a dog, or the answer to one. Only its receiver gets buttons. */
export function drawMating(box: DogBox, message: MessageOf<Type.PET_MATING>, isOwn: boolean): void {
  const { from, index, msg_meta } = message;
  const { type, state, accept } = msg_meta;
  // States above `GRANTED` count as lapsed, so this relies on the numeric order of the enum.
  const isLapsed = state > LoanState.GRANTED;
  // A lapsed loan was granted once, so it keeps the granted caption even if `accept` is 0.
  const isGranted = accept !== 0 || isLapsed;
  const dog = showDog(
    box,
    type === 'req' ? LOAN_REQUESTED : isGranted ? LOAN_GRANTED : LOAN_REFUSED,
    msg_meta,
  );
  if (isOwn) return;

  if (type === 'req') {
    // The handlers read `buttons` only on a tap, when the array below is already filled, so the
    // request gets both buttons whichever one was tapped.
    const answer = (agree: 0 | 1) => () => {
      if (state === LoanState.WAITING) sendReqAuthPetMate(from, index, agree, buttons);
    };
    const buttons: Button[] = [offer(box, 'reqRefuseBtn', answer(0)), offer(box, 'reqAgreeBtn', answer(1))];
    // Grey is only the look here; the check of `state` in the handler is what stops a second
    // answer.
    for (const button of buttons) button.gray = state !== LoanState.WAITING;
  } else if (isGranted) {
    const mate = () => (isLapsed ? tip(LOAN_LAPSED, 'overtime auth') : notify('SHOW_PET_MATING_VIEW', dog));
    Object.assign(offer(box, 'gotoBreedBtn', mate), {
      gray: isLapsed,
      label: GameLanguage.getTextById(GO_MATE),
    });
  }
}

/** Shows the dog under its caption, without buttons. */
function showDog(box: DogBox, caption: TextId, meta: { owner_id: string; pet_info: PetBreedInfo }): OwnedDog {
  const dog = { ownerId: meta.owner_id, breedInfo: meta.pet_info };
  box.getChildByName('petText').text = GameLanguage.getTextById(caption);
  box.getChildByName('petItem').setData(dog);
  // The box is redrawn when the loan changes, so buttons from the previous state have to go first.
  for (const name of ['reqRefuseBtn', 'reqAgreeBtn', 'gotoBreedBtn'] as const)
    box.getChildByName(name).visible = false;
  box.height = SHORT;
  return dog;
}

function offer(
  box: DogBox,
  name: 'reqRefuseBtn' | 'reqAgreeBtn' | 'gotoBreedBtn',
  onTap: () => void,
): Button {
  const button = box.getChildByName(name);
  button.visible = true;
  // Older handlers are removed because the same box is drawn repeatedly; otherwise one tap would
  // run a handler for each drawing.
  button.offAll('click').onClick(box, onTap);
  box.height = TALL;
  return button;
}
