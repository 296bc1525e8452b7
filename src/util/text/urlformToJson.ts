/** Parses pairs like "source=abc&x=1". A name without "=" has no value; for a repeated name the last value wins. */
export function urlformToJson(text: string): Record<string, string | undefined> {
  return Object.fromEntries(text.split('&').map((piece) => piece.split('=', 2)));
}
