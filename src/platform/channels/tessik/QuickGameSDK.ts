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
  /** Shows the host's name until the game's own is loaded, which the player may have changed. */
  override updateNickNameAndAvatarIcon(): void {
    qg()?.getProfile?.({
      token: this.signatureInfo.session_code,
      success: ({ nickname, avatar }) => {
        const player = currentPlayer();
        if (!player || player.nickname) return;
        if (avatar) player.updateUserIcon(avatar);
        if (nickname) player.updateNickname(nickname);
      },
      fail: ({ errMsg }) => GameLogger.Log(`getProfile fail:${errMsg}`),
    });
  }
}
