import { Image, loadUntilDone, Node } from '#engine';
import { ResManager } from '#res/ResManager';
import type { ClothesRow } from './wire';

/** A sitting dog's image, in whose coordinates clothes are placed, and the ground below the dog. */
export const DOG_IMAGE = { width: 300, height: 340, groundX: 150, groundY: 326 };

/** The parts of clothes, from the lowest to the topmost. */
export const DRESS_PARTS = [7, 6, 5, 4, 3, 2, 1];

/** The images of one item of clothes, without the dog. Their atlas is loaded when something is first worn. */
export class Outfit extends Node {
  readonly parts = this.addChild(new Node());
  private row: ClothesRow | undefined;

  constructor(private readonly slots: readonly number[] = DRESS_PARTS) {
    super();
  }

  wear(row?: ClothesRow): void {
    if (row === this.row) return;
    this.row = row;
    this.parts.destroyChildren();
    if (!row) return;
    const draw = (atlas: unknown) => atlas && row === this.row && this.draw(row);
    loadUntilDone(ResManager.getResDir('commonDog/clothes.atlas'), this, draw);
  }

  private draw(row: ClothesRow): void {
    this.parts.destroyChildren();
    for (const slot of this.slots) {
      const [skin, place] = [row[`cPart${slot}Skin`], row[`arrPart${slot}Pos`]];
      if (!skin || !place) continue;
      Object.assign(this.parts.addChild(new Image(ResManager.getResDir(skin))), { x: place[0], y: place[1] });
    }
  }
}
