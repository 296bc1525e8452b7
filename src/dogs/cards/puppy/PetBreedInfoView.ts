import { notify } from '#core/GameFacade';
import { clock, Node } from '#engine';
import { changeViewAnimSpeed } from '#res/animation/speed';
import * as ui from '#ui/pages';
import { NewDogRewards } from '../../model/NewDogRewards';
import { PetManager } from '../../model/PetManager';
import { isAdult } from '../../model/rules';
import type { PetBreedInfo } from '../../model/wire';
import type { UpgradeResult } from '../../PetMessageHandler';
import { ungradedWorth } from '../gradeBonus';
import type { RevealSource } from '../notifications';
import { PetBreedInfoMediator } from './PetBreedInfoMediator';
import { PuppyBody } from './PuppyBody';
import { RaiseBar } from './RaiseBar';
import { Settlement } from './Settlement';
import { TraitShow } from './TraitShow';

const SPEED = 1.5;
/** How long the worth counts up after a raise. */
const COUNT_MS = 1000;

/** The card of a growing puppy, on which it is raised, or of a new dog, which it reveals. Both end with the dog's grade. */
export class PetBreedInfoView extends ui.game.petBreed.BreedUI {
  static readonly mediator = PetBreedInfoMediator;

  readonly body = new PuppyBody(this);
  readonly bar = new RaiseBar(this);
  from: RevealSource = '';
  /** The player's own puppy; null during a reveal. */
  puppy: PetBreedInfo | null = null;
  /** Whether a raise or a reveal is being shown. The card can't be used or left meanwhile. */
  isPresenting = false;

  /** Owns the timers and listeners of the current presentation. */
  private presentation = new Node();

  override init(): void {
    super.init();
    changeViewAnimSpeed(this, SPEED);
  }

  showOwnPuppy(dog: PetBreedInfo): void {
    this.restart();
    this.body.setOwn(true);
    this.BtnAni.play(0, true);
    this.updateBasicInfo(dog);
  }

  /** Shows the puppy as the kennel has it. The reply to a raise may have been missed, even to the last one. */
  catchUp(): void {
    const { puppy } = this;
    if (!puppy || this.isPresenting) return;
    const dog = PetManager.getInstance().getPlayerPetData(puppy.type, puppy.index)?.breedInfo;
    if (dog && isAdult(dog)) this.closeView();
    else if (dog) this.updateBasicInfo(dog);
  }

  /** Spins the wheel to the raised trait. After the last raise the grade follows, and then `settled`. */
  showResultAfterUpgrade({ pet_info: dog, upgrade_ret }: UpgradeResult, settled: () => void): void {
    const { body, presentation } = this;
    const position = Math.max(
      0,
      dog.char.findIndex(({ type }) => String(type) === String(upgrade_ret.type)),
    );
    this.isPresenting = true;
    this.bar.bubble.hide();
    new TraitShow(this, body, presentation).spin(this.puppy ?? dog, position, () => {
      body.landTrait(dog, position);
      body.showWorth(dog, ungradedWorth(dog), true);
      this.bar.show(dog);
      clock.once(COUNT_MS, presentation, () => {
        if (isAdult(dog)) this.showFinalResult(dog, settled);
        else this.updateBasicInfo(dog);
      });
    });
  }

  /** Reveals a new dog trait by trait, up to its grade. `settled` runs once the player has confirmed that. */
  showShopDog(dog: PetBreedInfo, needOpenGift: boolean, settled: () => void): void {
    this.restart();
    this.visible = this.isPresenting = true;
    this.body.setOwn(false);
    new TraitShow(this, this.body, this.presentation).reveal(dog, needOpenGift, () =>
      this.showFinalResult(dog, settled),
    );
  }

  override closeView(): void {
    if (this.from === 'summon6sDog' && !this.closing) notify('UPDATE_6S_SUMMON');
    super.closeView();
  }

  private updateBasicInfo(dog: PetBreedInfo): void {
    this.puppy = dog;
    this.isPresenting = false;
    this.body.show(dog);
    this.bar.show(dog);
  }

  private showFinalResult(dog: PetBreedInfo, settled: () => void): void {
    NewDogRewards.getInstance().addNewPetReward(dog.type);
    new Settlement(this, this.presentation).show(dog, () => {
      this.closeView();
      settled();
      notify('TRY_FIRST_PET_SHARE');
      notify('ACTIVE_BACK_FLOW_RECOMMAND_GIFT');
    });
  }

  /** Ends whatever is being presented, so that two presentations never interleave. */
  private restart(): void {
    this.presentation.destroy();
    this.presentation = this.addChild(new Node());
    this.puppy = null;
    for (const timeline of [
      this.open_gift,
      this.zhuanpan2,
      this.chengnian1,
      this.chengnian2,
      this.chengnian3,
    ])
      timeline.stop();
    this.boxGift.visible = this.boxTurntable.visible = this.boxSettlement.visible = false;
    this.blackBg.visible = true;
  }
}
