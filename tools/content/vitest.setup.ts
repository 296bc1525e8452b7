import { runCommand } from '../shared/command';

/** Brings pages, texts and tables up to date before the headless tests read them. */
export default async function setup(): Promise<void> {
  const { output } = await runCommand(process.execPath, ['--import', 'tsx', 'tools/content/data.ts']);
  if (output) console.warn(output);
}
