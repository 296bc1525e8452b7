/*
 * Builds the page from its layout and hands it to the parts, which find their nodes on it. Parts
 * that need nothing but the page are created as fields, and those that need the currency bar or
 * other parts are created in the constructor.
 */
import type { UserInfoView } from '#hud/widgets';
import * as ui from '#ui/pages';
import { AdultDogs } from './AdultDogs';
import { Arrivals } from './Arrivals';
import { DogBags } from './DogBags';
import { FoodPanel } from './FoodPanel';
import { Gains } from './Gains';
import { LevelTip } from './LevelTip';
import { PetBreedCenterMediator } from './PetBreedCenterMediator';
import { PuppyBeds } from './PuppyBeds';
import { ShadowDog } from './ShadowDog';
import { StallTip } from './StallTip';
import { VisitorNotices } from './VisitorNotices';

/** The yard's main page. Its parts draw and animate; the mediator decides when. */
export class PetBreedCenterView extends ui.game.petBreed.PetCenterUI {
  static readonly mediator = PetBreedCenterMediator;

  /**
   * Field initialisers run right after super() returns, so the layout's nodes must exist by then.
   */
  readonly shadow = new ShadowDog(this);
  readonly puppies = new PuppyBeds(this);
  readonly food = new FoodPanel(this);
  readonly bags = new DogBags(this);
  readonly visitors = new VisitorNotices(this);
  readonly stall = new StallTip(this);
  readonly levels = new LevelTip(this);
  readonly gains: Gains;
  readonly adults: AdultDogs;
  readonly arrivals: Arrivals;

  constructor(userInfoView: UserInfoView) {
    super();
    // The order matters: adults takes shadow and gains, and arrivals takes adults and gains.
    this.gains = new Gains(this, userInfoView);
    this.adults = new AdultDogs(this, this.shadow, this.gains);
    this.arrivals = new Arrivals(this, this.adults, this.gains);
    this.ambience.play(0, true);
  }
}
