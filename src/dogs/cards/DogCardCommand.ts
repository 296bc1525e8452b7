/*
 * Turns notifications about dogs into open cards and dialogs. Each name in commands has a _do_
 * method with the same name in lower case, which picks a layer and passes a callback that fills
 * the view once it has opened. Requests for the same view share a helper, so an own puppy and a
 * newly revealed dog both go through openPuppyCard and announce their closing alike. A reveal can
 * also bring the dog shop back afterwards.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP as POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { getRunningScene } from '#core/scene/currentScene';
import { clock } from '#engine';
import { type Ending, findView, type OpenOptions, openView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import { layerAbovePages } from '#scene/view/pageLayers';
import { PetManager } from '../model/PetManager';
import { PlayerPetData } from '../model/PlayerPetData';
import type { DogKey, OwnedDog, PetBreedInfo } from '../model/wire';
import { GiftBag, PET_GIFT_BAG_TYPE } from '../shop/GiftBag';
import { PetAdultInfoView } from './adult/PetAdultInfoView';
import { PetTypeListView } from './kindList/PetTypeListView';
import { IsSocialViewShow } from './layers';
import { PetBreedNameView } from './naming/PetBreedNameView';
import type { RevealSource } from './notifications';
import { PetBreedInfoView } from './puppy/PetBreedInfoView';
import { PetBreedCharInfoView } from './worth/PetBreedCharInfoView';

/**
 * The const assertion keeps the names as literal types, so that Handles receives exactly these and
 * not just string.
 */
const names = [
  'SHOW_ADULT_PET_INFO',
  'SHOW_PET_BREED_INFO',
  'SHOW_SHOP_PET',
  'SHOW_BREED_PET',
  'SHOW_PET_CHAR_INFO',
  'SHOW_PET_PRICE_INFO',
  'SHOW_PET_BREED_NAME_VIEW',
  'SHOW_PET_TYPE_LIST_VIEW',
  'SHOW_OFF_PET_LIST',
] as const;

const REOPEN_SHOP_MS = 2000;

/** Opens the dog cards, each at its layer. */
export class DogCardCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_adult_pet_info(body: Notifications['SHOW_ADULT_PET_INFO']): void {
    // The body is either the dog alone or a pair of dog and layer, and a given layer is used as it
    // is. Otherwise the card lies 2 below POPUP, or goes through layerAbovePages while a social
    // view shows.
    const [{ ownerId, breedInfo }, layer] = Array.isArray(body)
      ? body
      : [body, IsSocialViewShow() ? layerAbovePages(POPUP + 3) : POPUP - 2];
    openView(PetAdultInfoView, {
      layer,
      opened: (card) => card.updateBasicInfo(new PlayerPetData(ownerId, breedInfo)),
      ended: () => notify('EVENT_PAGE_PETADUULTINFOVIEW_CLOSE'),
    });
  }

  _do_show_pet_breed_info({ type, index }: DogKey): void {
    const puppy = PetManager.getInstance().getPlayerPetData(type, index);
    // A key for which PetManager has no dog opens nothing.
    if (puppy) openPuppyCard({ layer: POPUP, opened: (card) => card.showOwnPuppy(puppy.breedInfo) });
  }

  _do_show_shop_pet(dog: Notifications['SHOW_SHOP_PET']): void {
    showDog(dog, true, dog.from ?? '');
  }

  _do_show_breed_pet(dog: OwnedDog): void {
    showDog(dog, false, '', () => notify('START_TRIGGER_GUIDE'));
  }

  _do_show_pet_char_info({ breedInfo, charIndex }: Notifications['SHOW_PET_CHAR_INFO']): void {
    explainWorth(breedInfo, charIndex);
  }

  _do_show_pet_price_info(dog: PetBreedInfo): void {
    explainWorth(dog);
  }

  _do_show_pet_breed_name_view(dog: DogKey): void {
    openView(PetBreedNameView, {
      layer: aboveCards(POPUP + 5),
      opened: (dialog) => dialog.showPetBreedNameView(dog),
    });
  }

  _do_show_pet_type_list_view({ type, dataList }: Notifications['SHOW_PET_TYPE_LIST_VIEW']): void {
    openKindList((list) => list.showTypeList(type, dataList));
  }

  _do_show_off_pet_list({ dataList, talkerId }: Notifications['SHOW_OFF_PET_LIST']): void {
    openKindList((list) => list.showMyPetList(dataList, talkerId));
  }
}

function openPuppyCard(options: OpenOptions<PetBreedInfoView>): void {
  // This handler replaces the caller's ended in the spread options, so it has to call that one
  // itself. The close event goes first and the guide's attempt last, with the caller's part in
  // between. An ending of 'left' skips only the caller's part.
  const ended = (how: Ending) => {
    notify('Event_PetBreedInfoView_Close');
    if (how !== 'left') options.ended?.(how);
    notify('TRY_TRIGGER_GUIDE');
  };
  openView(PetBreedInfoView, { ...options, ended });
}

/** Reveals a new dog. After a paid bag from the dog shop, the shop opens again. */
function showDog(
  { ownerId, breedInfo }: OwnedDog,
  needOpenGift: boolean,
  from: RevealSource,
  ended?: () => void,
): void {
  const { ADVANCE_BAG } = PET_GIFT_BAG_TYPE;
  // Handed to the card, which decides when to call it. The kennel's data is requested in any case;
  // the rest is only for the advance bag from the dog shop, and the current bag is read at this
  // moment, not when the reveal starts.
  const settled = () => {
    notify('REQ_GET_PET_BREED_INFO');
    if (from !== 'dogshopview' || GiftBag.getInstance().getCurPetBag() !== ADVANCE_BAG) return;
    // Fixed here, so that the timer and the queue both get the scene in which the reveal settled,
    // even if another one runs two seconds later.
    const scene = getRunningScene();
    const reopen = () => notify('SHOW_DOG_SHOP_VIEW', ADVANCE_BAG);
    // The new dog may have brought an offer to share it.
    clock.once(REOPEN_SHOP_MS, scene, () => showInTurn(reopen, scene));
  };
  const opened = (card: PetBreedInfoView) => {
    // Set before showShopDog, so that the source is known when the reveal starts.
    card.from = from;
    card.showShopDog(new PlayerPetData(ownerId, breedInfo).breedInfo, needOpenGift, settled);
  };
  openPuppyCard({ layer: POPUP + 1000, hidden: true, opened, ended });
}

function explainWorth(dog: PetBreedInfo, charIndex?: number): void {
  openView(PetBreedCharInfoView, {
    layer: aboveCards(POPUP + 3),
    opened: (card) => card.showInfoView(dog, charIndex),
  });
}

function openKindList(opened: (list: PetTypeListView) => void): void {
  openView(PetTypeListView, { layer: IsSocialViewShow() ? layerAbovePages(POPUP + 2) : POPUP - 3, opened });
}

/** A layer, raised if need be to lie above the card that the dialog belongs to. */
function aboveCards(layer: number): number {
  const cards = [findView(PetBreedInfoView), findView(PetAdultInfoView)];
  // With a reveal open at POPUP + 1000, a name dialog meant for POPUP + 5 goes to POPUP + 1001. A
  // card that isn't open counts as 0 and so doesn't raise the layer.
  return Math.max(layer, ...cards.map((card) => (card?.zOrder ?? 0) + 1));
}
