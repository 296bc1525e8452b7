/*
 * Hooks the dog pack into the game: an entry button with a countdown, the delivery of a paid dog,
 * and a fresh query on entering certain scenes. The entry reads the manager's pack, and redraws on
 * the update notification. A delivery stores the dog first, then reveals it, at once or in the
 * popup queue, and finally asks for the pack anew.
 */
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { findView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import { PetManager } from '../model/PetManager';
import { CommonPetGiftMgr } from './CommonPetGiftMgr';
import { CommonPetGiftView } from './CommonPetGiftView';
import { PetGiftPackCommand } from './PetGiftPackCommand';

const SCENES = [SceneEnum.HOME_SCENE, SceneEnum.NEW_CROWN_SCENE, SceneEnum.PET_BREED_SCENE];
const packs = () => CommonPetGiftMgr.getInstance();

export const giftPack: Feature = {
  commands: [PetGiftPackCommand],
  entries: {
    dog_gift: {
      open: () => notify('SHOW_COMMON_PET_GIFT_PACK_VIEW'),
      // An empty pack has no iID, which hides the entry.
      isShown: () => !!packs().petGiftinfo.iID,
      countdown: () => packs().petGiftinfo.showed_end_time,
      refreshOn: ['UPDATE_COMMON_PET_GIFT_PACK_VIEW'],
    },
  },
  pushes: {
    'pet_gift_pack/pay_reward': (ok, delivery) => {
      if (!ok) return;
      // The dog is stored before its reveal is set up, because a queued reveal may run much later
      // and needs the stored record.
      const dog = PetManager.getInstance().updatePlayerPetBreedData(delivery.pet_info);
      const reveal = () => notify('SHOW_SHOP_PET', dog);
      // A payment may arrive after the page has closed, even at the next login.
      if (findView(CommonPetGiftView)?.isOpen) reveal();
      else showInTurn(reveal);
      packs().sendReqQueryPetGiftPackInfo();
    },
  },
  registerHooks() {
    stage.on('SCENE_ENTERED', giftPack, ({ sceneType }) => {
      if (SCENES.includes(sceneType)) packs().sendReqQueryPetGiftPackInfo();
    });
  },
};
