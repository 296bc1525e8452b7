/** Splits a share query into its pairs, without decoding them. Pieces that don't have exactly one "=" are dropped. */
export function queryPairs(query: string): Record<string, string> {
  const pairs = query.split('&').map((pair) => pair.split('='));
  return Object.fromEntries(pairs.filter(({ length }) => length === 2));
}
