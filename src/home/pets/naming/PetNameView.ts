/*
 * Asks for a pet's name, checks it, and sends it to the server. `show` has to run before a tap can
 * confirm, because the request and the backdrop both use the pet id it stores. A sent name leaves
 * the page open; the PET_CHANGE_NAME notification is what closes it.
 */
import { ConstVal } from '#config/ConstVal';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { PetID } from '#player/records/homePet';
import * as ui from '#ui/pages';
import { cutTextLength } from '#util/text/cutTextLength';
import { homePets, sendReqChangePetName } from '../requests';
import { nameProblem } from '../rules';

const TIPS = { empty: 100337, long: 100336 } as const;
const FIELD_LENGTH = 7;

/** Names a pet in the home. It stays open until the server has taken the name. */
export class PetNameView extends ui.game.home.PetnameUI {
  private petId = '';

  override init(): void {
    super.init();
    this.btnOK.onClick(this, this.confirm);
    this.input.on('input', this, this.cutName);
    this.input.on('blur', this, this.cutName);
    // The backdrop closes the page only if the pet already has a name, so a first naming can't be
    // skipped this way.
    this.blackBg.onClick(this, () => homePets().getPetName(this.petId) && this.closeView());
    listen(this, { PET_CHANGE_NAME: () => this.closeView() });
  }

  show(petId: string): void {
    this.petId = petId;
    this.imgPet.skin = `game/petStory/${petId === PetID.DEFAULT_CAT ? 'cat' : 'adopted'}.png`;
    this.input.text = '';
    this.input.focus();
  }

  private cutName(): void {
    this.input.text = cutTextLength(this.input.text, FIELD_LENGTH, '');
  }

  private confirm(): void {
    const { text } = this.input;
    const problem = nameProblem(text, ConstVal('PET_NAME_MAX_LEN', Number.POSITIVE_INFINITY));
    notify('PLAY_EFFECT', 'common_click');
    // The problem doubles as the key into TIPS, so the two must use the same words.
    if (problem) tip(TIPS[problem]);
    else sendReqChangePetName(text, this.petId, false, this.btnOK);
  }
}
