/*
 * Assigns the kennel's puppies to four beds and keeps their order steady between redraws. A list
 * of keys remembers who came first, and draw brings it into line with the kennel before it fills
 * the beds. A separate set marks puppies that are known but not yet to be seen. Taps lead either
 * to mating or to the puppy in the bed.
 */
import { GameLanguage } from '#config/GameLanguage';
import { NEXT_RAISE } from '#config/TextId';
import { getShortDayHourMinCNBySecondV2 } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import type { PlayerPetData } from '../../model/PlayerPetData';
import { RAISE_INTERVAL } from '../../model/rules';
import type { OwnedDog } from '../../model/wire';
import { type Hub, ownKennel } from './Hub';
import { PuppyBed } from './PuppyBed';

const TAP = { throttle: 500 };

/**
 * Type and index together identify a dog: type a with index 3 gives a/3.
 */
const keyOf = ({ breedInfo }: OwnedDog): string => `${breedInfo.type}/${breedInfo.index}`;

/** The puppies in their beds, in the order in which they came. */
export class PuppyBeds {
  readonly beds: readonly PuppyBed[];
  private puppyPetShowList: string[] = [];
  /** Puppies whose beds stay empty until the mating page has shown them. */
  private readonly puppyDogToBorn = new Set<string>();

  constructor(hub: Hub) {
    this.beds = [1, 2, 3, 4].map((n) => new PuppyBed(hub.boxCenter.getChildByName(`boxPuppy0${n}`)!));
    for (const bed of this.beds) {
      bed.btnAdd.onClick(hub, openMating, TAP);
      // The puppy is looked up at the tap, not here. It can't be null then, because both nodes are
      // hidden in an empty bed.
      for (const node of [bed.boxPuppy, bed.iconPrompt])
        node.onClick(hub, () => onPuppyClick(bed.puppy!), TAP);
    }
  }

  draw(): void {
    // Without an own kennel the map is empty, which clears the beds and the remembered order as
    // well.
    const puppies = new Map(
      ownKennel()
        ?.getPuppies()
        .map((dog) => [keyOf(dog), dog]),
    );
    // Known keys keep their order, new ones join at the end and lost ones drop out. With a, b, c
    // remembered and c, a, d in the kennel, the result is a, c, d, so c moves up one bed.
    this.puppyPetShowList = [...new Set([...this.puppyPetShowList, ...puppies.keys()])].filter((key) =>
      puppies.has(key),
    );
    for (const [i, bed] of this.beds.entries()) {
      // Beds past the end of the list get undefined and show the button to mate. A fifth puppy
      // stays in the list until a bed is free.
      const key = this.puppyPetShowList[i];
      bed.show(key && !this.puppyDogToBorn.has(key) ? puppies.get(key)! : null);
    }
  }

  updatePrompts(): void {
    for (const bed of this.beds) bed.updatePrompt();
  }

  puppyDogDoHide(newPet: OwnedDog): void {
    this.puppyDogToBorn.add(keyOf(newPet));
    this.draw();
  }

  puppyDogDoAppear(newPet: OwnedDog): void {
    this.puppyDogToBorn.delete(keyOf(newPet));
    this.draw();
    // The draw above must come first, since it fills the bed. A puppy without a bed gives no entry
    // here and its birth is skipped.
    this.beds[this.puppyPetShowList.indexOf(keyOf(newPet))]?.playBirth();
  }
}

function openMating(): void {
  notify('PLAY_EFFECT', 'common_click');
  notify('SHOW_PET_MATING_VIEW');
}

/** Opens the card of a puppy that can be raised. Any other says how long that will take. */
function onPuppyClick(puppy: PlayerPetData): void {
  const { type, index, last_upgrade_time } = puppy.breedInfo;
  notify('PLAY_EFFECT', 'ui_pet_pick');
  if (puppy.canUpgrade()) return notify('SHOW_PET_BREED_INFO', { type, index });
  // The times are in seconds, while Now() is in milliseconds. With a last upgrade at 1000, an
  // interval of 600 and a clock at 1200500, 399.5 is rounded up to 400.
  const val0 = getShortDayHourMinCNBySecondV2(Math.ceil(last_upgrade_time + RAISE_INTERVAL - Now() / 1000));
  notify('SHOW_TIPS', {
    text: GameLanguage.getFormatTextByTextID(NEXT_RAISE, { val0 }),
    key: 'petbreedcenter',
  });
}
