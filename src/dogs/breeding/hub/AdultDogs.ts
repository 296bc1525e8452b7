import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { clock, type Node, tween } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { BreedBank } from '../../bank/BreedBank';
import { vipExtra } from '../../bank/rules';
import type { PetManager } from '../../model/PetManager';
import type { Kind, PetBreedInfo } from '../../model/wire';
import type { DogPuppet } from './DogPuppet';
import type { Gains } from './Gains';
import { type Hub, ownKennel } from './Hub';
import { KindBox } from './KindBox';
import { type Place, placesFor } from './places';
import type { ShadowDog } from './ShadowDog';

/** The bubbles return this many seconds after the coins were collected. */
const BUBBLE_PAUSE = 60;
const TAP = { throttle: 500 };
/** Dog after dog gives its coins, so that they don't hide the whole lawn. */
export const COIN_WAVE_MS = 120;

/** Features that change how a dog looks add to this. Each runs whenever a kind's best adult is drawn. */
export const dogDressers: ((puppet: DogPuppet, dog: PetBreedInfo) => void)[] = [];

/** The adults on the lawn: the most valuable one of each kind, with the bubbles that collect the bank's coins. */
export class AdultDogs {
  readonly boxes: readonly KindBox[];
  private hasDrawn = false;

  constructor(
    hub: Hub,
    private readonly shadow: ShadowDog,
    private readonly gains: Gains,
  ) {
    this.boxes = Object.keys(getGeneralConfig('breed_pet/pet') ?? {}).flatMap((kind) => {
      const node = hub.boxPets.getChildByName(`adultDog0${Number(kind) - 1000}`);
      return node ? new KindBox(kind, node) : [];
    });
    for (const box of this.boxes) {
      box.touch.onClick(hub, () => this.openKind(box), TAP);
      box.gold.onClick(hub, () => this.toGetCoin(), TAP);
    }
  }

  boxOf(kind: Kind): KindBox | undefined {
    return this.boxes.find((box) => box.kind === String(kind));
  }

  draw(): void {
    const kennel = ownKennel();
    if (!kennel) return;
    const before = new Set(this.shown);
    for (const box of this.boxes) this.drawKind(box, kennel);
    const places = placesFor(this.shown.length + 1);
    for (const [i, box] of this.shown.entries()) seat(box.node, places[i]!, before.has(box));
    seat(this.shadow.node, places.at(-1)!, this.hasDrawn);
    this.hasDrawn = true;
    this.updateCoinBubble();
  }

  updateCoinBubble(): void {
    const bank = BreedBank.getInstance();
    const idle = bank.getBankIdleTime('ALL_COIN');
    const isRipe = idle >= BUBBLE_PAUSE && !bank.isClaiming;
    for (const box of this.shown) box.drawBubble(isRipe, idle / bank.getBankMaxIdleTime());
  }

  private get shown(): KindBox[] {
    return this.boxes.filter((box) => box.node.visible);
  }

  private drawKind(box: KindBox, kennel: PetManager): void {
    const best = kennel.getBestTypeDog(box.kind)?.dog?.breedInfo;
    if (!this.hasDrawn) box.bestScore = best?.evaluate ?? 0;
    box.draw(best?.evaluate ?? 0);
    if (best) for (const dress of dogDressers) dress(box.puppet, best);
  }

  private openKind({ kind, puppet }: KindBox): void {
    puppet.cheer();
    notify('PLAY_EFFECT', 'ui_pet_pick');
    notify('SHOW_PET_TYPE_LIST_VIEW', {
      type: kind,
      dataList: ownKennel()?.getAdults(kind) ?? [],
      isOwnPet: true,
    });
  }

  /** Collects all coins. Each kind shows its share by worth; the amount received is the server's. */
  private toGetCoin(): void {
    const kennel = ownKennel();
    if (!kennel) return;
    const coins = BreedBank.getInstance().getBankCoin();
    const isVip = PlayerProxy.getCurPlayerProxy().vip.breedVIPSeconds > 0;
    for (const [i, box] of this.shown.entries()) {
      const share = Math.floor(coins * (kennel.getTypePetSumPrice(box.kind) / kennel.getAllPetPrice()));
      box.gold.visible = false;
      clock.once(i * COIN_WAVE_MS, box.node, () => {
        box.showCoinShare(share + (isVip ? vipExtra(share) : 0));
        box.puppet.cheer();
        this.gains.flyCollectedCoins(box);
      });
    }
    notify('REQ_GET_PET_BANK_REWARD', { storage_type_list: ['ALL_COIN'] });
  }
}

/** Dogs that are on the lawn already move over to make room. */
function seat(node: Node, { x, y, scale }: Place, glides: boolean): void {
  const place = { x, y, scaleX: scale, scaleY: scale };
  // Each bubble reaches over the dog to its right.
  node.zOrder = y - x / 100;
  if (glides) tween(node, place, 400, 'quadInOut');
  else Object.assign(node, place);
}
