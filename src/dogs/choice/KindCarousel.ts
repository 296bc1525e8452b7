/*
 * Turns a row of cards so that one kind stands in the centre and counts as chosen. Two positions
 * drive it: `targetValue`, where it will rest and from which the choice is read, and `curValue`,
 * which is what is drawn. Arrows and taps set the target and tween towards it. A drag sets both at
 * once, and letting go tweens to the nearest card. `updateOrder` has to run before a choice is
 * read, since there are no kinds until then.
 */
import { DESIGN_WIDTH, type Image, type Label, type Node, type Timeline, type Touch, tween } from '#engine';
import { setImage } from '../components/parts';
import { kindRow } from '../model/tables';

/** The members of a `chooser` layout. */
interface ChooserPage extends Node {
  boxCards: Node;
  boxControl: Node;
  btnLeft: Node;
  btnRight: Node;
  labKind: Label;
}

const MS_PER_CARD = 100;
/**
 * A drag across the whole design width turns four cards.
 */
const DRAG_PER_CARD = DESIGN_WIDTH / 4;
/** The places from the centre outwards: x and y in units of 0.55 card widths and 0.5 card heights, and the scale. */
const SLOTS = [
  [0, 0, 1.1],
  [2, 0, 0.8],
  [3, -1, 0.6],
  [4, -2, 0.5],
  [5, -3, 0.5],
] as const;

/** A carousel of dog kinds, turned by arrows, taps and drags. Position 0 centres the middle card, `maxVal` the first. */
export class KindCarousel {
  private typeOrder: readonly number[] = [];
  private curValue = 0;
  private targetValue = 0;
  /**
   * The drawn position when the press began, or null while nothing is pressed. Moves without a
   * press are ignored.
   */
  private pressedValue: number | null = null;
  private movement: Timeline | null = null;
  private readonly cards: readonly Node[];

  constructor(private readonly page: ChooserPage) {
    const { boxCards, boxControl, btnLeft, btnRight } = page;
    // This is a copy, so index i stays the card of kind i even if the children change order.
    this.cards = [...boxCards.children];
    // Counting from the target and not from the drawn position lets quick taps add up.
    btnLeft.onClick(page, () => this.setXVal(this.targetValue + 1));
    btnRight.onClick(page, () => this.setXVal(this.targetValue - 1));
    boxControl.on('press', page, () => {
      this.pressedValue = this.curValue;
    });
    boxControl.on('move', page, (touch) => this.drag(touch));
    for (const end of ['release', 'out'] as const) boxControl.on(end, page, () => this.settle());
    boxControl.onClick(page, (touch) => this.centreTapped(touch), { strict: true });
  }

  /** The kind that the carousel rests on or is moving to. */
  get selectType(): number {
    // With four kinds `maxVal` is 2, so position 0 gives index 2 and position 2 gives index 0.
    return this.typeOrder[this.maxVal - this.targetValue]!;
  }

  get xValue(): number {
    return this.curValue;
  }
  /**
   * Setting the value also redraws the page, so a tween only has to change a number. The name
   * follows the target and changes as soon as a turn starts.
   */
  set xValue(value: number) {
    this.curValue = this.clamp(value);
    // An arrow disappears once less than half a card is left to its end.
    this.page.btnLeft.visible = this.curValue <= this.maxVal - 0.5;
    this.page.btnRight.visible = this.curValue >= this.minVal + 0.5;
    this.page.labKind.text = kindRow(this.selectType)?.cName ?? '';
    for (const [i, card] of this.cards.entries()) placeCard(card, i - this.maxVal + this.curValue);
  }

  updateOrder(kinds: readonly number[]): void {
    this.typeOrder = kinds;
    for (const [i, card] of this.cards.entries()) {
      const kind = kindRow(kinds[i] ?? '');
      card.visible = i < kinds.length;
      setImage(card.getChildByName<Image>('pet01'), kind?.cAdultFullSrc);
      setImage(card.getChildByName<Image>('black'), kind?.cGAdultFullDarkSrc);
    }
    this.movement?.destroy();
    // The target is assigned first, since the setter reads the chosen kind from it.
    this.xValue = this.targetValue = 0;
  }

  private get maxVal(): number {
    return Math.floor(this.typeOrder.length / 2);
  }

  /**
   * Four kinds give the range -1 to 2, five give -2 to 2.
   */
  private get minVal(): number {
    return this.maxVal + 1 - this.typeOrder.length;
  }

  private clamp(value: number): number {
    return Math.max(this.minVal, Math.min(value, this.maxVal));
  }

  private setXVal(value: number): void {
    this.targetValue = this.clamp(value);
    this.movement?.destroy();
    // The time grows with the distance, so two cards take 200 ms.
    const ms = Math.abs(this.targetValue - this.curValue) * MS_PER_CARD;
    if (ms > 0)
      this.movement = tween(this as KindCarousel, { xValue: this.targetValue }, ms, 'bounceIn', this.page);
  }

  private drag({ stageX, startX }: Touch): void {
    if (this.pressedValue === null) return;
    const value = this.clamp(this.pressedValue + (stageX - startX) / DRAG_PER_CARD);
    this.movement?.destroy();
    // Halfway between two cards, the lower position wins.
    this.targetValue = Math.ceil(value - 0.5);
    this.xValue = value;
  }

  /**
   * After a press without a drag the target is unchanged, and a turn that was under way carries
   * on.
   */
  private settle(): void {
    if (this.pressedValue !== null) this.setXVal(this.targetValue);
    this.pressedValue = null;
  }

  private centreTapped({ stageX, stageY }: Touch): void {
    const isTapped = (card: Node) => {
      const { x, y } = card.globalToLocal({ x: stageX, y: stageY });
      return card.visible && card.covers(x, y);
    };
    // Cards overlap, so of those under the finger the one drawn on top counts.
    const [front] = this.cards.filter(isTapped).sort((a, b) => b.zOrder - a.zOrder);
    if (front) this.setXVal(this.maxVal - this.cards.indexOf(front));
  }
}

/** Blends between the two nearest places. Only the centred card shows its dog in colour. */
function placeCard(card: Node, offset: number): void {
  // Cards further out than the last place stay stacked on it. An offset of 1.5 lies halfway
  // between places 1 and 2, which gives x 2.5, y -0.5 and scale 0.7. For -1.5 the x is mirrored to
  // the left.
  const distance = Math.min(Math.abs(offset), SLOTS.length - 1);
  const [near, far] = [SLOTS[Math.floor(distance)]!, SLOTS[Math.ceil(distance)]!];
  const blend = (i: 0 | 1 | 2) => near[i] + (far[i] - near[i]) * (distance % 1);
  card.pos(Math.sign(offset) * blend(0) * 0.55 * card.width, blend(1) * 0.5 * card.height).scale(blend(2));
  card.zOrder = -Math.round(distance);
  card.getChildByName('black')!.alpha = Math.min(distance, 1);
  card.getChildByName('imgSelect')!.alpha = Math.max(0, 1 - distance);
}
