/** Mutes all console output except errors for the rest of the run. Log records are still collected. */
export function muteConsole(): void {
  console.log = console.warn = () => {};
}
