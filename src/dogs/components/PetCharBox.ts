import { notify } from '#core/GameFacade';
import { Button, type Image, type Label, type Node, registerKind, type Timeline, tween } from '#engine';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { roundWorth, traitWorth } from '../model/rules';
import { worthTables } from '../model/tables';
import type { PetBreedInfo, Trait } from '../model/wire';
import { setImage, traitImage, traitName } from './parts';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.PetCharBox': PetCharBox;
  }
}

const EMPTY_TILE = 'commonDog/trait/icon_trait_7.png';
const COUNT_MS = 1000;

/** One trait of a dog and its share of the worth. A tap explains it. */
export class PetCharBox extends Button {
  breedInfo: PetBreedInfo | null = null;
  charIndex = 0;
  /** The page that holds the box. Without one, taps do nothing. */
  parentView: Node | null = null;
  /** Shows only the tile and the icon. */
  shortcutIcon = false;

  private realPriceNum = 0;
  private counting: Timeline | null = null;

  constructor() {
    super();
    this.onClick(this, this.explain);
  }

  /** The share of the worth that is shown. */
  get priceNum(): number {
    return this.realPriceNum;
  }
  set priceNum(value: number) {
    this.realPriceNum = value;
    const label = this.getChildByName<Label>('labValue01');
    if (label) label.text = (value >= 0 ? '+' : '') + makeSplitNumberText(value);
  }

  /** An index beyond the dog's traits shows an empty slot. */
  setData(breedInfo: PetBreedInfo, charIndex: number, parentView: Node | null = null, doAni = false): void {
    Object.assign(this, { breedInfo, charIndex, parentView });
    const trait = breedInfo.char[charIndex];
    const label = this.getChildByName('labValue01');
    this.setShowInfo(trait);
    this.counting?.destroy();
    if (!label) return;
    if (!label.visible) this.priceNum = 0;
    label.visible = !!trait;
    if (!trait) return;
    const priceNum = roundWorth(traitWorth(worthTables(), trait));
    if (doAni) this.counting = tween(this as PetCharBox, { priceNum }, COUNT_MS);
    else this.priceNum = priceNum;
  }

  /** Shows a trait without its worth, or an empty slot. */
  setShowInfo(trait?: Trait): void {
    const part = (name: string) => this.getChildByName<Image>(name);
    for (const name of ['iconLv', 'leave1', 'bgName', 'name']) {
      const node = part(name);
      if (node) node.visible = !!trait && (name === 'iconLv' || !this.shortcutIcon);
    }
    setImage(part('bg'), trait ? traitImage(trait, '') : EMPTY_TILE);
    if (!trait) return;
    setImage(part('iconLv'), `commonDog/trait/icon_odds_${trait.type}.png`);
    setImage(part('leave1'), traitImage(trait, 'Level'));
    setImage(part('bgName'), traitImage(trait, 'Label'));
    const name = this.getChildByName<Label>('name');
    if (name) name.text = traitName(trait.type);
  }

  private explain(): void {
    const { breedInfo, charIndex, parentView } = this;
    if (!parentView || !breedInfo?.char[charIndex]) return;
    notify('SHOW_PET_CHAR_INFO', { breedInfo, charIndex });
    notify('PLAY_EFFECT', 'common_click');
  }
}

registerKind('uibehavior.PetCharBox', PetCharBox);
