/** Measures texts in units: a printable ASCII character is one, any other code unit two, as wide as a Chinese character. */
export class TextUtils {
  static flexibleTextLength(content: string | null | undefined): number {
    let length = 0;
    for (let i = 0; i < (content?.length ?? 0); i++) length += widthOf(content!.charCodeAt(i));
    return length;
  }

  /** The longest start of a text that is at most as wide as so many Chinese characters. */
  static cutTextLength(content: string, lenLimit: number): string {
    let room = 2 * lenLimit;
    let cut = '';
    for (const character of content) {
      room -= TextUtils.flexibleTextLength(character);
      if (room < 0) break;
      cut += character;
    }
    return cut;
  }
}

function widthOf(code: number): number {
  return code >= 32 && code <= 126 ? 1 : 2;
}
