import { GameLanguage } from '#config/GameLanguage';
import { RECORDED, RECORDING_TOO_SHORT, WATCH_ME_THROW } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { miniHost } from '../../miniHost';
import { openShareSheet } from '../shares';

declare module '#core/Notifications' {
  interface Notifications {
    /** The host has started recording the screen. */
    START_VEDIO: void;
    /** A recording has ended, and can be shared. */
    END_VEDIO: void;
    /** A recording was too short to keep. */
    GIVE_UP_VEDIO: void;
  }
}

declare module '../../miniHost' {
  interface MiniHost {
    getGameRecorderManager?(): GameRecorder;
  }
}

export interface GameRecorder {
  /** The host stops by itself after `duration` seconds. */
  start(options: { duration: number }): void;
  stop(): void;
  onStart(listener: () => void): void;
  onStop(listener: (result: { videoPath: string }) => void): void;
}

const MAX_SECONDS = 30;
const MIN_MS = 3000;
const TOPICS = [31000009, 31000010] as const;

/** Records the screen with the host's recorder, and shares the last recording as a video. */
export class ScreenRecorder {
  /** When the running recording started, on the device's clock. */
  recordTime: number | null = null;
  private recordFilePath = '';
  /** The host's next stop event belongs to a recording that was too short. */
  private isGivenUp = false;

  constructor(private readonly recorder: GameRecorder) {
    recorder.onStart(() => notify('START_VEDIO'));
    recorder.onStop(({ videoPath }) => this.onStop(videoPath));
  }

  get recording(): boolean {
    return this.recordTime !== null;
  }

  /** Starts a recording, or stops the running one. */
  tryToRecord(): void {
    if (this.recordTime === null) {
      this.recordTime = clock.wallTime();
      return this.recorder.start({ duration: MAX_SECONDS });
    }
    this.isGivenUp = clock.wallTime() - this.recordTime < MIN_MS;
    this.recordTime = null;
    if (this.isGivenUp) {
      this.recordFilePath = '';
      tip(RECORDING_TOO_SHORT);
      notify('GIVE_UP_VEDIO');
    }
    this.recorder.stop();
  }

  shareVideo(): void {
    const host = miniHost();
    const hasTopics = String(host?.getSystemInfoSync?.().appName).toLowerCase() === 'douyin';
    const videoTopics = hasTopics ? TOPICS.map((id) => GameLanguage.getTextById(id)) : [];
    openShareSheet(host, {
      channel: 'video',
      title: '分享视频',
      desc: GameLanguage.getTextById(WATCH_ME_THROW),
      imageUrl: '',
      templateId: '',
      query: '',
      extra: { videoPath: this.recordFilePath, videoTopics },
    });
  }

  private onStop(videoPath: string): void {
    if (this.isGivenUp) {
      this.isGivenUp = false;
      return;
    }
    this.recordTime = null;
    this.recordFilePath = videoPath;
    tip(RECORDED);
    notify('END_VEDIO');
  }
}
