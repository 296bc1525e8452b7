/** The percentage of players behind someone, whom a share of them, from 0 to 1, is ahead of. */
export function percentBehind(shareAhead: number): string {
  return `${Math.floor((1 - shareAhead) * 10_000) / 100}%`;
}
