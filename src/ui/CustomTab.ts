import { type Button, List, type Node, type Touch } from '#engine';
import { TwoWayButton } from './widgets/TwoWayButton';

type TabHandler = (index: number, tab: Node | null) => void;

/** Manages the selected tab in a row of buttons or in a list. Two-state buttons show the selection. */
export class CustomTab<T = unknown> {
  /** Called with the selected button, or with the list's cell if it is visible. */
  selectHandler: TabHandler | null = null;
  /** Called for each button that is not selected. */
  disSelectHandler: TabHandler | null = null;
  /** Return false to reject a selection. */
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

  /** The selected item of a list, or the selected index for buttons. */
  getSelectItem(): T | number | undefined {
    const { btnTabSet, selectIndex } = this;
    return btnTabSet instanceof List ? btnTabSet.array[selectIndex] : selectIndex;
  }

  /** Removes the click listeners from the tabs. */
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

  /** A list has already marked the tapped row when it reports the tap. */
  private onListSelect({ type }: Touch, index: number): void {
    const { btnTabSet, selectIndex } = this;
    if (type !== 'click' && type !== 'rightclick') return;
    if (btnTabSet instanceof List && btnTabSet.selectedIndex === index && index !== selectIndex) {
      this.selectTab(index);
    }
  }
}
