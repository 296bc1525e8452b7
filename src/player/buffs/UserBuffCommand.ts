import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { type BuffProp, requestBuffData, sendQueryRankBuff, sendReqUserBuffData } from './requests';

declare module '#core/Notifications' {
  interface Notifications {
    /** By how many percent more a crown on the board brings. */
    UPDATE_ROTARY_CROWN_GAIN: BuffProp;
    /** By how many percent less it costs to raise a dog. */
    UPDATE_BREED_PET_DISCOUNT: BuffProp;
    /** Asks for the perks of the player's places. */
    QUERY_RANK_BUFF: void;
  }
}

const names = ['USER_BUFFDATA_INFO', 'GET_USER_BUFF_DATA', 'QUERY_RANK_BUFF', 'GET_PROP_RET'] as const;

/** Has the server tell the player's buffs, and hands their values to those who use them. */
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
    const name = prop.prop_type.toUpperCase() as Uppercase<BuffProp['prop_type']>;
    notify(`UPDATE_${name}`, prop);
  }
}
