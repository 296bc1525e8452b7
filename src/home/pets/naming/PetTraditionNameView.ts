/*
 * Turns typed text into a rename request for the pet whose id was passed to
 * `showPetTraditionNameView`. That call has to come before `confirm`, since the id starts out
 * empty.
 */
import { ConstVal } from '#config/ConstVal';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { PetID } from '#player/records/homePet';
import * as ui from '#ui/pages';
import { sendReqChangePetName } from '../requests';
import { nameProblem } from '../rules';

const TIPS = { empty: 100393, long: 100392 } as const;

/** Renames a home pet in any other scene. It closes without waiting for the server. */
export class PetTraditionNameView extends ui.game.petBreed.petNameUI {
  private petType = '';

  override init(): void {
    super.init();
    this.btnOk.onClick(this, this.confirm);
    this.btnClose.onClick(this, this.closeView);
  }

  showPetTraditionNameView(type: string): void {
    this.petType = type;
    this.imgHead.skin = type === PetID.DEFAULT_CAT ? 'game/petStory/cat.png' : 'game/dogheads/1001.png';
    this.input.text = '';
    this.input.focus();
  }

  private confirm(): void {
    const { text } = this.input;
    // Without a configured maximum the limit is 7 here, whereas PetNameView falls back to no
    // limit.
    const problem = nameProblem(text, ConstVal('PET_NAME_MAX_LEN', 7));
    notify('PLAY_EFFECT', 'common_click');
    // Returning here keeps the page open with the text in place, so the player can correct it.
    if (problem) return tip(TIPS[problem]);
    sendReqChangePetName(text, this.petType);
    this.closeView();
  }
}
