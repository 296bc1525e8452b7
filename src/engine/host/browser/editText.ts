import { screen } from '../../app/screen';
import type { TextEditOptions, TextEditor } from '../TextEditor';

/** Opens a real text field over the canvas, so that the device's keyboard, selection and input methods work. */
export function editText(options: TextEditOptions): TextEditor {
  const { text, multiline, font, color, align = 'left' } = options;
  const field = document.createElement(multiline ? 'textarea' : 'input');
  field.value = text;
  Object.assign(field.style, {
    position: 'fixed',
    boxSizing: 'border-box',
    margin: '0',
    padding: '0',
    border: '0',
    outline: 'none',
    resize: 'none',
    background: 'transparent',
    font,
    color,
    textAlign: align,
    transformOrigin: '0 0',
  });

  const editor: TextEditor = {
    get text() {
      return field.value;
    },
    set text(value) {
      if (field.value === value) return;
      // Keep the cursor from jumping to the end when the text is corrected during an edit in the middle.
      const behind = field.value.length - (field.selectionEnd ?? 0);
      field.value = value;
      const cursor = Math.max(0, value.length - behind);
      field.setSelectionRange(cursor, cursor);
    },
    place({ x, y, width, height, scale }) {
      Object.assign(field.style, {
        left: `${screen.left + x * screen.scale}px`,
        top: `${screen.top + y * screen.scale}px`,
        width: `${width}px`,
        height: `${height}px`,
        transform: `scale(${screen.scale * scale})`,
      });
    },
    close: () => field.blur(),
  };

  let composing = false;
  const changed = () => {
    if (!composing) editor.text = options.onInput(field.value);
  };
  // Don't change the text during IME composition.
  field.addEventListener('compositionstart', () => {
    composing = true;
  });
  field.addEventListener('compositionend', () => {
    composing = false;
    changed();
  });
  field.addEventListener('input', changed);
  field.addEventListener('keydown', (event) => {
    const { key, isComposing } = event as KeyboardEvent;
    if (key === 'Enter' && !multiline && !isComposing) options.onConfirm?.();
  });
  field.addEventListener('blur', () => {
    field.remove();
    options.onClose(field.value);
  });

  editor.place(options);
  document.body.append(field);
  field.focus();
  return editor;
}
