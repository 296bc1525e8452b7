import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import {
  ALL_KINDS_FULL,
  CANCEL,
  CONFIRM,
  ROOM_FOR_PRIZE,
  ROOM_IF_BETTER,
  ROOM_NEEDED,
  type TextId,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { perPlayer, playerId } from '#core/playerChange';
import { Handler, isEnded } from '#engine';
import { showReason } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { requestFresh } from '#player/requests/requestFresh';
import { BaseUIView } from '#scene/view/BaseUIView';
import { ownKennel } from '../breeding/hub/Hub';
import { adultRecords, PetManager } from '../model/PetManager';
import { isDear, isSameDog, kindCapacity, salePrice, whoMakesRoom } from '../model/rules';
import { worthTables } from '../model/tables';
import type { DogKey, Kind, PetBreedInfo } from '../model/wire';
import { saleText } from './saleText';

const store = perPlayer(() => ({
  isLoading: false,
  /** The dogs that the player has let go for one that a draw may bring. */
  released: new Set<string>(),
}));

interface Terms {
  /** Dogs that the player gives away for the new one. They leave their places free. */
  given?: readonly DogKey[];
  /** What the box says about a single kind. */
  question?: TextId;
  buttons?: readonly [confirm: TextId, decline: TextId];
  declined?: () => void;
}

/**
 * Runs `go`, which gets the player an adult of one of these kinds. If one of theirs must be sold to make room, they are asked
 * first. The question closes with the page that leads to it.
 */
export function askForRoom(page: object, kinds: readonly Kind[], go: () => void, terms: Terms = {}): void {
  withKennel(page, () => {
    const dogs = kinds.map((kind) => dogToSell(kind, terms.given));
    const [dog] = dogs;
    if (!dog || dogs.includes(undefined)) return go();
    const text = dogs.length === 1 ? textOf(terms.question ?? ROOM_NEEDED, dog) : getTextById(ALL_KINDS_FULL);
    ask(page, text, go, terms);
  });
}

/**
 * Runs `go`, a draw that may bring an adult of these kinds. The player is asked once about each dog that it may cost. Where a dog
 * isn't the main prize, that is only one as good as the prize, of the grade `from`, or one that is dear to them.
 */
export function askBeforeDraw(
  page: object,
  kinds: readonly Kind[],
  go: () => void,
  from = 0,
  question: TextId = ROOM_FOR_PRIZE,
): void {
  withKennel(page, () => {
    const { released } = store();
    const keyOf = ({ type, index }: DogKey) => `${type}/${index}`;
    const matters = (dog?: PetBreedInfo) =>
      dog && (dog.evaluate >= from || isDear(dog)) && !released.has(keyOf(dog));
    const dog = kinds.map((kind) => dogToSell(kind)).find(matters);
    if (!dog) return go();
    ask(page, textOf(question, dog), () => {
      released.add(keyOf(dog));
      askBeforeDraw(page, kinds, go, from, question);
    });
  });
}

/**
 * Runs `go`, which may bring any adult of these kinds. The player is only asked about dogs that are dear to them, which make room
 * for a better one alone.
 */
export function askAboutDearDogs(page: object, kinds: readonly Kind[], go: () => void): void {
  askBeforeDraw(page, kinds, go, Number.POSITIVE_INFINITY, ROOM_IF_BETTER);
}

function dogToSell(kind: Kind, given: readonly DogKey[] = []): PetBreedInfo | undefined {
  const isGiven = (dog: PetBreedInfo) => given.some((key) => isSameDog(key, dog));
  const { highestStar } = PlayerProxy.getCurPlayerProxy();
  const capacity = kindCapacity(getGeneralConfig('breed_pet/pet_num') ?? {}, highestStar);
  return whoMakesRoom(
    adultRecords(kind).filter((dog) => !isGiven(dog)),
    capacity,
  );
}

function textOf(textId: TextId, dog: PetBreedInfo): string {
  return saleText(textId, dog, salePrice(worthTables().grades, dog).coin);
}

function ask(page: object, text: string, go: () => void, terms: Terms = {}): void {
  const { buttons = [CONFIRM, CANCEL], declined } = terms;
  notify('SHOW_MSG', {
    text,
    buttons: buttons.map((id) => GameLanguage.getTextById(id)),
    key: text,
    onConfirm: Handler.once(page, go),
    ...(declined && { onDecline: Handler.once(page, declined) }),
  });
}

/** Some pages are only hidden when they close. */
const hasClosed = (page: object): boolean => isEnded(page) || (page instanceof BaseUIView && !page.isOpen);

/** After a visit, the kennel that is loaded is another player's. */
function withKennel(page: object, go: () => void): void {
  if (ownKennel()) return go();
  const state = store();
  if (state.isLoading) return;
  state.isLoading = true;
  requestFresh(
    'breed_pet/query_pet_info',
    { player_id: playerId(), type: '', index: 0 },
    (kennel) => {
      state.isLoading = false;
      PetManager.getInstance().updateAllPlayerPetBreedData(kennel);
      if (!hasClosed(page)) go();
    },
    (refusal) => {
      state.isLoading = false;
      showReason(refusal);
    },
  );
}
