import { currentPlayer } from '#core/currentPlayer';
import { GameLogger } from '#log/GameLogger';
import { applyUpdatesAtOnce } from '../../hostServices';
import type { HostCalls, MiniHost } from '../../miniHost';
import { hostNamed } from '../hostInterface';
import { TessikSDK } from './TessikSDK';

export interface QuickGameHost extends MiniHost {
  /** Older hosts have these two in place of an update manager. Code 1 means that an update is ready. */
  onUpdateReady?(listener: (code: number) => void): void;
  applyUpdate?(): void;
  getProfile?(options: { token: string } & HostCalls<{ nickname?: string; avatar?: string }>): void;
}

const qg = () => hostNamed<QuickGameHost>('qg');

/** The quick games of phone makers, which update without asking. */
abstract class QuickGameSDK extends TessikSDK {
  override onInit(): void {
    const host = qg();
    if (host?.getUpdateManager) applyUpdatesAtOnce(host);
    else host?.onUpdateReady?.((code) => code === 1 && host.applyUpdate?.());
  }

  override supportShareDesktopIcon(): boolean {
    return true;
  }
}

export class XiaomiSDK extends QuickGameSDK {
  override readonly maxVolume = 1;
}

export class VivoSDK extends QuickGameSDK {
  override updateNickNameAndAvatarIcon(): void {
    qg()?.getProfile?.({
      token: this.signatureInfo.session_code,
      success: ({ nickname, avatar }) => {
        if (avatar) currentPlayer()?.updateUserIcon(avatar);
        if (nickname) currentPlayer()?.updateNickname(nickname);
      },
      fail: ({ errMsg }) => GameLogger.Log(`getProfile fail:${errMsg}`),
    });
  }
}
