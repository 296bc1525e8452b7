/*
 * Handles the notifications for the player's appearance. Opening the profile editor first asks the
 * server for the owned avatar frames, while a selected title or bubble is passed straight on to
 * its request.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { openView } from '#scene/view/openView';
import { EditInfoView } from '../profile/EditInfoView';
import { AvatarMgr } from './AvatarMgr';
import { selectBubble, selectTitle } from './requests';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the player's profile editor. */
    QUERY_AVATAR_LIST: void;
    /** The player selected a title or a chat bubble. */
    SELECT_TITLE: string;
    SELECT_BUBBLE: string;
  }
}

const names = ['QUERY_AVATAR_LIST', 'SELECT_TITLE', 'SELECT_BUBBLE'] as const;

/** Opens the profile editor and equips what the player selects. */
export class DressCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_query_avatar_list(): void {
    const frames = AvatarMgr.getInstance();
    // The editor opens only on the reply, after the list is stored, so avatarList is set by then.
    // The manager is fetched before asking, so the list goes to the one that was current at that
    // moment.
    GameMessageMgr.ask('avatar/query_avatar_list', {}, ({ avatar_list }) => {
      frames.avatarList = avatar_list;
      openView(EditInfoView, { layer: UI_ZORDER_POPUP + 210 });
    });
  }

  _do_select_title(title: string): void {
    selectTitle(title);
  }

  _do_select_bubble(bubble: string): void {
    selectBubble(bubble);
  }
}
