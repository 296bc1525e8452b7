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
import { Now } from '#core/serverTime';
import { kindRow } from '#dogs/model/tables';
import { Handler, type Timeline } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showHead } from '#ui/components/showHead';
import { ShowMsg } from '#ui/message/ShowMsg';
import * as ui from '#ui/pages';
import { fillPage } from '#util/display/pages';
import { showTimeBySecond } from '#util/time/durations';
import { reloadAfterFight, sendReqPkFightAttack } from '../requests';
import { shorten } from '../shorten';
import {
  type FamilyPkFightPet,
  FIGHTERS,
  type S2CFamilyPkAttack,
  type S2CFamilyPkFightPets,
  type S2CFamilyPkPreFight,
} from '../wire';
import { Attack } from './Attack';
import { FightPetBox } from './FightPetBox';
import { FightRewards } from './FightRewards';
import { canFightContinue, canStillAttack, isTired, nextAttacker } from './fitness';

declare module '#core/Notifications' {
  interface Notifications {
    /** The player has beaten all of a member's dogs of a kind. */
    SHOW_KILL_PET: { player_id: string; pet_type: string };
  }
}

const SECOND = 1000;
const NONE = -1;

/** The player's dogs fight those of one kind that a member of the rival family has, one at a time. */
export class FamilyPetFightView extends ui.game.union.PrefightUI {
  self_pets: FamilyPkFightPet[] = [];
  other_pets: FamilyPkFightPet[] = [];
  /** The rival's dog in the ring, and the player's that attacks next. */
  attack_pet_index = NONE;
  focus_pet_index = NONE;

  private fight: S2CFamilyPkPreFight | null = null;
  /** The kind of dogs that the player fights. */
  private fight_pet_type = '';
  private canAttack = false;
  private canChoose = true;
  private cause_damage = false;
  private hasWon = false;
  private attack: Attack | null = null;
  private readonly rewards: FightRewards = new FightRewards(this);
  private readonly recovery = new CountdownRenderer(this.btnBack);

  override init(): void {
    super.init();
    this.btnBack.onClick(this, this.hideView);
    this.btnAttack.onClick(this, this.onBtnAttack, { throttle: 200 });
    this.sureResultBtn.onClick(this, this.hideView);
    for (const card of this.mine) {
      card.isMine = true;
      card.setProgressSkin();
      card.onClick(this, () => this.chooseFocusPet(card.position_id));
    }
  }

  override sizeChanged(): void {
    super.sizeChanged();
    fillPage(this, this.imgRoom);
  }

  initFightState(fight: S2CFamilyPkPreFight): void {
    this.fight = fight;
    this.fight_pet_type = fight.other_pets[0]?.type ?? '';
    this.cause_damage = this.hasWon = false;
    this.takePets(fight);
    const { other_player, self_player } = fight;
    const rival = this.red.getChildByName('playerInfoBox');
    showHead(rival.getChildByName('head'), other_player.player_id, other_player, 'familyPetFightView');
    rival.getChildByName('imgSex').setGender(other_player.gender, other_player.month_card_lv);
    rival.getChildByName('neme').text = shorten(other_player.name, 7);
    showHead(this.blue.getChildByName('playerInfoBox').getChildByName('head'), '', self_player);
    this.showOwnFacts(self_player.contribution, fight.recover_time);
    this.open.play();
    notify('PLAY_EFFECT', 'game_battle_start');
  }

  override openComplete(): void {
    if (this.fight) this.initAttackPet();
  }

  /** Takes in both line-ups. The player's first dog stands last. */
  private takePets({ self_pets, other_pets }: Pick<S2CFamilyPkFightPets, 'self_pets' | 'other_pets'>): void {
    this.attack = null;
    this.canAttack = false;
    this.canChoose = true;
    this.rewards.hide();
    this.getOppositeGhostBox().visible = false;
    this.self_pets = self_pets.slice(0, FIGHTERS).reverse();
    this.other_pets = other_pets.slice(0, FIGHTERS);
    draw(this.mine, this.self_pets);
    draw(this.row, this.other_pets);
    this.greyTired();
  }

  // The rival's dog

