import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { PetManager } from '../model/PetManager';
import { CommonPetGiftMgr } from './CommonPetGiftMgr';
import { PetGiftPackCommand } from './PetGiftPackCommand';

const SCENES = [SceneEnum.HOME_SCENE, SceneEnum.NEW_CROWN_SCENE, SceneEnum.PET_BREED_SCENE];
const packs = () => CommonPetGiftMgr.getInstance();

export const giftPack: Feature = {
  commands: [PetGiftPackCommand],
  entries: {
    dog_gift: {
      open: () => notify('SHOW_COMMON_PET_GIFT_PACK_VIEW'),
      isShown: () => !!packs().petGiftinfo.iID,
      countdown: () => packs().petGiftinfo.showed_end_time,
      refreshOn: ['UPDATE_COMMON_PET_GIFT_PACK_VIEW'],
    },
  },
  pushes: {
    'pet_gift_pack/pay_reward': (ok, delivery) => {
      if (!ok) return;
      notify('SHOW_SHOP_PET', PetManager.getInstance().updatePlayerPetBreedData(delivery.pet_info));
      packs().sendReqQueryPetGiftPackInfo();
    },
  },
  registerHooks() {
    stage.on('SCENE_ENTERED', giftPack, ({ sceneType }) => {
      if (SCENES.includes(sceneType)) packs().sendReqQueryPetGiftPackInfo();
    });
  },
};
