import { gameConfig } from '#core/gameConfig';
import { device, host, httpGet } from '#engine';
import { loginChannel } from '#net/LoginChannel';
import { AppSDK } from '#platform/native/AppSDK';
import { loginSettings } from '../settings';

type Chosen = (isDebug: boolean) => void;

/**
 * Finds out whether this run logs in by hand, to a server of one's choice, or at once to the channel's. Only a build
 * for testers looks at the clipboard or for an internal host: no release can be talked into debugging.
 */
export class RunMode {
  /** The question under way: an answer to an earlier one has no say. */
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

  /** Whoever waits for an answer gets none. */
  clear(): void {
    if (this.question) this.question.destroyed = true;
    this.question = null;
  }
}

/** A host that answers is an internal one. */
function probe(question: object, answer: Chosen): void {
  const channel = loginChannel();
  if (!channel.isAutoCheckDebug) return answer(gameConfig.isPCDebug);
  httpGet(channel.checkInnerHost(), question, ({ ok }) => answer(ok));
}