  /** Sends the next of the rival's dogs into the ring. The player may attack while it is on its way. */
  private initAttackPet(): void {
    this.attack_pet_index = Math.max(
      0,
      this.other_pets.findLastIndex(({ hp }) => hp > 0),
    );
    for (const [i, card] of this.row.entries()) if (this.other_pets[i]?.hp === 0) card.beDied();
    this.greyTired();
    this.initFocusPet();
    this.canAttack = true;
    if (!this.other_pets.some(({ hp }) => hp > 0)) return;
    this.getOppositeAttackDogBox().zOrder = 1;
    this.rise.offAll('complete').once('complete', this, () => this.setOppositePet());
    this.rise.play();
    notify('PLAY_EFFECT', 'game_battle_show');
  }

  /** The dog is in the ring, however far it had got. */
  finishRise(): void {
    if (!this.rise.isPlaying) return;
    this.rise.offAll('complete');
    this.setOppositePet();
  }

  private setOppositePet(): void {
    const [card, ghost] = [this.getOppositeAttackDogBox(), this.getOppositeGhostBox()];
    this.rise.reset();
    card.zOrder = 0;
    card.visible = false;
    ghost.visible = true;
    ghost.beActive();
    ghost.renderPet(this.rivalInPlay!, this.attack_pet_index);
    this.doConquerShow();
  }

  /** Dogs that share the rival's trait glow, and so does the rival. */
  private doConquerShow(): void {
    const { rivalInPlay } = this;
    const counters = this.self_pets.map((dog) => dog.tag === rivalInPlay?.tag && !isTired(dog));
    for (const [i, card] of this.mine.entries()) glow(card, counters[i] === true);
    glow(this.getOppositeGhostBox(), counters.includes(true));
  }

  // The player's dog

  private greyTired(): void {
    for (const [i, dog] of this.self_pets.entries()) {
      const card = this.mine[i]!;
      if (isTired(dog)) card.beDied();
      else card.beActive();
    }
  }

  private initFocusPet(): void {
    const { rivalInPlay } = this;
    if (rivalInPlay) this.chooseFocusPet(nextAttacker(this.self_pets, rivalInPlay));
  }

  private chooseFocusPet(position: number): void {
    if (!this.canChoose) return;
    const before = this.mine[this.focus_pet_index];
    if (before) {
      before.disableSelectAnim();
      before.getChildByName('imgPick')!.visible = false;
    }
    this.focus_pet_index = position;
    const card = this.getMyFocusDogBox();
    card.getChildByName('imgPick')!.visible = true;
    if (!card.gray) card.enableSelectAnim();
  }

  // Attacks

  private onBtnAttack(): void {
    if (!this.canAttack) {
      if (this.attack?.canInterrupt) this.attack.finish();
      return;
    }
    if (!canFightContinue(this.self_pets, this.other_pets)) return this.askToLeave();
    const own = this.self_pets[this.focus_pet_index]!;
    if (!canStillAttack(own)) return tip(DOG_TOO_TIRED, 'pet hp low');
    this.canAttack = false;
    const args = {
      user_pet_index: own.pet_index,
      player_id: this.fight!.other_player.player_id,
      player_pet_index: this.rivalInPlay!.pet_index,
      pet_type: this.fight_pet_type,
    };
    const isHere = () => !this.destroyed;
    sendReqPkFightAttack(args, {
      onHit: (reply) => isHere() && this.ShowFightAttack(reply),
      onRefresh: (pets) => isHere() && this.refreshFightPets(pets),
      onLost: () => {
        this.canAttack = true;
      },
    });
  }

  private askToLeave(): void {
    const dogName = kindRow(this.fight_pet_type)?.cName ?? GameLanguage.getTextById(THESE_DOGS);
    const time = (this.recoverSeconds / 3600).toFixed(2);
    const text = GameLanguage.getFormatTextByTextID(DOGS_NEED_REST, { dogName, time });
    const buttons = [GameLanguage.getTextById(LEAVE_FIGHT)];
    ShowMsg(
      text,
      buttons,
      Handler.once(this, this.hideView),
      undefined,
      '__msg_box_sure_leave_family_pk_fight',
    );
  }

  ShowFightAttack(reply: S2CFamilyPkAttack): void {
    this.cause_damage = true;
    this.canChoose = false;
    this.attack = new Attack(this, reply);
    this.attack.start();
  }

