import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { PetID } from '#player/records/homePet';
import { type Ending, openView } from '#scene/view/openView';
import * as ui from '#ui/pages';
import { sendReqChangePetName } from '../requests';

type Moment = 'saveBox' | 'adoptBox' | 'adoptCatBox';

/** Celebrates a moment of a pet's story, and closes by itself. */
export class PetSceneView extends ui.game.home.PetSceneUI {
  show(moment: Moment): void {
    for (const name of ['saveBox', 'adoptBox', 'adoptCatBox'] as const) this[name].visible = name === moment;
    this.cheer.play().once('complete', this, this.closeView);
  }

  override playOpenSound(): void {}
}

function celebrate(moment: Moment, ended?: (how: Ending) => void): void {
  openView(PetSceneView, { layer: UI_ZORDER_POPUP, opened: (view) => view.show(moment), ended });
}

export function showSaved(): void {
  celebrate('saveBox');
}

/** The dog's adoption is followed by the choice of its mate, and the cat's by its naming. */
export function showAdopted(petId: string): void {
  const isCat = petId === PetID.DEFAULT_CAT;
  celebrate(isCat ? 'adoptCatBox' : 'adoptBox', (how) => {
    if (how === 'left') return;
    notify('PET_BREED_GUIDE_CHECK');
    if (!isCat) return;
    if (getModuleSwitch('SKIP_CHANGE_NAME_OPEN')) sendReqChangePetName('短毛猫', petId);
    else notify('SHOW_PET_NAME_VIEW', petId);
  });
}
