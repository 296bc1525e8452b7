import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import type { MessageChannel } from '#player/records/Messages';
import { VexaMediator } from '#scene/VexaMediator';
import { SERVICE_CHANNEL as channel } from '../wire';
import type { CustomerServiceView } from './CustomerServiceView';

const FIRST_PAGE = 100;

const heldMessages = () => PlayerProxy.getCurPlayerProxy().messages.messageData[channel];

/** Requests the messages that are missing, and redraws the chat when they change. */
export class CustomerServiceMediator extends VexaMediator<CustomerServiceView> {
  static override readonly NAME = 'CustomerServiceMediator';

  override readonly notifications = {
    UPDATE_MSG_DATA: (changed: string) => changed === channel && this.draw(),
  };

  override init(): void {
    const missing = missingPage(heldMessages());
    if (missing) notify('REQ_GET_CHANNEL_INFO', { channel, ...missing });
    this.draw();
  }

  private draw(): void {
    const held = heldMessages();
    if (held) this.view.updateView(held);
  }
}

/** The page from the channel's newest message back to the newest one that is held. */
function missingPage(held: MessageChannel | undefined): { offset: number; len: number } | undefined {
  if (!held) return { offset: -1, len: FIRST_PAGE };
  const { curIndex, len, list } = held;
  const newest = list[0]?.index ?? 0;
  if (newest >= curIndex) return undefined;
  return { offset: curIndex, len: list.length > 0 ? curIndex - newest : len };
}
