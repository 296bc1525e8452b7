/** Ends all output of the console but errors, for the rest of the run. The log goes on keeping its records. */
export function muteConsole(): void {
  console.log = console.warn = () => {};
}
