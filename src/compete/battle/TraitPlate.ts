import { traitName } from '#dogs/widgets';
import { ResManager } from '#res/ResManager';
import type { DogBox } from './BattlePetObj';
import { Motions } from './Motions';

/** A dog's label trait, on a plate that flashes against a dog with the same one. A boss's dogs have none. */
export class TraitPlate {
  private readonly moves: readonly Motions[];

  constructor(dogBox: DogBox, tag: number, skin: string) {
    const [plate, glow] = [dogBox.getChildByName('imgTezhi'), dogBox.getChildByName('imgTezhi_L')];
    const name = dogBox.getChildByName('labTezhi ');
    plate.skin = glow.skin = ResManager.getResDir(skin);
    glow.blendMode = 'lighter';
    name.text = traitName(tag);
    for (const part of [plate, glow, name]) part.visible = name.text !== '';
    this.moves = [
      new Motions(plate, 'imgTezhi'),
      new Motions(glow, 'imgTezhi_L'),
      new Motions(name, 'labTezhi '),
    ];
  }

  flash(): void {
    for (const move of this.moves) move.play('tezhi_shining');
  }
}
