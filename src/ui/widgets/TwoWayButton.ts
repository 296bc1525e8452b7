import { Button, type Label, registerKind } from '#engine';

declare module '#engine/layout/kinds' {
  interface Components {
    TwoWayButton: TwoWayButton;
  }
}

/** A button with two looks: a tab, a switch, a box to tick. Code says which one it has. */
export class TwoWayButton extends Button {
  /** What it shows while it is selected, in place of its own picture. */
  selectedSkin = '';
  /** How its text looks then. */
  selectedLabelStyle: Partial<Label> | null = null;

  private isSelected = false;
  private plainSkin = '';
  private plainStyle: Partial<Label> | null = null;

  get selected(): boolean {
    return this.isSelected;
  }
  set selected(value: boolean) {
    if (value === this.isSelected) return;
    this.isSelected = value;
    if (value) this.plainSkin = this.skin;
    this.skin = value ? this.selectedSkin : this.plainSkin;
    const style = value ? this.selectedLabelStyle : this.plainStyle;
    if (!style) return;
    if (value) this.plainStyle = valuesNow(this.labelNode, style);
    this.labelStyle = style;
  }
}

function valuesNow(label: Label, style: Partial<Label>): Partial<Label> {
  const names = Object.keys(style) as (keyof Label)[];
  return Object.fromEntries(names.map((name) => [name, label[name]]));
}

registerKind('TwoWayButton', TwoWayButton);
