/** A text field's position on the stage, its own size, and the scale at which the stage shows it. */
export interface TextArea {
  x: number;
  y: number;
  width: number;
  height: number;
  scale: number;
}

/** Options of the native text field that covers the canvas while the player types. */
export interface TextEditOptions extends TextArea {
  text: string;
  /** A CSS font before scaling, such as `24px Game Text`. */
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
  place(area: TextArea): void;
  close(): void;
}
