/*
 * Switches the page between its three boxes and fills them with the data of a dog. Each box has an
 * entrance animation; the offer and the gift also have an idle loop and an exit. The mediator
 * moves between the offer and the question, while the command opens the page with the offer or the
 * reward. The last offer is kept, so that the question can lead back to it.
 */
import { GameLanguage } from '#config/GameLanguage';
import { DOG_ARRIVED, GIVE_UP_FREE_DOG, SHARE_FOR_ANOTHER } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { AniProxy } from '#res/animation/AniProxy';
import * as ui from '#ui/pages';
import { setImage, showGrade, showLabelTrait } from '../components/parts';
import { kindRow } from '../model/tables';
import type { OwnedDog, Trait } from '../model/wire';
import { PetBreedFirstShareMediator } from './PetBreedFirstShareMediator';
import type { FirstShareOffer } from './wire';

/** Shows one of three boxes: the offer to share a dog, the question before giving it up, or the dog that it earned. */
export class PetBreedFirstShareView extends ui.game.petBreed.Share1UI {
  static readonly mediator = PetBreedFirstShareMediator;

  offer: FirstShareOffer = { type: '', evaluate: 0 };

  /**
   * The close button works only after the entrance has finished, as showBoxShare disables it and
   * this handler enables it again.
   */
  override init(): void {
    this.boxShare01.on('complete', this, () => {
      this.btnShareClose.mouseEnabled = true;
      this.boxShare02.play(0, true);
    });
    this.boxShare03.on('complete', this, () => {
      this.boxShare.visible = false;
    });
    this.boxGet01.on('complete', this, () => this.boxGet02.play(0, true));
    this.listOdds.onRender(this, (cell, trait: Trait) => cell.getChildByName('btnOdds01').setShowInfo(trait));
    super.init();
  }

  /** Without an offer, it returns to the last one. */
  showBoxShare(offer = this.offer): void {
    const kind = kindRow(offer.type);
    this.offer = offer;
    setImage(this.imgDog, kind?.cAdultFullSrc);
    for (const emblem of [this.imgRank, this.imgRank1]) showGrade(emblem, offer.evaluate);
    this.dog.text = kind?.cName ?? '';
    this.tip.text = getTextById(SHARE_FOR_ANOTHER);
    this.tip01.text = getTextById(GIVE_UP_FREE_DOG);
    // The end of a running leave animation would hide the box again.
    this.boxShare03.stop();
    this.showBox(this.boxShare);
    this.btnShareClose.mouseEnabled = false;
    this.boxShare01.play();
  }

  showBoxTip(): void {
    this.showBox(this.boxTip);
    this.boxTip01.play();
  }

  showBoxGet({ breedInfo: dog }: OwnedDog): void {
    const kind = kindRow(dog.type);
    setImage(this.Puppy01, kind?.cAdultFullSrc);
    showGrade(this.score, dog.evaluate);
    showLabelTrait(this.imgOdds, this.labOdds, dog);
    // An empty label after showLabelTrait means there is no tag to show, so its background is
    // hidden too.
    this.imgOdds.visible = this.labOdds.text !== '';
    this.typeLabel.text = GameLanguage.getFormatTextByTextID(DOG_ARRIVED, { val0: kind?.cName ?? '' });
    this.part3.setData(dog.price);
    this.listOdds.array = dog.char;
    // Each cell is 160 wide, so two traits give 332 and the centred list stays in the middle.
    this.listOdds.width = 160 * dog.char.length + 12;
    this.showBox(this.boxGet);
    this.boxGet01.play();
    AniProxy.playLiHua(this);
    notify('PLAY_EFFECT', 'ui_dog_adoption');
  }

  /** Lets the visible box leave, and then destroys the page. */
  leave(): void {
    this.closing = this.disabled = true;
    (this.boxGet.visible ? this.boxGet03 : this.boxShare03).once('complete', this, this.destroy).play();
  }

  /**
   * The other boxes vanish at once, but a visible offer box plays its exit beneath the new one. It
   * is disabled meanwhile, and enabled again when it is next shown.
   */
  private showBox(box: Node): void {
    const offerLeaves = this.boxShare.visible && box !== this.boxShare;
    for (const other of [this.boxTip, this.boxGet]) other.visible = false;
    box.visible = true;
    this.boxShare.disabled = offerLeaves;
    if (!offerLeaves) return;
    this.boxShare02.reset();
    this.boxShare03.play();
  }
}
