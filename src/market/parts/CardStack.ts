import { clock, cloneUIElmentEx, type Node, type Panel, tween } from '#engine';

export const SLIDE_MS = 600;

/** Copies of a page's templates, one below the other in a scroll panel. */
export class CardStack {
  private cards: Node[] = [];

  constructor(
    readonly panel: Panel,
    private readonly page: string,
  ) {}

  /** Whether the cards reach the lower edge of the unscrolled panel. */
  get fillsPanel(): boolean {
    return this.topOf(this.cards.length) >= this.panel.height;
  }

  /** A visible copy of a template, which isn't in the stack yet. */
  copy<T extends Node>(template: T): T {
    const card = cloneUIElmentEx(this.page, template)!;
    card.visible = true;
    return card;
  }

  add<T extends Node>(template: T): T {
    const card = this.copy(template);
    card.y = this.topOf(this.cards.length);
    this.cards.push(this.panel.addChild(card));
    return card;
  }

  replace<T extends Node>(old: T, template: T): T {
    const card = this.copy(template);
    const index = this.cards.indexOf(old);
    card.y = this.topOf(index);
    this.cards[index] = this.panel.addChild(card);
    old.destroy();
    return card;
  }

  /** Removes cards, and slides those below them up. */
  remove(...gone: Node[]): void {
    this.cards = this.cards.filter((card) => !gone.includes(card));
    for (const card of gone) card.destroy();
    for (const [i, card] of this.cards.entries()) tween(card, { y: this.topOf(i) }, SLIDE_MS);
    const end = Math.max(0, this.topOf(this.cards.length) - this.panel.height);
    if (this.panel.scrollValue > end) this.panel.slideTo(end, SLIDE_MS, 'linearNone');
    clock.once(SLIDE_MS, this.panel, this.panel.refresh);
  }

  clear(): void {
    for (const card of this.cards.splice(0)) card.destroy();
  }

  private topOf(index: number): number {
    return this.cards.slice(0, index).reduce((y, card) => y + card.height, 0);
  }
}
