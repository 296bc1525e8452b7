import { runCommand } from '../shared/command';

/** Builds the content in a new process, so that no source module is cached, and prints its warnings. */
export async function buildInSubprocess(part?: 'data'): Promise<void> {
  const program = ['--import', 'tsx', 'tools/content/run.ts', ...(part ? [part] : [])];
  const { output } = await runCommand(process.execPath, program);
  if (output) console.warn(output);
}
