import { getGeneralConfig } from '#config/getGeneralConfig';
import { clock, FrameAnimation, Image, registerKind } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { ResManager } from '#res/ResManager';
import { DOG_IMAGE, Outfit } from '../clothes/Outfit';
import { clothesRow, Wardrobe } from '../clothes/Wardrobe';
import { isSameKind } from '../model/rules';
import { kindRow } from '../model/tables';
import type { Kind } from '../model/wire';
import { setImage } from './parts';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.PetClothesImage': PetClothesImage;
  }
}

const EFFECT_FILES = ['ani/dogclothesAni.ani', 'ani/dogclothesLight.ani'];

/** A sitting adult in clothes, at any size. Left to itself, it wears the player's best clothes of its kind. */
export class PetClothesImage extends Image {
  autoDress = true;
  clothesId = 0;
  readonly outfit = this.addChild(new Outfit());
  /** The effect and its light layer, once an effect has been shown. */
  private effects: FrameAnimation[] = [];

  constructor() {
    super();
    this.on('loaded', this, () => clock.callLater(this, this.onAutoLoad));
  }

  /** Shows a kind in exactly these clothes, or in none. */
  showDog(kind: Kind, clothesId = 0): void {
    this.autoDress = false;
    setImage(this, kindRow(kind)?.cAdultFullSrc);
    this.dressUp(clothesId);
  }

  /** Set `skin` first. With 0, or clothes that don't fit, the dog is undressed. */
  dressUp(id: number | string): void {
    const [row, kind] = [clothesRow(Number(id)), this.getPetTypeBySkin()];
    const fits = !!row && !!kind && isSameKind(row.iKind, kind);
    this.clothesId = Number(id);
    this.outfit.wear(fits ? row : undefined);
    this.showDress();
    if (fits || !this.clothesId) return;
    if (!kind) GameLogger.LogError(`this is not a pet  skin :${this.skin}`);
    else if (!row) GameLogger.LogError(`invalid clothesId ${id}`);
    else
      GameLogger.LogError(`this clothes is not suit for petType ${row.iKind} not suit for petType ${kind}`);
  }

  hideDress(): void {
    this.outfit.parts.visible = false;
  }

  showDress(): void {
    this.outfit.parts.visible = true;
  }

  /** Loops the effect of the clothes, or stops the running one if they have none. */
  showEffect(): void {
    const { cEffect, arrEffectPos: [x, y] = [100, 100] } = clothesRow(this.clothesId) ?? {};
    if (cEffect && this.effects.length === 0)
      this.effects = EFFECT_FILES.map((file, i) => this.addEffect(file, i > 0));
    for (const effect of this.effects) {
      Object.assign(effect, { x, y, visible: !!cEffect });
      if (cEffect) effect.play(0, true, cEffect);
      else effect.stop();
    }
  }

  getPetTypeBySkin(): string | undefined {
    const kinds = Object.entries(getGeneralConfig('breed_pet/pet') ?? {});
    return kinds.find(([, row]) => this.skin.includes(row!.cAdultFullSrc))?.[0];
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    if (!this.outfit || !this.hasOwnSize) return;
    this.outfit.scaleX = this.width / DOG_IMAGE.width;
    this.outfit.scaleY = this.height / DOG_IMAGE.height;
  }

  private addEffect(file: string, isLight: boolean): FrameAnimation {
    const effect = this.outfit.addChild(new FrameAnimation());
    if (isLight) effect.blendMode = 'lighter';
    effect.load(ResManager.getResDir(file), undefined, undefined, ResManager.getResDir('effect.atlas'));
    return effect;
  }

  private onAutoLoad(): void {
    if (!this.autoDress) return;
    const kind = this.getPetTypeBySkin();
    this.dressUp((kind && Wardrobe.getInstance().getBestClothes(kind)?.type) || 0);
  }
}

registerKind('uibehavior.PetClothesImage', PetClothesImage);
