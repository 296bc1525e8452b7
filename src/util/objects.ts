/** A deep copy of plain data: what JSON can't hold is lost. */
export function fastDeepClone<T>(value: T): T {
  return JSON.parse(JSON.stringify(value));
}
