import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PetEventManager } from '#home/events/PetEventManager';
import type { Pushes } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import type { ChannelMessage } from '#player/records/Messages';
import { AssetsManager } from '#res/AssetsManager';
import { MessageTipsView } from '../messageTips/MessageTipsView';
import { type ChannelPage, NEWEST_SYS_PAGE, SYS } from './ChannelCommand';
import { forgetUnreadCount } from './unread';

declare module '#net/Requests' {
  interface Pushes {
    'msg/channel_info': ChannelPage;
    /** A message for the banner that no channel stores. */
    'msg/push_msg': { channel: string; msg: ChannelMessage };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    NEW_MSG_COME: ChannelPage;
  }
}

const WITHOUT_BANNER = [SceneEnum.LOGIN, SceneEnum.CROWN_CHALLENGE_SCENE];

export function responseChannelInfo(ok: boolean, push: ChannelPage): void {
  if (!ok) return;
  const { channel, cur_index, len, msg_list } = push;
  PlayerProxy.getCurPlayerProxy().messages.updateMessage(channel, cur_index, len, msg_list);
  notify('NEW_MSG_COME', push);
  const [first] = msg_list;
  if (!first) return;
  if (MessageTipsView.MSG_TIP_TYPES.includes(first.type)) withBanner(() => showTip(push));
  if (channel === SYS) notify('UPDATE_MSG_RED');
  notify('REQ_SYNC_BASIC_INFO');
}

/** Loads the system messages that were sent while the player was disconnected, and has the unread ones counted again. */
export function catchUpSystemMessages(): void {
  if (!PlayerProxy.getCurPlayerProxy().messages.messageData[SYS]) return;
  forgetUnreadCount();
  notify('REQ_GET_CHANNEL_INFO', NEWEST_SYS_PAGE);
}

export function responsePushMsg(ok: boolean, push: Pushes['msg/push_msg']): void {
  if (ok) PlayerProxy.getCurPlayerProxy().messages.doPushMsg(push.channel, push.msg);
}

export function showPushedMessage({ msg }: { msg: unknown }): void {
  withBanner(() => notify('SHOW_WARMHOLE_MSG', { msg: msg as ChannelMessage }));
}

/** What the message reports may have changed the pets in the player's home. */
function showTip(push: ChannelPage): void {
  notify('SHOW_TIP_MSG', push);
  if (PetEventManager.getInstance().eventUserId === playerId()) notify('REQ_GET_PET_EVENTS');
}

/** Runs `show` once the message banner exists, in the scenes that have one. */
function withBanner(show: () => void): void {
  const scene = getRunningScene();
  if (!scene || WITHOUT_BANNER.includes(scene.sceneType)) return;
  const assets = AssetsManager.getBundleAssets(MessageTipsView.BUNDLE_NAME);
  scene.resources.clear_scene_ext_res(assets);
  AssetsManager.loadAssets(assets, scene, (loaded) => {
    if (!loaded) return;
    notify('MSG_TIP_COME');
    show();
  });
}
