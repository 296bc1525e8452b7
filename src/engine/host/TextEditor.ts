/** The device's own text field, laid over the canvas while the player types. */
export interface TextEditOptions {
  text: string;
  /** Place and size in stage units. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** A CSS font in stage units, such as `24px Game Text`. */
  font: string;
  color: string;
  align?: 'left' | 'center' | 'right';
  multiline?: boolean;
  /** Runs after every change. What it returns stands in the field afterwards. */
  onInput: (text: string) => string;
  /** The player pressed the key that ends the input. */
  onConfirm?: () => void;
  /** The field has lost the focus and is gone. */
  onClose: (text: string) => void;
}

export interface TextEditor {
  text: string;
  place(x: number, y: number, width: number, height: number): void;
  close(): void;
}
