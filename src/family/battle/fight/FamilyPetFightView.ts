/*
 * Runs a fight as a loop of duels, each settled by a reply and only then shown. initFightState
 * takes in both teams, openComplete sends the first rival into the ring, and a press on Attack
 * leads through doAttack to a request. The reply becomes an Attack, which calls endAttack once it
 * has been shown. That leaves the same rival standing, sends in the next one, or shows the final
 * reward. canAttack is the gate of the loop: it is true only while no request and no duel is
 * pending.
 */
import { GameLanguage } from '#config/GameLanguage';
import {
  DOG_TOO_TIRED,
  DOGS_NEED_REST,
  FIGHT_IS_OVER,
  FIGHT_REFRESHED,
  LEAVE_FIGHT,
  THESE_DOGS,
} from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { kindRow } from '#dogs/model/tables';
import { Handler } from '#engine';
import { ShowMsg } from '#ui/message/ShowMsg';
import * as ui from '#ui/pages';
import { fillPage } from '#util/display/pages';
import { reloadAfterFight, sendReqPkFightAttack } from '../requests';
import type { S2CFamilyPkAttack, S2CFamilyPkFightPets, S2CFamilyPkPreFight } from '../wire';
import { Attack } from './Attack';
import { FightFacts } from './FightFacts';
import { FightRewards } from './FightRewards';
import { canFightContinue, canStillAttack } from './fitness';
import { LineUps } from './LineUps';

declare module '#core/Notifications' {
  interface Notifications {
    /** The player has beaten all of a member's dogs of a kind. */
    SHOW_KILL_PET: { player_id: string; pet_type: string };
  }
}

/** The player's dogs fight those of one kind that a member of the rival family has, one at a time. */
export class FamilyPetFightView extends ui.game.union.PrefightUI {
  static readonly showsCommonDogs = true;
  /**
   * This and the two fields below are built as soon as the base constructor returns, and their
   * constructors already use preFightBox, btnBack and jiesuan, so those pieces must exist by then.
   */
  readonly pets: LineUps = new LineUps(this);
  private readonly facts: FightFacts = new FightFacts(this);
  private readonly rewards: FightRewards = new FightRewards(this);

  /** The member whose dogs the player fights, and their kind. */
  private target = { player_id: '', type: '' };
  private canAttack = false;
  /**
   * Set by the first attack that gets a reply, whether or not a dog fell, and handed to
   * reloadAfterFight on leaving.
   */
  private cause_damage = false;
  private hasWon = false;
  private attack: Attack | null = null;

  /**
   * Both the back button and the result's button leave through hideView, which hands out rewards
   * and tells the battle page. Expulsion calls closeView directly and skips all that.
   */
  override init(): void {
    super.init();
    this.btnBack.onClick(this, this.hideView);
    this.btnAttack.onClick(this, this.onBtnAttack, { throttle: 200 });
    this.sureResultBtn.onClick(this, this.hideView);
    // The player has been expelled.
    listen(this, { HIDE_FAMILY_MAIN_UI: () => this.closeView() });
  }

  override sizeChanged(): void {
    super.sizeChanged();
    fillPage(this, this.imgRoom);
  }

  initFightState(fight: S2CFamilyPkPreFight): void {
    this.target = { player_id: fight.other_player.player_id, type: fight.other_pets[0]?.type ?? '' };
    this.cause_damage = this.hasWon = false;
    this.takePets(fight);
    this.facts.showPlayers(fight);
    this.open.play();
    notify('PLAY_EFFECT', 'game_battle_start');
  }

  override openComplete(): void {
    if (this.target.player_id) this.nextRival();
  }

  /**
   * Serves a new fight and a refresh alike. It leaves canAttack false and picks no rival, so
   * nextRival has to follow before the player can attack.
   */
  private takePets(pets: Pick<S2CFamilyPkFightPets, 'self_pets' | 'other_pets'>): void {
    this.attack = null;
    this.canAttack = false;
    this.rewards.hide();
    this.pets.take(pets);
  }

  /** The player may attack while the dog is still on its way into the ring. */
  private nextRival(): void {
    this.pets.initAttackPet();
    this.canAttack = true;
  }

  /**
   * One press does one thing: cutting a duel short may set canAttack again, but the next attack
   * takes another press.
   */
  private onBtnAttack(): void {
    if (this.canAttack) this.doAttack();
    else if (this.attack?.canInterrupt) this.attack.finish();
  }

