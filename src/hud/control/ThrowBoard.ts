import type { Node } from '#engine';

/** What the control bar needs from the board beneath it. */
export interface ThrowBoard {
  /** Whether the wheel in play still has all its knives. */
  isWheelUntouched(): boolean;
  /** A finger goes down on the bar's free area, or lifts. */
  press(): void;
  release(): void;
  /** The board's strength counter, and the icon on it. */
  readonly strengthCounter: { readonly area: Node; readonly icon: Node };
  /** Only for a board that can throw by itself. */
  readonly autoShoot?: {
    /** Whether the feature is switched on for this player. The bar adds its star threshold. */
    isOpen(): boolean;
    set(isOn: boolean): void;
  };
}
