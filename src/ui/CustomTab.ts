import { type Button, List, type Node, type Touch } from '#engine';
import { TwoWayButton } from './widgets/TwoWayButton';

type TabHandler = (index: number, tab: Node | null) => void;

/** Makes one tab of a row of buttons, or of a list, the selected one. Buttons with two looks show which it is. */
export class CustomTab<T = unknown> {
  /** Gets the button, or the list's cell while that is in sight. */
  selectHandler: TabHandler | null = null;
  /** Hears of every other button. */
  disSelectHandler: TabHandler | null = null;
  /** Answers false to refuse a selection. */
  selectFilter: ((index: number) => boolean) | null = null;
  selectIndex = -1;
  /** The button that was selected before. */
  lastSelectIndex = -1;

  constructor(private btnTabSet: readonly Button[] | List<T> | null) {
    if (btnTabSet instanceof List) {
      btnTabSet.selectable = true;
      btnTabSet.onMouse(btnTabSet, (touch, index) => this.onListSelect(touch, index));
      return;
    }
    for (const button of btnTabSet ?? []) {
      button.offAll();
      button.onClick(button, () => this.onClick(button), { throttle: 1000 });
    }
  }

  selectTab(index: number): void {
    if (this.btnTabSet instanceof List) this.selectCell(this.btnTabSet, index);
    else if (this.btnTabSet) this.selectButton(this.btnTabSet, index);
  }

  getSelectIndex(): number {
    return this.selectIndex;
  }

  /** The selected entry of a list's data; with buttons the index. */
  getSelectItem(): T | number | undefined {
    const { btnTabSet, selectIndex } = this;
    return btnTabSet instanceof List ? btnTabSet.array[selectIndex] : selectIndex;
  }

  /** Lets go of the tabs: their clicks do nothing from here on. */
  destroy(): void {
    this.btnTabSet = null;
  }

  private refuses(index: number): boolean {
    return this.selectFilter?.(index) === false;
  }

  private selectCell(list: List<T>, index: number): void {
    if (this.refuses(index)) return list.markSelected(this.selectIndex);
    this.selectIndex = index;
    list.markSelected(index);
    this.selectHandler?.(index, list.getCell(index));
  }

  private selectButton(buttons: readonly Button[], index: number): void {
    if (index >= buttons.length || index === this.selectIndex || this.refuses(index)) return;
    for (const [i, button] of buttons.entries()) {
      if (button instanceof TwoWayButton) button.selected = i === index;
      if (i !== index) this.disSelectHandler?.(i, button);
      else {
        this.lastSelectIndex = this.selectIndex;
        this.selectIndex = index;
        this.selectHandler?.(index, button);
      }
    }
  }

  private onClick(button: Button): void {
    if (this.btnTabSet && !(this.btnTabSet instanceof List)) this.selectTab(this.btnTabSet.indexOf(button));
  }

  /** A list marks the row that was tapped before it tells of the tap. */
  private onListSelect({ type }: Touch, index: number): void {
    const { btnTabSet, selectIndex } = this;
    if (type !== 'click' && type !== 'rightclick') return;
    if (btnTabSet instanceof List && btnTabSet.selectedIndex === index && index !== selectIndex) {
      this.selectTab(index);
    }
  }
}
