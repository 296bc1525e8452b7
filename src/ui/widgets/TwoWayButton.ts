import { Button, type Label, registerKind } from '#engine';

declare module '#engine/layout/kinds' {
  interface Components {
    TwoWayButton: TwoWayButton;
  }
}

/** A two-state button, such as a tab, switch or checkbox. Code sets the state. */
export class TwoWayButton extends Button {
  /** The skin used while selected. */
  selectedSkin = '';
  /** The label style used while selected. */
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
