import { Box, type Label, registerKind, tween } from '#engine';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.PetSuperBreedChildBox': PetSuperBreedChildBox;
  }
}

const ROLL_MS = 1000;

/** A grade that a breed event can give. It writes the chance to its label `chuznhongdu`. */
export class PetSuperBreedChildBox extends Box {
  private probability = 0;

  /** The chance that is shown, from 0 to 1. */
  get probNum(): number {
    return this.probability;
  }
  set probNum(value: number) {
    this.probability = value;
    this.getChildByName<Label>('chuznhongdu')?.changeText(`${(value * 100).toFixed(1)}%`);
  }

  setData(probNum: number, doAni = false): void {
    if (doAni) tween(this as PetSuperBreedChildBox, { probNum }, ROLL_MS);
    else this.probNum = probNum;
  }
}

registerKind('uibehavior.PetSuperBreedChildBox', PetSuperBreedChildBox);
