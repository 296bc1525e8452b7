/*
 * Shows one hit on a dog's box as a flash plus a moving number. The text goes into the labels for
 * normal and critical hits alike, so `lostHp` must be set before `play`, which then picks the
 * label to move.
 */
import type { FrameAnimation } from '#engine';
import type { DogBox, Force } from './BattlePetObj';
import { battleEffect, playEffect } from './Lightning';
import { Motions } from './Motions';

/** What shows on a dog that is hit: a flash, and the lost HP, which fly up. */
export class Blow {
  private readonly flash: FrameAnimation;
  private readonly damage: Motions;
  private readonly critical: readonly Motions[];

  constructor(
    private readonly dogBox: DogBox,
    force: Force,
  ) {
    const number = dogBox.getChildByName('labBj');
    this.damage = new Motions(dogBox.getChildByName('labPh'), 'labPh');
    // A `Motions` drives a single node, so the label and its child of the same name each need one.
    this.critical = [
      new Motions(number, 'labBj'),
      new Motions(number.getChildByName('labBj'), 'labBj.labBj'),
    ];
    const isAttacker = force === 'attacker';
    this.flash = battleEffect(dogBox, isAttacker ? 50 : 80, 80);
    this.flash.scaleX = isAttacker ? 1 : -1;
  }

  /** Sets the number that the next blow shows. */
  set lostHp(lost: number) {
    // From 10,000 on, thousands are rounded down: 9999 gives "-9999", 12,900 gives "-12K".
    const text = `-${lost < 10_000 ? lost : `${Math.floor(lost / 1000)}K`}`;
    this.dogBox.getChildByName('labPh').text = this.dogBox.getChildByName('labBj').text = text;
  }

  play(name: 'hit' | 'crit'): void {
    playEffect(this.flash, name);
    if (name === 'hit') return this.damage.play(name);
    this.dogBox.getChildByName('labBj').visible = true;
    for (const move of this.critical) move.play(name);
  }
}
