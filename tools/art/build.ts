import { fork } from 'node:child_process';
import { existsSync, readFileSync, statSync } from 'node:fs';
import { createRequire } from 'node:module';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { writeChanged } from '../content/files';
import { hashSources } from './sources';

export interface ArtOptions {
  /** The output folder for `game/` and `wxlocal/`. */
  out: string;
  /** The cache folder, kept between runs. */
  cache: string;
  log?: (line: string) => void;
}

interface Built {
  sources: string;
  /** Path of each built file and its size. */
  files: Record<string, number>;
}

const here = fileURLToPath(new URL('.', import.meta.url));
const sizeOf = (file: string): number => (existsSync(file) ? statSync(file).size : -1);

/** Renders in a child process, so that changed drawings are imported again and all cores are used. */
function work(out: string, cache: string, log?: (line: string) => void): Promise<string[]> {
  const tsx = pathToFileURL(createRequire(import.meta.url).resolve('tsx')).href;
  const child = fork(join(here, 'work.ts'), [out, cache], {
    execArgv: ['--import', tsx],
    env: { ...process.env, UV_THREADPOOL_SIZE: String(availableParallelism()) },
    stdio: ['ignore', 'pipe', 'pipe', 'ipc'],
  });
  const output: Buffer[] = [];
  child.stderr!.on('data', (data: Buffer) => output.push(data));
  child.stdout!.on('data', (data: Buffer) => log?.(data.toString().trimEnd()));
  return new Promise((resolve, reject) => {
    child.on('message', resolve);
    child.on('error', reject);
    child.on('exit', () => reject(new Error(`The images couldn't be built:\n${Buffer.concat(output)}`)));
  });
}

/** Builds all changed images and atlases; `files` are their paths under `out`. */
export async function buildArt({ out, cache, log }: ArtOptions): Promise<{ files: string[] }> {
  const record = join(cache, 'built.json');
  const sources = hashSources();
  const last = existsSync(record) ? (JSON.parse(readFileSync(record, 'utf8')) as Built) : undefined;
  const current =
    last?.sources === sources &&
    Object.entries(last.files).every(([file, size]) => sizeOf(join(out, file)) === size);
  if (current) return { files: Object.keys(last.files) };
  const files = await work(out, cache, log);
  const built: Built = {
    sources,
    files: Object.fromEntries(files.map((file) => [file, sizeOf(join(out, file))])),
  };
  await writeChanged(record, JSON.stringify(built));
  return { files };
}
