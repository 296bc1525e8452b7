import { gameConfig } from '#core/gameConfig';
import { device, host, httpGet } from '#engine';
import { loginChannel } from '#net/LoginChannel';
import { AppSDK } from '#platform/native/AppSDK';
import { loginSettings } from '../settings';

type Chosen = (isDebug: boolean) => void;

/**
 * Decides between a manual login to any server and an automatic login to the channel's server. Only test builds check
 * the clipboard or probe for an internal host, so a release can't be switched into debug mode.
 */
export class RunMode {
  /** The check in progress; results of earlier checks are ignored. */
  private question: { destroyed: boolean } | null = null;

  choose(chosen: Chosen): void {
    this.clear();
    const channel = loginChannel();
    if (device.native && channel instanceof AppSDK) return chosen(channel.checkIsDebug());
    const question = { destroyed: false };
    this.question = question;
    const answer: Chosen = (isDebug) => {
      if (question.destroyed) return;
      this.clear();
      chosen(isDebug);
    };
    const { DEBUG_CLIPBOARD_STRING: pass } = loginSettings;
    if (!pass || !host.readClipboard) return probe(question, answer);
    host.readClipboard((text) => (text === pass ? answer(true) : probe(question, answer)));
  }

  /** Cancels the check in progress without running its callback. */
  clear(): void {
    if (this.question) this.question.destroyed = true;
    this.question = null;
  }
}

/** Probes for the internal host; a response means debug mode. */
function probe(question: object, answer: Chosen): void {
  const channel = loginChannel();
  if (!channel.isAutoCheckDebug) return answer(gameConfig.isPCDebug);
  httpGet(channel.checkInnerHost(), question, ({ ok }) => answer(ok));
}
