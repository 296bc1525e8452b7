import { GameLanguage } from '#config/GameLanguage';
import type * as ui from '#ui/pages';
import { setImage } from '../../components/parts';
import type { DevelopProgress, PetBreedInfo } from '../../model/wire';

/** The accessory of a dog's label trait, or one of its other developments. */
interface AccessoryEntry {
  /** The development kind; missing for the accessory. */
  kind?: string;
  char_type: number;
  progress: DevelopProgress;
  unlock: boolean;
}

const LOCKED = 61200007;
const PROGRESS = 61200008;
const ACCESSORY = 61200009;
const TOY = 61200019;

/** At least two entries; null is an empty place. */
function entriesOf(dog: PetBreedInfo): (AccessoryEntry | null)[] {
  const entry = (progress: DevelopProgress, kind?: string): AccessoryEntry => ({
    kind,
    char_type: Number(dog.tag),
    progress,
    unlock: progress.quality > 0 || progress.fragment_count > 0,
  });
  const accessory = entry({
    quality: dog.accessory_quality ?? 0,
    fragment_count: dog.accessory_fragment_count ?? 0,
  });
  const others = Object.entries(dog.dog_develop ?? {}).map(([kind, progress]) => entry(progress, kind));
  return [accessory, ...(others.length > 0 ? others : [null])];
}

/** Lists a dog's accessory and developments with their progress. */
export function updateAccList({ listAcc }: ui.game.petBreed.adultPetUI, dog: PetBreedInfo): void {
  const list = listAcc.onRender(listAcc, (cell, entry: AccessoryEntry | null) => {
    const isAccessory = entry && entry.kind === undefined;
    const icon = cell.getChildByName('icon');
    setImage(icon, isAccessory ? `commonDog/trait/icon_odds_${entry.char_type}.png` : 'icons/bone.png');
    icon.alpha = entry?.unlock ? 1 : 0.4;
    cell.getChildByName('lock').visible = !entry?.unlock;
    cell.getChildByName('labKind').text = GameLanguage.getTextById(isAccessory ? ACCESSORY : TOY);
    cell.getChildByName('labProgress').text = entry?.unlock
      ? GameLanguage.getFormatTextByTextID(PROGRESS, {
          val0: entry.progress.quality,
          val1: entry.progress.fragment_count,
        })
      : GameLanguage.getTextById(LOCKED);
  });
  list.array = entriesOf(dog);
}
