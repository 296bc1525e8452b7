import { notify } from '#core/GameFacade';
import { ANI_FRAME_INTERVAL, clock, type Timeline } from '#engine';
import type { S2CFamilyPkAttack } from '../wire';
import type { FamilyPetFightView } from './FamilyPetFightView';
import { isTired } from './fitness';

/** When the blow lands, in milliseconds. The heavy one takes a run-up. */
const hitTime = (hit: number): number => (hit === 3 ? 17 : 10) * ANI_FRAME_INTERVAL;
/** How long after its bar has fallen a card shows the dog's new state. */
const REDRAW_AFTER = 200;

/** Shows one duel: the blow, the damage, and who falls. Once a beaten dog has been hit, a press on Attack ends it early. */
export class Attack {
  canInterrupt = false;
  private readonly motion: Timeline | undefined;
  private isOver = false;

  constructor(
    private readonly view: FamilyPetFightView,
    readonly reply: S2CFamilyPkAttack,
  ) {
    const { hit_type, success } = reply;
    const name = `hit_${view.pets.focus_pet_index + 1}_${hit_type || 1}_${success ? 1 : 0}`;
    this.motion = (view as unknown as Record<string, Timeline | undefined>)[name];
  }

  start(): void {
    const { view, reply, motion } = this;
    const { pets } = view;
    const { hit_type, success, self_pet, other_pet, big_reward_list } = reply;
    const index = pets.focus_pet_index;
    const card = pets.getMyFocusDogBox();
    const ghost = pets.getOppositeGhostBox();
    const at = hitTime(hit_type);
    const damage = pets.other_pets[pets.attack_pet_index]!.hp - other_pet.hp;

    pets.finishRise();
    this.showTexts(damage);
    card.disableSelectAnim();
    pets.self_pets[index] = self_pet;
    clock.once(at, view, () => {
      if (this.isOver) return;
      card.changeHp(self_pet.hp);
      ghost.changeHp(other_pet.hp);
      if (!success) return;
      notify('PLAY_EFFECT', 'game_battle_die');
      this.canInterrupt = big_reward_list.length === 0;
    });
    clock.once(REDRAW_AFTER + card.progress_time, view, () => {
      if (pets.self_pets[index] !== self_pet) return;
      card.renderPet(self_pet, index);
      if (isTired(self_pet)) card.beDied();
    });
    card.zOrder = 1;
    notify('PLAY_EFFECT', 'game_battle_attack');
    if (!motion) return this.finish();
    motion.offAll('complete').once('complete', view, () => this.finish());
    motion.play();
  }

  /** Ends the duel at once, wherever it is. */
  finish(): void {
    if (this.isOver) return;
    this.isOver = true;
    this.canInterrupt = false;
    const { view, motion } = this;
    motion?.offAll('complete').reset();
    this.hideTexts();
    view.pets.getMyFocusDogBox().zOrder = 0;
    view.endAttack(this.reply);
  }

  private showTexts(damage: number): void {
    const { preFightBox } = this.view;
    const isCounter = this.reply.self_pet.tag === this.reply.other_pet.tag;
    preFightBox.getChildByName('zhongji').visible = isCounter;
    preFightBox.getChildByName('wang').visible = !isCounter;
    const number = preFightBox.getChildByName('num');
    number.visible = damage > 0;
    number.text = `-${damage}`;
  }

  private hideTexts(): void {
    for (const name of ['zhongji', 'wang', 'num'] as const)
      this.view.preFightBox.getChildByName(name).visible = false;
  }
}
