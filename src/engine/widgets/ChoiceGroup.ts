import { Image } from '../display/Image';
import { isHeld } from '../input/clicks';
import type { Touch } from '../input/Touch';
import type { Events } from '../kernel/Events';
import { Handler } from '../kernel/Handler';
import { registerKind } from '../layout/kinds';
import { Box } from './Box';

declare module '../layout/kinds' {
  interface Components {
    ChoiceGroup: ChoiceGroup;
  }
}

/** A radio group: one of its child buttons is selected. */
export class ChoiceGroup extends Box {
  /** The skins of the unselected and the selected buttons; empty leaves them unchanged. */
  skin = '';
  chosenSkin = '';

  private chosen = -1;
  private selectHandler: Handler<[index: number]> | null = null;

  /** -1 selects nothing. A change runs the handler of `onSelect`. */
  get selectedIndex(): number {
    return this.chosen;
  }
  set selectedIndex(index: number) {
    if (index === this.chosen) return;
    this.chosen = index;
    this.showChoice();
    this.selectHandler?.run(index);
  }

  /** Sets the handler for selection changes, whether by tap or by code. */
  onSelect<O extends object>(owner: O, method: (this: O, index: number) => unknown): this {
    this.selectHandler = Handler.many(owner, method);
    return this;
  }

  override touched(type: keyof Events, touch: Touch): void {
    if (type !== 'click' || isHeld(touch.target)) return;
    const index = this.children.findIndex((child) => child.contains(touch.target));
    if (index >= 0) this.selectedIndex = index;
  }

  protected override contentChanged(): void {
    super.contentChanged();
    this.showChoice();
  }

  private showChoice(): void {
    for (const [index, child] of this.children.entries()) {
      const skin = index === this.chosen ? this.chosenSkin : this.skin;
      if (skin && child instanceof Image) child.skin = skin;
    }
  }
}

registerKind('ChoiceGroup', ChoiceGroup);
