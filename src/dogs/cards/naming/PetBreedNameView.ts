/*
 * Asks for a new name and sends it for the dog that `showPetBreedNameView` was given last. That
 * call has to come before OK can work, because the key it stores is what the request names.
 */
import { ConstVal } from '#config/ConstVal';
import { NAME_EMPTY, NAME_TOO_LONG } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import * as ui from '#ui/pages';
import { TextUtils } from '#util/text/TextUtils';
import { setImage } from '../../components/parts';
import { PetManager } from '../../model/PetManager';
import { kindRow } from '../../model/tables';
import type { DogKey } from '../../model/wire';
import { PetMessageHandler } from '../../PetMessageHandler';

/** Lets the player rename one of their dogs. */
export class PetBreedNameView extends ui.game.petBreed.petNameUI {
  private dog!: DogKey;

  override init(): void {
    super.init();
    this.btnOk.onClick(this, this.onBtnOkClick);
    this.btnClose.onClick(this, this.closeView);
  }

  showPetBreedNameView(dog: DogKey): void {
    // A dog that isn't found, or has no score yet, gets the puppy picture.
    const isGrown = PetManager.getInstance().getPlayerPetData(dog.type, dog.index)?.getScore();
    this.dog = dog;
    setImage(this.imgHead, kindRow(dog.type)?.[isGrown ? 'cAdultSrc' : 'cPuppySrc']);
    this.input.text = '';
    this.input.focus();
  }

  override playCloseSound(): void {}

  private onBtnOkClick(): void {
    const { text } = this.input;
    const width = TextUtils.flexibleTextLength(text);
    // Plays before the checks, so a refused name clicks too.
    notify('PLAY_EFFECT', 'common_click');
    if (width < 1) return tip(NAME_EMPTY);
    // With a limit of 7, a width of 14 gives 7 and passes, while 15 gives 7.5 and is refused.
    if (width / 2 > ConstVal('PET_NAME_MAX_LEN', 7)) return tip(NAME_TOO_LONG);
    PetMessageHandler.sendReqPetEditInfo(this.dog.type, this.dog.index, text);
    this.closeView();
  }
}
