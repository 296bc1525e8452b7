/** Options of the native text field that covers the canvas while the player types. */
export interface TextEditOptions {
  text: string;
  /** Position and size in stage units. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** A CSS font in stage units, such as `24px Game Text`. */
  font: string;
  color: string;
  align?: 'left' | 'center' | 'right';
  multiline?: boolean;
  /** Called after every change; the returned text replaces the field's content. */
  onInput: (text: string) => string;
  /** The player pressed the confirm key. */
  onConfirm?: () => void;
  /** The field has lost focus and was removed. */
  onClose: (text: string) => void;
}

export interface TextEditor {
  text: string;
  place(x: number, y: number, width: number, height: number): void;
  close(): void;
}
