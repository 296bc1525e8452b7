const KEPT = 5;

/** Cuts a name that is longer than `most` characters. */
export function shorten(name: string, most: number): string {
  return name.length > most ? `${name.slice(0, KEPT)}...` : name;
}
