import type { ItemAmount } from '#config/items';
import type { SocialMessageType } from '#social/model/enums';
import type { ChatRecord } from '#social/model/records';
import type { DogKey } from '../model/wire';

/** A request to borrow a dog, as a message of a private chat. */
export type BorrowMessage = ChatRecord & { msg_type: SocialMessageType.PET_MATING };

export interface BorrowAnswer {
  /** The player who asked. */
  player_id: string;
  msg_index: number;
  msg: BorrowMessage;
}

declare module '#net/Requests' {
  interface Requests {
    /** Asks the owner, in a private message, to lend a dog for mating. */
    'breed_pet/req_mate': { args: DogKey & { player_id: string }; reply: object };
    /** A refusal may carry the message in its final state too. */
    'breed_pet/auth_mate': {
      args: { player_id: string; msg_index: number; agree: 0 | 1 };
      reply: BorrowAnswer & { reward: ItemAmount[] };
    };
    /** Posts a dog to the world chat, or to one player. */
    'breed_pet/showoff_pet': { args: DogKey; reply: object };
    'breed_pet/showoff_to_player': { args: DogKey & { player_id: string }; reply: object };
  }
}
