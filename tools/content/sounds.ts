import { readFile } from 'node:fs/promises';
import { effects } from '#content/sound/effects/index';
import { music } from '#content/sound/music/index';
import { perform } from '#content/sound/music/piece';
import { level, type Sound, trimmed } from '#content/sound/synth';
import { mp3Encoder } from './mp3';
import { remembered } from './remembered';
import { listFiles } from './sources';

/** Loudness of the loudest moment. Music stays in the background. */
const EFFECT_LOUDNESS = 0.16;
const MUSIC_LOUDNESS = 0.1;

type Files = Record<string, Uint8Array>;

/** Plays all effects and music into files under the names that the client asks for. */
export async function buildSounds(): Promise<Files> {
  const sources = await readSources();
  const encode = await mp3Encoder();
  const files: Files = {};
  const build = async (name: string, bitrate: 48 | 64, play: () => Sound) => {
    files[`game/${name}`] = await remembered(name, sources, () => encode(play(), bitrate));
  };
  for (const [name, play] of Object.entries(effects)) {
    await build(`effect/${name}.mp3`, 64, () => trimmed(level(play(), EFFECT_LOUDNESS)));
  }
  // The client asks for music as .m4a; hosts go by the content, which is mp3 here too.
  for (const [name, piece] of Object.entries(music)) {
    await build(`music/${name}.m4a`, 48, () => level(perform(piece), MUSIC_LOUDNESS));
  }
  return files;
}

/** What the sounds are made from: all that is written about them. */
async function readSources(): Promise<string> {
  const files = [...listFiles('content/sound', '.ts'), 'tools/content/sounds.ts', 'tools/content/mp3.ts'];
  return (await Promise.all(files.map((file) => readFile(file, 'utf8')))).join('');
}
