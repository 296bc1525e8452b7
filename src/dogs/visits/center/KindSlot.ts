/*
 * Draws the place of one dog kind in a visited yard and plays its share of a theft. `draw` stores
 * the kind's dogs, and the bubble's visibility and the kind's worth follow from that list, so it
 * has to run before `drawBubble`. The parts are looked up by name in a node that the page layout
 * supplies.
 */
import { type Image, type Label, type Node, type ProgressBar, Timeline } from '#engine';
import { flyToBar } from '#hud/currency/flyToBar';
import { getChildEx } from '#scene/lookup';
import { dogDressers } from '../../breeding/hub/AdultDogs';
import { DogPuppet } from '../../breeding/hub/DogPuppet';
import { rise } from '../../breeding/hub/KindBox';
import { setImage, showGrade } from '../../components/parts';
import { totalWorth } from '../../model/rules';
import { kindRow } from '../../model/tables';
import type { PetBreedInfo } from '../../model/wire';
import { PetVisitStealStatus } from '../enums';

/** One kind in a visited yard: a dog with its coin bubble, or a silhouette if the owner has none. */
export class KindSlot {
  readonly gold: Node;
  dogs: readonly PetBreedInfo[] = [];
  private readonly puppet: DogPuppet;

  constructor(
    readonly kind: string,
    readonly node: Node,
  ) {
    this.puppet = new DogPuppet(this.part('figure'));
    this.gold = this.part('gold');
    // A random period from 800 to 1200 ms for each slot keeps the bubbles from bobbing in step.
    const bobMs = 800 + Math.random() * 400;
    new Timeline(node)
      .append(this.gold, { y: this.gold.y - 12 }, bobMs, 'sineInOut')
      .play(0, true, 'alternate');
  }

  get worth(): number {
    return totalWorth(this.dogs);
  }

  draw(dogs: readonly PetBreedInfo[]): void {
    const [first] = dogs;
    const emblem = this.part<Image>('iconLv');
    this.dogs = dogs;
    this.part<Label>('labkind').text = kindRow(this.kind)?.cName ?? '';
    this.part('labkind').alpha = first ? 1 : 0.55;
    this.part('dark').visible = !first;
    // One assignment sets three things: without a dog, the emblem and the figure are hidden and
    // the puppet isn't awake.
    emblem.visible = this.puppet.figure.visible = this.puppet.isAwake = !!first;
    if (!first) return;
    // The emblem shows the best grade of the kind, at least 1: grades 2 and 4 give 4. The figure
    // is dressed as the first dog in the list, which need not be the one with that grade.
    showGrade(emblem, Math.max(1, ...dogs.map(({ evaluate }) => evaluate)));
    for (const dress of dogDressers) dress(this.puppet, first);
  }

  /** `fill` is how full the bank is, from 0 to 1. */
  drawBubble(fill: number, status: PetVisitStealStatus): void {
    const stop = this.part<Image>('Stop');
    this.gold.visible = this.dogs.length > 0;
    this.part<ProgressBar>('progressCoin').value = fill;
    // The icon stands for any status but `Enable`; the cooldown has its own picture and the other
    // reasons share one.
    stop.visible = status !== PetVisitStealStatus.Enable;
    setImage(
      stop,
      `petBreed/petVisitor/icon_${status === PetVisitStealStatus.DisableCD ? 'time' : 'jinzhi'}.png`,
    );
  }

  /** Shows this kind's part of the stolen coins, which fly to the currency bar. */
  showLoot(coins: number): void {
    const label = this.part<Label>('labGold');
    // The hidden bubble still serves as the starting point of the flying coins. `drawBubble`
    // brings it back later.
    this.gold.visible = false;
    label.text = `+${coins}`;
    rise(label);
    flyToBar('coin', this.gold, 2);
  }

  private part<T extends Node>(name: string): T {
    // The `!` asserts that the child exists, so the names used in this class must match the
    // layout.
    return getChildEx<T>(this.node, name)!;
  }
}
