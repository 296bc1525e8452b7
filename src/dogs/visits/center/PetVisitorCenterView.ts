/*
 * Shows the visited yard from the manager's data: which kinds stand where, how full their bubbles
 * are and how long the cooldown lasts. `updateView` redraws all of it, while the regular bank tick
 * refreshes only the bubbles. The slots are built once from the configuration and live as long as
 * the page; only their dogs, places and visibility change. After a win, the loot is split among
 * the slots for the animation alone.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { type ItemAmount, totalOf } from '#config/items';
import { TRY_AGAIN_IN } from '#config/TextId';
import { Now } from '#core/serverTime';
import { clock, Handler } from '#engine';
import { flyToBar } from '#hud/currency/flyToBar';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { getHourMinuteSecondText } from '#util/time/durations';
import { COIN_WAVE_MS } from '../../breeding/hub/AdultDogs';
import { placesFor } from '../../breeding/hub/places';
import { kindRow } from '../../model/tables';
import { nextStealTime, PetVisitorMgr } from '../PetVisitorMgr';
import { KindSlot } from './KindSlot';
import { PetVisitorCenterMediator } from './PetVisitorCenterMediator';

/** The first kinds have a place even if the owner has none of them. */
const ALWAYS_SHOWN = 7;
/**
 * Counted from the start of the loot, not from the last coin wave.
 */
const GAIN_MS = 1200;

const manager = PetVisitorMgr.getInstance;

/** The visited yard's dogs, with the bubbles that start a theft. */
export class PetVisitorCenterView extends ui.game.petBreed.PetVisitorCenterUI {
  static readonly mediator = PetVisitorCenterMediator;

  /**
   * A configured kind without a box in the layout is left out. The order of the configuration also
   * decides which kinds count as the first ones.
   */
  readonly slots = Object.keys(getGeneralConfig('breed_pet/pet') ?? {}).flatMap((kind) => {
    const node = this.boxPets.getChildByName(kind);
    return node ? new KindSlot(kind, node) : [];
  });
  /** The bubbles are hidden from the tap on one until the theft has ended. */
  isStealing = false;
  private readonly canStealCDRender = new CountdownRenderer(this.textTime);

  /** The kinds that the owner has. */
  get owned(): KindSlot[] {
    return this.slots.filter(({ dogs }) => dogs.length > 0);
  }

  updateView(): void {
    if (!this.ambience.isPlaying) this.ambience.play(0, true);
    // The panel comes first, since the bubbles depend on the dogs that it hands to the slots.
    this.updatePanel();
    this.updateCooldown();
    this.updateQipao();
  }

  updateQipao(): void {
    // An idle time of 5400 seconds with a maximum of 7200 fills the bar to 0.75; anything beyond
    // the maximum stays at 1.
    const fill = Math.min(1, manager().getBankIdleTime('ALL_COIN') / manager().getMaxBankIdleTime());
    for (const slot of this.slots) {
      if (this.isStealing) slot.gold.visible = false;
      else slot.drawBubble(fill, manager().getStealStatus());
    }
  }

  /** Each kind gives up coins in proportion to its worth, and then dog food. */
  showLoot(loot: readonly ItemAmount[]): void {
    // The list is fixed here so that the delayed steps use the same slots even if the yard is
    // redrawn in between.
    const { owned } = this;
    const worth = owned.reduce((sum, slot) => sum + slot.worth, 0);
    for (const [i, slot] of owned.entries()) {
      // For 100 coins and worths of 30, 20 and 10, the slots show 50, 33 and 16. Rounding down may
      // lose a few coins on the labels, but the popup gets the full list. The fallback to 1 avoids
      // dividing zero by zero.
      const coins = Math.floor((totalOf(loot, T.COIN) * slot.worth) / (worth || 1));
      clock.once(i * COIN_WAVE_MS, slot.node, () => slot.showLoot(coins));
    }
    clock.once(GAIN_MS, this, () => {
      for (const { gold } of owned) flyToBar('dogFood', gold, 2);
      // Each slot hid its bubble when its coins flew, so this shows them again.
      this.updateQipao();
    });
  }

  private updatePanel(): void {
    const groups = manager().backyardInfo?.breed_pet.pet_list ?? [];
    for (const [i, slot] of this.slots.entries()) {
      const isOpen = !!kindRow(slot.kind)?.iIsOpen;
      // A kind that is closed in the tables, or missing from the owner's data, gets an empty list
      // and so loses dogs drawn earlier.
      slot.draw((isOpen && groups.find(({ type }) => type === slot.kind)?.list) || []);
      slot.node.visible = isOpen && (i < ALWAYS_SHOWN || slot.dogs.length > 0);
    }
    const shown = this.slots.filter(({ node }) => node.visible);
    // A lower place on the screen is drawn in front, and at the same height the one further left:
    // at y 500, x 100 gives 499 and x 300 gives 497. `placesFor` must not return more places than
    // there are shown slots.
    for (const [i, { x, y, scale }] of placesFor(shown.length).entries())
      Object.assign(shown[i]!.node, { x, y, scaleX: scale, scaleY: scale, zOrder: y - x / 100 });
  }

  private updateCooldown(): void {
    // The cooldown includes its last millisecond.
    const end = nextStealTime(manager().backyardInfo?.last_steal_timestamp) + 1;
    const render = (_: unknown, left: number) => {
      const time = getHourMinuteSecondText(Math.floor(left / 1000));
      this.textTime.text = GameLanguage.getFormatTextByTextID(TRY_AGAIN_IN, { time });
    };
    // `updateView` can run during a countdown, so the old one is stopped before its end is
    // replaced.
    this.canStealCDRender.stop();
    // If the cooldown ends at T, the clock shows at T and is gone at T + 1, just when
    // `getStealStatus` allows a theft again. The countdown's last step redraws the page, which
    // opens the bubbles.
    this.boxCenter.visible = end > Now();
    if (this.boxCenter.visible)
      this.canStealCDRender.resetAndStart(end, render, 1000, Handler.once(this, this.updateView));
  }
}
