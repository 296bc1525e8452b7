/*
 * Chooses the player's next action at home, one per call, and returns true if there was something
 * to do. While a box of the building overlay is open, `useOverlay` buys, confirms or closes;
 * otherwise `act` works on the map and the control bar. Furniture noted in the overlay is visited
 * later from the map, and the price that the task list sets in the plan decides when the list is
 * worth opening again.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { FrameAnimation, type List, type Node } from '#engine';
import type { HomeControlView } from '#home/controlBar/HomeControlView';
import type { LookOption } from '#home/looks/options';
import { TaskListItemType as Row, type TaskListRow } from '#home/overlay/tasks/taskRows';
import { homeMap, overlay, taskButton, taskRows } from '#home/overlay/testing';
import { PetItem } from '#home/pets/map/PetItem';
import { mapPet } from '#home/pets/testing';
import { ColorDoBoxUnlockWay } from '#home/tables/colors';
import { entryOn, shown } from '../entryOn';
import type { Hands } from './Hands';
import type { Plan } from './Plan';
import { held } from './screen';

const MOST_DRAGS = 8;
const SHARES = [Row.shareArea, Row.shareHouse, Row.shareSpecial];

/** The player in their own home. */
export class AtHome {
  /** The furniture that has only its first colour, the oldest and cheapest first. */
  private readonly coloured: string[] = [];
  /** What the map is being dragged to. */
  private heading: Node | undefined;
  private drags = 0;

  constructor(
    private readonly hands: Hands,
    private readonly plan: Plan,
  ) {}

  /** Goes on with whichever box of the building overlay is open. */
  useOverlay(): boolean {
    const { hands } = this;
    const view = overlay();
    if (view.furnishingBox.visible) {
      const looks = view.furnishingList as List<LookOption>;
      if (looks.array.some(({ isUsing }) => isUsing))
        return this.buyLook(looks, view.boxUnlockColor) || hands.tap(view.btnCloseColors) || hands.wait();
      // No look is in use yet, so this confirms the first colour and queues the furniture for a
      // later visit. The list must not be empty here.
      const { posId } = looks.array[0]!;
      if (!this.coloured.includes(posId)) this.coloured.push(posId);
      return hands.tap(view.btnSureColor) || hands.wait();
    }
    if (view.setBox.visible) {
      const looks = view.setFurnitureList as List<LookOption>;
      return this.buyLook(looks, view.boxFurnitureTicket) || hands.tap(view.btnCloseSets) || hands.wait();
    }
    return view.upgrademodule.visible && (this.build() || hands.tap(view.btnCloseTasks) || hands.wait());
  }

  act(bar: HomeControlView): boolean {
    const { hands, plan } = this;
    const pointedAt = shown(PetItem, homeMap().petLayer).find(hasFinger);
    if (pointedAt) return this.tapOnMap(pointedAt);
    // A drag begun in an earlier call goes on before any new errand is taken.
    if (this.heading && !this.heading.destroyed) return this.tapOnMap(this.heading);
    if (plan.take('travel') && hands.tap(bar.petTravelBox)) return true;
    if (plan.take('letter') && hands.tap(entryOn(bar, 'mansion_invitation'))) return true;
    const dog = mapPet();
    if (plan.take('meal') && dog?.overlays.bubble.visible) return this.tapOnMap(dog);
    // `shift` takes the oldest piece, and only when the errand is due. An empty queue looks up an
    // empty name.
    const furniture = plan.take('colour') && homeMap().furniture.itemAt(this.coloured.shift() ?? '');
    if (furniture) return this.tapOnMap(furniture);
    // The task list waits until the coins reach the noted price: with a price of 300, 299 coins
    // leave it closed.
    return hands.tap(plan.take('set') && bar.boxSuite, held(T.COIN) >= plan.price && bar.btnDoTask);
  }

  /** Takes the first row of the task list that is within the player's means, or else notes what to save for. */
  private build(): boolean {
    const { hands, plan } = this;
    const rows = taskRows();
    const index = rows.findIndex((row) => this.isWanted(row));
    if (index >= 0) {
      // Noted before the tap, and only if the button can be reached, so that this row is followed
      // once and not on every visit.
      if (rows[index]!.taskType === Row.nextHouse && hands.reaches(taskButton(index)))
        plan.seen.add(rows[index]!.text);
      return hands.tap(taskButton(index)) || hands.wait();
    }
    const prices = rows.flatMap(({ need }) => need.filter(({ type }) => type === T.COIN));
    // Rows costing 500 and 300 coins set the price to 300. With no coin prices, `Math.min()` gives
    // Infinity, which keeps the list closed; but a price still being saved for stays as it is.
    if (plan.price <= held(T.COIN) || prices.length > 0)
      plan.price = Math.min(...prices.map(({ amount }) => amount));
    return false;
  }

  private isWanted({ taskType, text, need }: TaskListRow): boolean {
    if (taskType === Row.unlockHouse) return held(T.COIN) >= this.plan.price;
    if (taskType === Row.nextHouse) return !this.plan.seen.has(text);
    // A row that needs nothing passes, since `every` holds for an empty list.
    return !SHARES.includes(taskType) && need.every(({ type, amount }) => held(type) >= amount);
  }

  /** Buys one locked look of the list, if there is one within the player's means. */
  private buyLook(looks: List<LookOption>, unlockBox: Node): boolean {
    const { hands } = this;
    const button = unlockBox.getChildByName('unlockBtn')!;
    // One purchase per visit: the count lasts until `forget`, which `NewPlayer` calls once no page
    // or overlay takes the action.
    if (hands.tapsOn(button) > 0) return false;
    const cells = looks.array.map((look, index) => isAffordable(look) && looks.getCell(index));
    // The button comes first, so a selected look is bought before another is selected. Each cell
    // is tried once; when none is left, this returns false and the caller closes the box.
    return hands.tapOnce(button, ...cells);
  }

  private tapOnMap(node: Node): boolean {
    const { hands } = this;
    // The condition covers both parts of the `||`: the target is dropped after a successful tap or
    // at the ninth failed one, following eight drags.
    this.heading = hands.tap(node) || ++this.drags > MOST_DRAGS ? undefined : node;
    if (this.heading) return hands.dragIntoView(node);
    this.drags = 0;
    return true;
  }
}

const hasFinger = (pet: PetItem): boolean => pet.children.some((child) => child instanceof FrameAnimation);

function isAffordable({ isLock, isBuilded, unlockWay, coin, otherUnlock }: LookOption): boolean {
  if (!isLock || !isBuilded) return false;
  if (unlockWay === ColorDoBoxUnlockWay.useCoin) return held(T.COIN) >= coin;
  // A missing cost counts as 0 tickets, and a look that asks for a `mansion_ticket` is never
  // bought.
  return held(T.FURNITURE_TICKET) >= (otherUnlock.cost ?? 0) && !otherUnlock.mansion_ticket;
}
