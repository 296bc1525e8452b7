import { runCommand } from '../shared/command';

/** Builds the content in a process that has seen no source yet, and prints its complaints. */
export async function buildInSubprocess(part?: 'data'): Promise<void> {
  const program = ['--import', 'tsx', 'tools/content/run.ts', ...(part ? [part] : [])];
  const { output } = await runCommand(process.execPath, program);
  if (output) console.warn(output);
}
