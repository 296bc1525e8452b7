import { Image, registerKind } from '#engine';
import { GENDER } from '#util/gender';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.GenderImage': GenderImage;
  }
}

/** A small badge that shows the player's month card level, or their gender if they have no card. */
export class GenderImage extends Image {
  /** The highest level that has a badge. */
  static readonly maxVipLevel = 7;
  gender = GENDER.WOMAN;
  vipLevel = 0;
  private root: string | undefined;

  /** The badges' folder, with a trailing slash. Defaults to the folder of the current skin. */
  get srcRoot(): string | undefined {
    return this.root;
  }
  set srcRoot(folder: string | undefined) {
    const root = folder || (this.skin ? this.skin.slice(0, this.skin.lastIndexOf('/')) : 'game/main/');
    this.root = root.endsWith('/') ? root : `${root}/`;
  }

  setGender(gender: GENDER, vipLevel = 0): void {
    this.gender = gender;
    this.vipLevel = vipLevel;
    if (vipLevel > 0) {
      this.srcRoot = 'game/common/';
      this.skin = `${this.root}icon_vip_0${Math.min(vipLevel, GenderImage.maxVipLevel)}.png`;
    } else {
      this.srcRoot = 'game/commonColorful/';
      const known = gender === GENDER.MAN || gender === GENDER.WOMAN;
      this.skin = `${this.root}icon_gender0${known ? gender : GENDER.UNKNOWN}.png`;
    }
  }
}

registerKind('uibehavior.GenderImage', GenderImage);