  /** The duel has been shown. */
  endAttack(reply: S2CFamilyPkAttack): void {
    const { success, other_pet, big_reward_list, contribution, recover_time } = reply;
    this.attack = null;
    this.showOwnFacts(contribution, recover_time);
    this.other_pets[this.attack_pet_index] = other_pet;
    for (const card of [...this.mine, this.getOppositeGhostBox()]) glow(card, false);
    this.canChoose = true;
    this.greyTired();
    if (!success) {
      this.initFocusPet();
      this.doConquerShow();
      this.canAttack = true;
      return;
    }
    const card = this.getOppositeAttackDogBox();
    card.visible = true;
    card.renderPet(other_pet, this.attack_pet_index);
    card.beDied();
    this.getOppositeGhostBox().visible = false;
    if (big_reward_list.length === 0) {
      this.rewards.showLittle(reply);
      this.initAttackPet();
    } else {
      this.hasWon = true;
      this.rewards.showBig(reply);
    }
  }

  /** An attack was refused, because the dogs aren't as the page shows them. */
  refreshFightPets(pets: S2CFamilyPkFightPets): void {
    this.takePets(pets);
    this.showOwnFacts(pets.contribution, pets.recover_time);
    if (canFightContinue(this.self_pets, this.other_pets)) {
      tip(FIGHT_REFRESHED);
      this.initAttackPet();
    } else {
      tip(FIGHT_IS_OVER);
      this.hideView();
    }
  }

  hideView(): void {
    if (this.closing || !this.fight) return;
    const { player_id } = this.fight.other_player;
    reloadAfterFight({ player_id, type: this.fight_pet_type }, this.cause_damage);
    if (this.hasWon) notify('SHOW_KILL_PET', { player_id, pet_type: this.fight_pet_type });
    else if (this.cause_damage) notify('RELOAD_BATTLE_MEMBERS');
    this.closeView();
  }

  private recoverSeconds = 0;

  private showOwnFacts(contribution: number, seconds: number): void {
    const box = this.blue.getChildByName('playerInfoBox');
    box.getChildByName('boxContribution').getChildByName('gxnum').text = contribution;
    const chip = box.getChildByName('boxRecovery');
    chip.visible = seconds > 0;
    this.recovery.resetAndStart(Now() + seconds * SECOND, (_, left) => {
      this.recoverSeconds = Math.floor(left / SECOND);
      chip.getChildByName('timenum').text = showTimeBySecond(this.recoverSeconds);
      if (left === 0) chip.visible = false;
    });
  }

  // Parts of the page

  getMyFocusDogBox(): FightPetBox {
    return this.mine[this.focus_pet_index]!;
  }
  /** The card of the dog in play, in the rival's row. */
  getOppositeAttackDogBox(): FightPetBox {
    return this.row[this.attack_pet_index]!;
  }
  /** The dog in the ring. */
  getOppositeGhostBox(): FightPetBox {
    return this.preFightBox.getChildByName('boxOpposite');
  }
  private get rivalInPlay(): FamilyPkFightPet | undefined {
    return this.other_pets[this.attack_pet_index];
  }
  private get rise(): Timeline {
    return (this as unknown as Record<string, Timeline>)[`up${this.attack_pet_index + 1}`]!;
  }
  private get red() {
    return this.preFightBox.getChildByName('boxRed');
  }
  private get blue() {
    return this.preFightBox.getChildByName('boxBlue');
  }
  private get mine(): FightPetBox[] {
    return this.blue.children.filter((child) => child instanceof FightPetBox);
  }
  private get row(): FightPetBox[] {
    return this.red.children.filter((child) => child instanceof FightPetBox);
  }
}

function draw(cards: readonly FightPetBox[], dogs: readonly FamilyPkFightPet[]): void {
  for (const [i, card] of cards.entries()) {
    const dog = dogs[i];
    card.visible = dog !== undefined;
    card.beActive();
    if (dog) card.renderPet(dog, i);
  }
}

function glow(card: FightPetBox, isOn: boolean): void {
  if (isOn) card.enableConquerShow();
  else card.disableConquerShow();
}
