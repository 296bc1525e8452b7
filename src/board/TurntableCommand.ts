/*
 * Turns the wheel's notifications into changes of the turn's state and into server requests. Hits
 * arrive through KNIFE_HIT_TURNTABLE_ITEM and are recorded in the `TurntableManager` singleton,
 * from which they are read back as a list when the turn is committed or synced. Combo and coin
 * notifications go out after the manager has accepted a hit. Queries pass through the shared
 * `turnOrder()`, while the player's choices for gifts, tricks and guesses go straight on to the
 * server.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { sdkPlatform } from '#platform/sdkPlatform';
import {
  sendReqChooseDog,
  sendReqDamageOther,
  sendReqShareGift,
  sendReqSuperDamageOther,
} from './requests/choices';
import { sendQueryBox, sendReqCommitBox, syncBox } from './requests/classicTurns';
import { turnOrder } from './requests/TurnOrder';
import { KnifeHitType } from './turn/enums';
import { scoreOf } from './turn/hitCoins';
import type { KnifeHitInfo } from './turn/KnifeHitInfo';
import type { KnifeHit } from './turn/notifications';
import { turntableData } from './turn/TurntableData';
import { TurntableManager } from './turn/TurntableManager';

declare module '#core/Notifications' {
  interface Notifications {
    /** A knife hit an item on the rim; `last_crown_type` holds its kind. */
    KNIFE_HIT_AWARD_RET: void;

    // The player chose the target of a gift or trick (by player id), or guessed the dog's name.
    SHARE_GIFT_SELECT_PLAYER: string;
    DAMAGE_OTHER_SELECT_PLAYER: string;
    SUPER_DAMAGE_OTHER_SELECT_PLAYER: string;
    GUESS_ITEM_SELECT: { player_id: string; dog_name: string };
  }
}

const names = [
  'QUERY_INFO',
  'COMMIT_INFO',
  'SYNC_INFO',
  'RESET_DATA',
  'KNIFE_SHOOT',
  'KNIFE_HIT_TURNTABLE_ITEM',
  'CLEAR_KNIFE_HIT_INFO',
  'ADD_OLD_KNIFE_HIT_INFO',
  'SHARE_GIFT_SELECT_PLAYER',
  'DAMAGE_OTHER_SELECT_PLAYER',
  'SUPER_DAMAGE_OTHER_SELECT_PLAYER',
  'GUESS_ITEM_SELECT',
] as const;

/** Tracks a turn's hits, combo and coins, and sends turns and their events to the server. */
export class TurntableCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  /** Whether the turn has knives left. */
  static isCanShootKnife(): boolean {
    return turntableData().curKnifeCount > 0;
  }

  _do_query_info(): void {
    turnOrder().query(sendQueryBox);
  }
  _do_commit_info(): void {
    // Unlike the sync below, the commit passes `true` and the turn's `knife` value, so the two
    // lists need not be the same for the same hits.
    const hits = TurntableManager.getInstance().getKnifeHitInfoList(true, turntableData().knife);
    sendReqCommitBox(hits);
  }
  _do_sync_info(): void {
    syncBox(TurntableManager.getInstance().getKnifeHitInfoList(false));
  }

  _do_reset_data(): void {
    TurntableManager.getInstance().clearKnifeHitInfo();
  }
  _do_clear_knife_hit_info(): void {
    TurntableManager.getInstance().clearKnifeHitInfo();
  }
  _do_add_old_knife_hit_info(hits: readonly KnifeHitInfo[]): void {
    const manager = TurntableManager.getInstance();
    // Takes a separate way into the manager, so hits restored here cause no vibration and no coin
    // or combo notification from this command.
    for (const { hitType, hitPos, hitItem } of hits) manager.addOldKnifeHitInfo(hitType, hitPos, hitItem);
  }

  _do_knife_shoot(): void {
    turntableData().knifeShooted();
  }

  _do_knife_hit_turntable_item({ hitType, knifeId, pos, shootItemType }: KnifeHit): void {
    const manager = TurntableManager.getInstance();
    // A hit that the manager turns down ends here, before the combo changes or a notification goes
    // out.
    if (!manager.addKnifeHitInfo(hitType, knifeId, pos, shootItemType)) return;
    const isAward = hitType === KnifeHitType.AWARD;
    if (isAward) {
      // One combo step for each entry of `pos`: a knife with two entries adds two steps, and they
      // are made before the combo is announced below.
      for (const _ of pos) manager.knifeAddCombo();
      notify('KNIFE_HIT_AWARD_RET');
      sdkPlatform()?.vibrateShort();
    } else if (hitType === KnifeHitType.NORMAL) manager.comboZero();
    // An accepted hit that earns nothing still sends an empty list, so listeners must cope with no
    // scores.
    notify('KNIFE_HIT_COIN_REWARD', isAward ? [scoreOf(pos.length, shootItemType)] : []);
    notify('EVENT_UPDATE_COMBO', manager.knifeCombo);
  }

  _do_share_gift_select_player(playerId: string): void {
    sendReqShareGift(playerId);
  }
  _do_damage_other_select_player(playerId: string): void {
    sendReqDamageOther(playerId);
  }
  _do_super_damage_other_select_player(playerId: string): void {
    sendReqSuperDamageOther(playerId);
  }
  _do_guess_item_select(guess: { player_id: string; dog_name: string }): void {
    sendReqChooseDog(guess);
  }
}
