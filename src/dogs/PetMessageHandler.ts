import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { NoArgs } from '#net/Requests';
import { requestFresh } from '#player/requests/requestFresh';
import { NewDogRewards } from './model/NewDogRewards';
import { PetManager } from './model/PetManager';
import type { DogKey, KennelReply, OwnedDog, PetBreedInfo, Trait } from './model/wire';

export interface UpgradeResult {
  pet_info: PetBreedInfo;
  /** The trait that was raised. */
  upgrade_ret: { type: Trait['type'] };
  /** The reward for reaching a grade for the first time. */
  evaluate_reward: ItemAmount[];
  /** The price of the dog that was sold to make room. */
  replace_reward: ItemAmount[];
}

/** How many friends have answered the player's share for dog food today, and how many may. */
export interface ShareCounts {
  cur_cnt: number;
  max_cnt: number;
}

type Lending = DogKey & { accept_mate: 0 | 1 };

declare module '#net/Requests' {
  interface Requests {
    /** An empty type asks for all kinds, and index 0 for all dogs of a kind. */
    'breed_pet/query_pet_info': { args: DogKey & { player_id: string }; reply: KennelReply };
    'breed_pet/upgrade_pet': { args: DogKey; reply: UpgradeResult };
    'breed_pet/sell_pet': { args: DogKey; reply: { reward: ItemAmount[] } };
    'breed_pet/edit_pet_info': { args: DogKey & { name: string }; reply: { name: string } };
    'breed_pet/set_accept_mate': { args: Lending; reply: Lending };
    'breed_pet/get_share_dogfood': { args: NoArgs; reply: ShareCounts };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_UPGRADE_RESULT: UpgradeResult;
    /** A dog was sold for these items. */
    UPDATE_AFTER_SELL_PET: readonly ItemAmount[];
    BREED_PET_GET_SHARE_DOGFOOD: ShareCounts | undefined;
  }
}

/** The requests about the kennel itself. Those of mating, the bank, the shop and so on are in their features' folders. */
export class PetMessageHandler {
  /** Loads a player's whole kennel, or refreshes one kind or one dog of the loaded kennel. */
  static sendReqQueryPetBreedInfo(player_id = playerId(), type = '', index = 0): void {
    requestFresh('breed_pet/query_pet_info', { player_id, type, index }, (reply) => {
      const kennel = PetManager.getInstance();
      const [kind, another] = reply.pet_list;
      if (type === '' && index === 0) kennel.updateAllPlayerPetBreedData(reply);
      else if (kind?.list.length && !another)
        kennel.updateMultiPlayerPetBreedData(kind.list, reply.player_id);
    });
  }

  static sendReqUpgradePet(type: string, index: number, hold?: Hold): void {
    const responseUpgradePet = (result: UpgradeResult) => {
      notify('REQ_SYNC_PROP', [T.DOG_FOOD, T.COIN]);
      notify('SHOW_UPGRADE_RESULT', result);
      PetMessageHandler.sendReqQueryPetBreedInfo();
      NewDogRewards.getInstance().addReplaceReward(type, result.replace_reward);
    };
    GameMessageMgr.ask('breed_pet/upgrade_pet', { type, index }, responseUpgradePet, {
      hold,
      needReSend: true,
    });
  }

  static sendReqSellPet(type: string, index: number, hold?: Hold): void {
    const responseSellPet = ({ reward }: { reward: ItemAmount[] }) => {
      notify('UPDATE_AFTER_SELL_PET', reward);
      notify('REQ_SYNC_PROP', [T.COIN, T.DOG_FOOD, T.STAR]);
      PetMessageHandler.sendReqQueryPetBreedInfo();
      // Coins and dog food fly to their counters. A third item means that the second is a special one.
      if (reward.length > 2) notify('COMMON_GET_AWARD', { data: [reward[1]!] });
    };
    GameMessageMgr.ask('breed_pet/sell_pet', { type, index }, responseSellPet, { hold, needReSend: true });
  }

  static sendReqPetEditInfo(type: string, index: number, name: string): void {
    GameMessageMgr.ask('breed_pet/edit_pet_info', { type, index, name }, (reply) =>
      PetManager.getInstance().updatePlayerPetName(type, index, reply.name),
    );
  }

  /** Switches whether other players may borrow a dog for mating. */
  static sendReqToggleAcceptMate({ breedInfo }: OwnedDog, accept_mate: 0 | 1, hold?: Hold): void {
    const { type, index } = breedInfo;
    const responseToggleAcceptMate = (reply: Lending) => {
      // A card that was opened from a chat message holds an old copy of the dog, which mustn't replace the kennel's.
      const kennel = PetManager.getInstance();
      const stored = kennel.getPlayerPetData(type, index);
      const dog = stored?.ownerId === playerId() ? stored.breedInfo : breedInfo;
      dog.accept_mate = reply.accept_mate;
      kennel.updatePlayerPetBreedData(dog);
    };
    GameMessageMgr.ask('breed_pet/set_accept_mate', { type, index, accept_mate }, responseToggleAcceptMate, {
      hold,
    });
  }

  static sendReqGetShareDogFood(): void {
    GameMessageMgr.ask(
      'breed_pet/get_share_dogfood',
      {},
      (counts) => notify('BREED_PET_GET_SHARE_DOGFOOD', counts),
      quietly,
    );
  }
}
