/** Measures text in width units: 1 for a printable ASCII character, 2 for any other code unit. */
export class TextUtils {
  static flexibleTextLength(content: string | null | undefined): number {
    let length = 0;
    for (let i = 0; i < (content?.length ?? 0); i++) length += widthOf(content!.charCodeAt(i));
    return length;
  }

  /** The longest prefix that is at most as wide as `lenLimit` Chinese characters. */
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
