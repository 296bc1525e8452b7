/** A table of names whose values are the names themselves. */
export function sameNames<K extends string>(...names: K[]): { readonly [P in K]: P } {
  return Object.fromEntries(names.map((name) => [name, name])) as { [P in K]: P };
}