  private doAttack(): void {
    const { self_pets, other_pets, focus_pet_index, rivalInPlay } = this.pets;
    const own = self_pets[focus_pet_index];
    if (!own || !rivalInPlay || !canFightContinue(self_pets, other_pets)) return this.askToLeave();
    if (!canStillAttack(own)) return tip(DOG_TOO_TIRED, 'pet hp low');
    // Closed before the request goes out, so a second press can't send another. It opens again in
    // onLost, in endAttack unless the fight is won, or after a refresh that lets the fight go on.
    this.canAttack = false;
    const { player_id, type: pet_type } = this.target;
    const args = {
      user_pet_index: own.pet_index,
      player_id,
      player_pet_index: rivalInPlay.pet_index,
      pet_type,
    };
    sendReqPkFightAttack(args, {
      onHit: (reply) => {
        if (this.destroyed) showLateReward(reply);
        else this.ShowFightAttack(reply);
      },
      onRefresh: (pets) => {
        if (!this.destroyed) this.refreshFightPets(pets);
      },
      onLost: () => {
        this.canAttack = true;
      },
    });
  }

  private askToLeave(): void {
    const dogName = kindRow(this.target.type)?.cName ?? GameLanguage.getTextById(THESE_DOGS);
    // Seconds become hours with two decimals: 5400 gives "1.50".
    const time = (this.facts.recover_time / 3600).toFixed(2);
    const text = GameLanguage.getFormatTextByTextID(DOGS_NEED_REST, { dogName, time });
    const leave = Handler.once(this, this.hideView);
    const key = '__msg_box_sure_leave_family_pk_fight';
    ShowMsg(text, [GameLanguage.getTextById(LEAVE_FIGHT)], leave, undefined, key, 1);
  }

  private ShowFightAttack(reply: S2CFamilyPkAttack): void {
    this.cause_damage = true;
    // The player may have chosen another dog meanwhile.
    this.pets.choose(reply.self_pet);
    // Must come after choose, which does nothing while canChoose is false. The focus then stays
    // put until endAttack, because Attack names its motion and finds its card by that index.
    this.pets.canChoose = false;
    // Stored before start is called: a duel without a motion finishes inside start, and endAttack
    // then clears this field.
    this.attack = new Attack(this, reply);
    this.attack.start();
  }

  /** The duel has been shown. */
  endAttack(reply: S2CFamilyPkAttack): void {
    const { success, other_pet, big_reward_list, contribution, recover_time } = reply;
    const { pets } = this;
    this.attack = null;
    this.facts.updateSelfPlayerInfoPanel(contribution, recover_time);
    // Written before the next rival is sought, since initAttackPet takes the last dog with hp
    // above 0. With hp 30, 20, 0 it moves on to index 1.
    pets.other_pets[pets.attack_pet_index] = other_pet;
    pets.undoConquerShow();
    pets.canChoose = true;
    pets.greyTired();
    if (!success) {
      pets.initFocusPet();
      pets.doConquerShow();
      this.canAttack = true;
      return;
    }
    // Relies on attack_pet_index still pointing at the beaten dog, so it has to run before
    // nextRival moves the index on.
    pets.fell(other_pet);
    this.hasWon = big_reward_list.length > 0;
    // A won fight returns with canAttack still false, so no further attack can be sent.
    if (this.hasWon) return this.rewards.showBig(reply);
    this.rewards.showLittle(reply);
    this.nextRival();
  }

  /** An attack was refused, because the dogs aren't as the page shows them. */
  private refreshFightPets(pets: S2CFamilyPkFightPets): void {
    this.takePets(pets);
    this.facts.updateSelfPlayerInfoPanel(pets.contribution, pets.recover_time);
    if (canFightContinue(this.pets.self_pets, this.pets.other_pets)) {
      tip(FIGHT_REFRESHED);
      this.nextRival();
    } else {
      tip(FIGHT_IS_OVER);
      this.hideView();
    }
  }

  hideView(): void {
    if (this.closing || !this.target.player_id) return;
    const { player_id, type: pet_type } = this.target;
    // In the middle of a duel endAttack hasn't run yet, so the rewards and the outcome are taken
    // from the reply itself.
    if (this.attack) {
      const { reply } = this.attack;
      showLateReward(reply);
      this.hasWon = reply.big_reward_list.length > 0;
    }
    reloadAfterFight(this.target, this.cause_damage);
    if (this.hasWon) notify('SHOW_KILL_PET', { player_id, pet_type });
    else notify('REFRESH_BATTLE');
    this.closeView();
  }
}

/** The player has left before their last attack was shown to its end. */
function showLateReward({ reward_list, big_reward_list }: S2CFamilyPkAttack): void {
  const data = [...reward_list, ...big_reward_list];
  if (data.length > 0) notify('COMMON_GET_AWARD', { data });
}
