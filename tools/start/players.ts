import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { isFree } from './port';

const FOLDER = '.players';
/** Process and port of the run that keeps the players now, or did so last. */
const KEEPER = `${FOLDER}/keeper`;

/**
 * Takes the file with the players' state for this run. There is none for it while another run has it: each would undo
 * what the other saves.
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
