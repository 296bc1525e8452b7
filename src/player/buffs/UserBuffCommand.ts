import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { requestBuffData, sendQueryRankBuff, sendReqUserBuffData } from './requests';
import type { BuffProp } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The bonus for crowns on the board, in percent. */
    UPDATE_ROTARY_CROWN_GAIN: BuffProp;
    /** The discount on raising a dog, in percent. */
    UPDATE_BREED_PET_DISCOUNT: BuffProp;
    /** Requests the perks of the player's ranks. */
    QUERY_RANK_BUFF: void;
  }
}

const names = ['USER_BUFFDATA_INFO', 'GET_USER_BUFF_DATA', 'QUERY_RANK_BUFF', 'GET_PROP_RET'] as const;

const ANNOUNCED_AS = {
  rotary_crown_gain: 'UPDATE_ROTARY_CROWN_GAIN',
  breed_pet_discount: 'UPDATE_BREED_PET_DISCOUNT',
} as const;

/** Requests the player's buffs and passes their values on to the features that use them. */
export class UserBuffCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_user_buffdata_info(): void {
    requestBuffData();
  }
  _do_get_user_buff_data(): void {
    sendReqUserBuffData();
  }
  _do_query_rank_buff(): void {
    sendQueryRankBuff();
  }
  _do_get_prop_ret(prop: BuffProp): void {
    notify(ANNOUNCED_AS[prop.prop_type], prop);
  }
}
