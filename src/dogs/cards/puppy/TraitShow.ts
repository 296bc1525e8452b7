import { notify } from '#core/GameFacade';
import { ANI_FRAME_INTERVAL, clock, type Node, tween } from '#engine';
import type * as ui from '#ui/pages';
import { fastDeepClone } from '#util/objects';
import { pickOne } from '#util/random';
import { originWorth } from '../../model/rules';
import { highestWorth, worthTables } from '../../model/tables';
import type { PetBreedInfo } from '../../model/wire';
import { traitTiles } from '../traitTiles';
import type { PuppyBody } from './PuppyBody';

/** How long a raised trait takes to fly into its slot. */
const FLIGHT_MS = 12 * ANI_FRAME_INTERVAL;
const SPIN = { turns: 4, ms: 1700 };
const PURITY_MS = 1000;

/** Plays how traits grow: one raise on the wheel, or a new dog's whole youth. Destroying `owner` ends it. */
export class TraitShow {
  constructor(
    private readonly page: ui.game.petBreed.BreedUI,
    private readonly body: PuppyBody,
    private readonly owner: Node,
  ) {}

  /** Spins the wheel, which shows the traits of `before`, to the trait that was raised. */
  spin(before: PetBreedInfo, position: number, done: () => void): void {
    const { boxTurntable, wheel, zhuanpan1, zhuanpan2 } = this.page;
    for (const [i, tile] of traitTiles(wheel).entries()) tile.setShowInfo(before.char[i]);
    boxTurntable.visible = true;
    wheel.rotation = 0;
    zhuanpan1.play();
    notify('PLAY_EFFECT', 'ui_pet_turnplate_start');
    const rotation = 360 * SPIN.turns - 90 * position;
    tween(wheel, { rotation }, SPIN.ms, 'cubicOut', this.owner).once('complete', this.owner, () => {
      notify('PLAY_EFFECT', 'ui_pet_turnplate_end');
      zhuanpan2.play().once('complete', this.owner, () => {
        boxTurntable.visible = false;
        done();
      });
    });
  }

  /** Starts a new dog with every trait at level 1, and raises them in random order to their true levels. */
  reveal(dog: PetBreedInfo, needOpenGift: boolean, done: () => void): void {
    const { page, body } = this;
    const young = fastDeepClone(dog);
    for (const trait of young.char) trait.level = 1;
    body.show(young, originWorth(worthTables(), young));
    body.purity = 0;
    const start = () => {
      page.boxGift.visible = false;
      body.countPurity(dog.race_ratio, needOpenGift ? PURITY_MS : 10);
      this.autoUpgrade(young, dog, done);
    };
    if (!needOpenGift) return start();
    page.boxGift.visible = true;
    page.open_gift.play().once('complete', this.owner, start);
    notify('PLAY_EFFECT', 'ui_acquisition');
  }

  private autoUpgrade(young: PetBreedInfo, dog: PetBreedInfo, done: () => void): void {
    // A position is listed once for each level that it still lacks.
    const open = dog.char.flatMap(({ level }, i) => Array<number>(level - young.char[i]!.level).fill(i));
    if (open.length === 0) return done();
    const position = pickOne(open);
    young.char[position]!.level++;
    this.body.flyTrait(young, position);
    clock.once(FLIGHT_MS, this.owner, () => {
      this.body.landTrait(young, position);
      notify('PLAY_EFFECT', 'ui_pet_turnplate_end');
      if (open.length > 1) this.body.showWorth(young, originWorth(worthTables(), young), true);
      else this.body.showWorth(young, dog.price, true, highestWorth());
      this.autoUpgrade(young, dog, done);
    });
  }
}
