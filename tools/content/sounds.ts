import { readFile } from 'node:fs/promises';
import { effects } from '#content/sound/effects/index';
import { music } from '#content/sound/music/index';
import { perform } from '#content/sound/music/piece';
import { level, trimmed } from '#content/sound/synth';
import { cached } from './cached';
import { mp3Encoder } from './mp3';
import { listFiles } from './sources';
import { wav } from './wav';

/** Peak loudness. Music is quieter, to stay in the background. */
const EFFECT_LOUDNESS = 0.16;
const MUSIC_LOUDNESS = 0.1;

type Files = Record<string, Uint8Array>;

/** Renders all effects and music into files with the names that the client requests. */
export async function buildSounds(): Promise<Files> {
  const sources = await readSources();
  const encode = await mp3Encoder();
  const files: Files = {};
  const build = async (name: string, make: () => Uint8Array) => {
    files[`game/${name}`] = await cached(name, sources, make);
  };
  // Native apps request separate files.
  for (const [name, play] of Object.entries(effects)) {
    const effect = () => trimmed(level(play(), EFFECT_LOUDNESS));
    await build(`effect/${name}.mp3`, () => encode(effect(), 64));
    await build(`app_effect/${name}.wav`, () => wav(effect()));
  }
  // The client requests music as .m4a. Hosts detect the format from the content, which is mp3 here too.
  for (const [name, piece] of Object.entries(music)) {
    const file = `music/${name}.m4a`;
    await build(file, () => encode(level(perform(piece), MUSIC_LOUDNESS), 48));
    files[`game/app_music/${name}.mp3`] = files[`game/${file}`]!;
  }
  return files;
}

/** The source code of the sounds, used as the cache key. */
async function readSources(): Promise<string> {
  const files = [
    ...listFiles('content/sound', '.ts'),
    'tools/content/sounds.ts',
    'tools/content/mp3.ts',
    'tools/content/wav.ts',
  ];
  return (await Promise.all(files.map((file) => readFile(file, 'utf8')))).join('');
}
