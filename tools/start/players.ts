import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { isFree } from './port';

const FOLDER = '.players';
/** Holds the process id and port of the run that owns the state file, or owned it last. */
const KEEPER = `${FOLDER}/keeper`;

/**
 * Claims the players' state file for this run. Returns undefined while another run owns it, since the two would
 * overwrite each other's saves.
 */
export async function takePlayers(port: number): Promise<string | undefined> {
  const [otherProcess, otherPort] = (await readFile(KEEPER, 'utf8').catch(() => '0 0'))
    .split(' ')
    .map(Number);
  if (isRunning(otherProcess!) && !(await isFree(otherPort!))) return undefined;
  await mkdir(FOLDER, { recursive: true });
  await writeFile(KEEPER, `${process.pid} ${port}`);
  return `${FOLDER}/state.json`;
}

function isRunning(id: number): boolean {
  try {
    return id > 0 && process.kill(id, 0);
  } catch {
    return false;
  }
}
