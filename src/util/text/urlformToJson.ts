/** Reads pairs like "source=abc&x=1". A piece without "=" has no value; of a name that comes twice, the last one counts. */
export function urlformToJson(text: string): Record<string, string | undefined> {
  return Object.fromEntries(text.split('&').map((piece) => piece.split('=', 2)));
}
