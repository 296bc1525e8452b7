/*
 * Tests the sound manager without real audio. The host of each test wraps the silent audio output
 * so that every voice it starts is also recorded in voices, while handlers from complete count
 * into completed. Sounds load and play as the shared clock advances, so a test requests a sound,
 * calls settle to let it load, and then moves time on. The manager is shared by all tests and has
 * to be reset after each.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AudioOutput } from '../host/AudioOutput';
import { device } from '../host/device';
import { useHost } from '../host/Host';
import { headlessFiles } from '../host/headless';
import { silentAudio } from '../host/silentAudio';
import { clock } from '../kernel/Clock';
import { Handler } from '../kernel/Handler';
import { getRes } from '../load/resources';
import { soundManager } from './SoundManager';

const owner = {};
let undo: () => void;
let voices: ReturnType<AudioOutput['play']>[];
let completed: number;
const complete = () => Handler.once(owner, () => completed++);
/** Advances until a requested file has loaded. */
const settle = () => clock.advance(40);

beforeEach(() => {
  voices = [];
  completed = 0;
  // One channel can add several voices: each play-through and each resume starts a new one.
  const play: AudioOutput['play'] = (...args) => {
    const voice = silentAudio.play(...args);
    voices.push(voice);
    return voice;
  };
  undo = useHost({
    ...headlessFiles({ 'a.mp3': 'a', 'b.mp3': 'b', 'c.m4a': 'c' }),
    audio: { ...silentAudio, play },
  });
});

afterEach(() => {
  soundManager.stopAll();
  // Assigning runs the setters, which bring the shared manager back to its defaults for the next
  // test.
  Object.assign(soundManager, { muted: false, soundVolume: 1, musicVolume: 1 });
  device.miniGame = false;
  undo();
});

it('plays an effect the requested number of times, then completes', () => {
  soundManager.playSound('a.mp3', 2, complete());
  settle();
  // The first play-through ends within this time: loops drops from 2 to 1 and a second voice
  // starts. The next end brings it to 0 and completes the channel.
  clock.advance(1000);
  expect([voices.length, completed]).toEqual([2, 0]);
  clock.advance(1100);
  expect([voices.length, completed, soundManager.playing]).toEqual([2, 1, []]);
});

it('completes a sound that fails to load, but never a stopped one', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  soundManager.playSound('none.mp3', 1, complete());
  clock.advance(3000);
  expect(completed).toBe(1);
  // Stopping takes the channel out of the manager's set, so the file that arrives later starts no
  // voice.
  soundManager.playSound('b.mp3', 1, complete()).stop();
  settle();
  expect([completed, voices]).toEqual([1, []]);
  vi.restoreAllMocks();
});

it('plays one music track, which pauses and resumes in place', () => {
  const first = soundManager.playMusic('a.mp3');
  settle();
  const music = soundManager.playMusic('c.m4a');
  settle();
  expect([first.isStopped, soundManager.playing]).toEqual([true, [music]]);
  clock.advance(300);
  music.pause();
  const played = music.position;
  clock.advance(5000);
  // The position stays put because pause stores it and drops the voice; resume then starts a new
  // voice from there.
  expect([music.isStopped, music.position, played > 300]).toEqual([true, played, true]);
  music.resume();
  expect([music.isStopped, voices.at(-1)!.position]).toEqual([false, played]);
});

it('follows the volume settings, and is muted while silence is claimed', () => {
  soundManager.musicVolume = 0.25;
  soundManager.playMusic('c.m4a');
  // The volume is set before there is a voice, so the channel keeps it and applies it on starting.
  soundManager.playSound('a.mp3', 0).volume = 0.5;
  settle();
  const volumes = () => voices.map(({ volume }) => volume);
  expect(volumes()).toEqual([0.25, 0.5]);
  const film = soundManager.silence(owner);
  soundManager.soundVolume = 0.5;
  expect(volumes()).toEqual([0, 0]);
  film.end();
  // The effect has its own 0.5 times the new setting of 0.5, which was made during the silence and
  // takes effect now.
  expect(volumes()).toEqual([0.25, 0.25]);
  soundManager.muted = true;
  expect(volumes()).toEqual([0, 0]);
});

it('frees unused sounds after a while on mini-game hosts', () => {
  device.miniGame = true;
  // One sound is stopped at once and the other plays to its end; both ways lead to the delayed
  // freeing.
  soundManager.playSound('a.mp3').stop();
  soundManager.playSound('b.mp3');
  settle();
  clock.advance(1100);
  expect(getRes('b.mp3')).toBeDefined();
  // This is longer than the 2500 ms for which an unused sound is kept.
  clock.advance(2600);
  expect([getRes('a.mp3'), getRes('b.mp3')]).toEqual([undefined, undefined]);
});
