import { notify } from '#core/GameFacade';
import { clock, type Node, stage } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { showInTurn } from '#scene/view/PopUpQueue';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import { has_rotary_pop_item } from '../entries/pendingItems';

declare module '#core/Notifications' {
  interface Notifications {
    /** Invites the player to add the game's icon to their desktop. */
    SHOW_DESKTOP_GUIDE: void;
  }
}

const DESKTOP_GUIDE_MS = 1000;
const ADD_APP_MS = 15_000;
/** The hint's offset from the bottom left corner of the host's menu button, and its y on tall screens. */
const [HINT_X, HINT_Y, TALL_Y] = [-110, -10, 60];

const isOffered = (view: string) => PlayerProxy.getCurPlayerProxy().views.viewShouldShow(view);

/** Offers the desktop icon shortly after the board opens, unless a turn's event is waiting. */
export function checkShowDesktopGuide(owner: object): void {
  if (!sdkPlatform()?.supportShareDesktopIcon() || !isOffered(VIEW_TYPE.CREATE_DESKTOP_ICON)) return;
  const offer = () => notify('SHOW_DESKTOP_GUIDE');
  if (!has_rotary_pop_item()) clock.once(DESKTOP_GUIDE_MS, owner, () => showInTurn(offer, owner));
}

/** For a while, points at the host's menu button, where the game can be added to the player's apps. */
export function showAddAppHint(hint: Node): void {
  const channel = sdkPlatform();
  if (!channel || cur_sdk() !== SDK_TYPE.SDK_CORRIB || !isOffered(VIEW_TYPE.ADDAPP)) return;
  hint.visible = true;
  clock.once(ADD_APP_MS, hint, () => {
    hint.visible = false;
  });
  const menu = channel.getMenuButtonRect();
  const { windowWidth, windowHeight } = channel.getPlatformSystemInfo();
  if (!menu || !windowWidth) return;
  const { width, height } = hint.parent!;
  const y = stage.height >= 2 * stage.width ? TALL_Y : (height * menu.bottom) / windowHeight + HINT_Y;
  hint.left = (width * menu.left) / windowWidth + HINT_X;
  hint.top = y;
}
