import { getMediator } from '#scene/VexaMediator';
import { SocialChatMediator } from './SocialChatMediator';

/** The open hub's mediator. */
export const socialHub = () => getMediator<SocialChatMediator>(SocialChatMediator.NAME)!;

/** The world tab's cells, the oldest first. */
export const worldCells = () => [...socialHub().world.list.cells.values()];
