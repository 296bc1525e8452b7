import type { DogBox } from './BattlePetObj';
import { Motions } from './Motions';

/** The HP that a blow has cost, which fly up from the dog. */
export class DamageText {
  private readonly normal: Motions;
  private readonly critical: readonly Motions[];

  constructor(private readonly dogBox: DogBox) {
    const number = dogBox.getChildByName('labBj');
    this.normal = new Motions(dogBox.getChildByName('labPh'), 'labPh');
    this.critical = [
      new Motions(number, 'labBj'),
      new Motions(number.getChildByName('labBj'), 'labBj.labBj'),
    ];
  }

  /** Sets the number that the next blow shows. */
  set lostHp(lost: number) {
    const text = `-${lost < 10_000 ? lost : `${Math.floor(lost / 1000)}K`}`;
    this.dogBox.getChildByName('labPh').text = this.dogBox.getChildByName('labBj').text = text;
  }

  play(name: 'hit' | 'crit'): void {
    if (name === 'hit') return this.normal.play(name);
    this.dogBox.getChildByName('labBj').visible = true;
    for (const move of this.critical) move.play(name);
  }
}
