/** A character of ASCII is as wide as half of any other one. */
function widthOf(character: string): number {
  let width = 0;
  for (let i = 0; i < character.length; i++) width += character.charCodeAt(i) <= 128 ? 1 : 2;
  return width;
}

/**
 * Cuts a text to the room of `limit` wide characters and marks that with `tag`. A character that no longer fits is left
 * out; a narrower one behind it may still take its place.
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
