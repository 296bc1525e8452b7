/*
 * Picks one dog at random from the keys it is given and shows its picture and name for a few
 * seconds.
 */
import { GameLanguage } from '#config/GameLanguage';
import { CAN_LEVEL_UP } from '#config/TextId';
import { clock } from '#engine';
import { setImage } from '../../components/parts';
import { kindRow } from '../../model/tables';
import type { DogKey } from '../../model/wire';
import { type Hub, ownKennel } from './Hub';

const SHOW_MS = 5000;

/** Names a dog that can rise a level, beside the button of dog levels. */
export class LevelTip {
  constructor(private readonly hub: Hub) {}

  showPetLevelFloatIcon(dogs: readonly DogKey[]): void {
    const { hub } = this;
    // An empty list gives index 0 and so an undefined key, which the check below turns into an
    // early return.
    const key = dogs[Math.floor(Math.random() * dogs.length)];
    const dog = key && ownKennel()?.getPlayerPetData(key.type, key.index);
    if (!dog || !hub.boxPetLevel.visible) return;
    setImage(hub.imgLevelDog, kindRow(dog.getPetType())?.cAdultSrc);
    hub.labLevel.text = GameLanguage.getFormatTextByTextID(CAN_LEVEL_UP, { val0: dog.getName() });
    // The tip takes its height from the button on each showing, so it follows if the button has
    // moved.
    hub.levelTip.top = hub.boxPetLevel.y + 10;
    hub.levelTip.visible = true;
    clock.once(SHOW_MS, hub, this.hidePetLevelFloatIcon);
  }

  /**
   * An arrow function keeps its own this, although the clock is given the hub as owner.
   */
  private readonly hidePetLevelFloatIcon = (): void => {
    this.hub.levelTip.visible = false;
  };
}
