import type { AudioOutput, Voice } from '#engine';
import type { MiniHost } from '#platform/miniHost';
import type { MiniFileMgr } from './MiniFileMgr';

/** Plays sounds through the host, which reads the files by itself. */
export function innerAudio(host: MiniHost, cache: MiniFileMgr, streams: boolean): AudioOutput {
  const sourceOf = (url: string) => cache.pathOf(url) ?? url;
  return {
    /** Streaming hosts play immediately. Others download the file first, or the sound would be late. */
    open(url, done) {
      const sound = { duration: 0, bytes: 0, samples: url };
      if (streams || !/^https?:/.test(url)) done(sound);
      else cache.downLoadFile(url, (code) => done(code === 0 ? sound : null));
    },

    decode: (_file, done) => done(null),

    play({ samples }, { start, loop, volume }, ended): Voice {
      const audio = host.createInnerAudioContext!();
      let over = false;
      const end = () => {
        if (over) return;
        over = true;
        audio.destroy();
      };
      const finish = () => {
        if (over) return;
        end();
        ended();
      };
      Object.assign(audio, { src: sourceOf(samples as string), startTime: start / 1000, loop, volume });
      audio.onEnded(finish);
      audio.onError(() => {
        // The cached copy may be damaged: download it again next time.
        cache.remove(samples as string);
        finish();
      });
      audio.play();
      return {
        get volume() {
          return audio.volume;
        },
        set volume(value) {
          audio.volume = value;
        },
        get position() {
          return over ? 0 : audio.currentTime * 1000;
        },
        stop: end,
      };
    },
  };
}
