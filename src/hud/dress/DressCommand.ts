import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { openView } from '#scene/view/openView';
import { EditInfoView } from '../profile/EditInfoView';
import { AvatarMgr } from './AvatarMgr';
import { selectBubble, selectTitle } from './requests';

declare module '#core/Notifications' {
  interface Notifications {
    /** The player wants to see and change his profile. */
    QUERY_AVATAR_LIST: void;
    /** The player has chosen an item to show with his name, or behind his chat lines. */
    SELECT_TITLE: string;
    SELECT_BUBBLE: string;
  }
}

const names = ['QUERY_AVATAR_LIST', 'SELECT_TITLE', 'SELECT_BUBBLE'] as const;

/** Opens the player's profile, and puts on what he chooses there. */
export class DressCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_query_avatar_list(): void {
    const frames = AvatarMgr.getInstance();
    GameMessageMgr.ask(frames, 'avatar/query_avatar_list', {}, ({ avatar_list }) => {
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
