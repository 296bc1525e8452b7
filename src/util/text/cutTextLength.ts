/** An ASCII character counts as half as wide as any other. */
function widthOf(character: string): number {
  let width = 0;
  for (let i = 0; i < character.length; i++) width += character.charCodeAt(i) <= 128 ? 1 : 2;
  return width;
}

/**
 * Truncates a text to the width of `limit` wide characters and appends `tag`. A character that doesn't fit is
 * skipped; a narrower one after it may still be included.
 */
export function cutTextLength(text: string, limit: number, tag = '...'): string {
  let left = 2 * limit;
  let kept = '';
  for (const character of text) {
    const width = widthOf(character);
    if (width > left) continue;
    kept += character;
    left -= width;
    if (left === 0) break;
  }
  return kept.length < text.length ? kept + tag : kept;
}
