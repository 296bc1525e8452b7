import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import { entries } from '#scene/entries';
import { openView } from '#scene/view/openView';
import { CommonPetGiftMgr } from './CommonPetGiftMgr';
import { CommonPetGiftView } from './CommonPetGiftView';

const names = ['SHOW_COMMON_PET_GIFT_PACK_VIEW'] as const;
const SCENES = [SceneEnum.HOME_SCENE, SceneEnum.NEW_CROWN_SCENE, SceneEnum.PET_BREED_SCENE];

const pack = () => CommonPetGiftMgr.getInstance().petGiftinfo;

/** Opens the pack of dogs. */
export class PetGiftPackCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_common_pet_gift_pack_view(): void {
    const opened = (view: CommonPetGiftView) => {
      view.updateView();
      if (!pack().showed_end_time) CommonPetGiftMgr.getInstance().sendReqUpdatePetGiftPackInfo();
    };
    if (pack().iID) openView(CommonPetGiftView, { layer: UI_ZORDER_POPUP + 1, opened });
  }
}

export function registerPetGiftPack(): void {
  entries.dog_gift = {
    open: () => notify('SHOW_COMMON_PET_GIFT_PACK_VIEW'),
    isShown: () => !!pack().iID,
    countdown: () => pack().showed_end_time,
    refreshOn: ['UPDATE_COMMON_PET_GIFT_PACK_VIEW'],
  };
  stage.on('SCENE_ENTERED', PetGiftPackCommand, queryPack);
}

function queryPack({ sceneType }: { sceneType: SceneEnum }): void {
  if (SCENES.includes(sceneType)) CommonPetGiftMgr.getInstance().sendReqQueryPetGiftPackInfo();
}
