/*
 * Talks to the server about shares and turns the answers into feedback pages, tips or awards.
 * Following a link shows 'helpOther' to the player who helped; a push, or the list of help that
 * has waited, shows 'helpByOther' to the sharer. Both meet in `showFeedback`, which prepares the
 * text. Where a caller passes `ended`, it must also run when the server refuses, or the entry to
 * the scene would stall.
 */
import { getItemConfig } from '#config/items';
import { ORDER_LIMIT_REACHED } from '#config/TextId';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { getRunningScene, isStaying } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Pushes, Refusal, ReplyOf } from '#net/Requests';
import { SHARE_TYPE } from '#platform/share/enums';
import type { ShareLink, ShareQuery } from '#platform/share/query';
import { PlayerProxy } from '#player/PlayerProxy';
import { ShowMsg } from '#ui/message/ShowMsg';
import { FollowResult, type ShareFeedback } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** An ad that replaced a share has paid. */
    SHARE_REWARD_ARRIVED: { share_type: string; data: ReplyOf<'social/share_reward_via_ad'> };
  }
}

const { SHARE_SUPER_REDBAG, SHARE_HELP_ORDER } = SHARE_TYPE;

/** Replies outlive scenes, but not the player. */
const player = () => PlayerProxy.getCurPlayerProxy();

/** Reports a link. `ended` runs after the response; for a super red bag, its reward page ends the entry step instead. */
export function sendReqFollowShareLink({ shareType, playerId, query }: ShareLink, ended?: () => void): void {
  GameLogger.LogInfo(`follow share link ${shareType} of ${playerId}`);
  const onReply = (reply: ShareFeedback) => {
    responseFollowShareLink(reply);
    if (reply.succ < 0 || reply.share_type !== SHARE_SUPER_REDBAG) ended?.();
  };
  const onRefused = (refusal: Refusal) => {
    showReason(refusal);
    ended?.();
  };
  const args = { share_type: shareType, player_id: playerId, query };
  const options = { needReConnect: true, needReSend: true, onRefused };
  GameMessageMgr.ask('social/follow_share_link', args, onReply, options);
}

/**
 * A negative `succ` is a failure: the order limit has its own tip, other failures show the
 * server's reason, and one without a reason stays silent.
 */
function responseFollowShareLink(reply: ShareFeedback): void {
  const { succ, share_type, reason } = reply;
  if (succ >= 0) showFeedback('helpOther', reply);
  else if (succ === FollowResult.ORDER_LIMIT && share_type === SHARE_HELP_ORDER) tip(ORDER_LIMIT_REACHED);
  else if (reason) ShowMsg(MessageTextTransUitl.checkString(reason));
}

/** Someone has followed one of the player's links. What arrives at login waits for the first scene. */
export function responseShareFeedBack(ok: boolean, feedback: Pushes['social/share_feedback']): void {
  if (!ok) return;
  const scene = getRunningScene();
  // There may be no scene yet, or one that is the login or about to go. The push then tries again
  // at the next scene, and the same test decides anew.
  if (!scene || scene.sceneType === SceneEnum.LOGIN || !isStaying(scene)) {
    stage.once('SCENE_ENTERED', player(), () => responseShareFeedBack(ok, feedback));
  } else if (feedback.share_type === SHARE_SUPER_REDBAG) sendOnLineReward(SHARE_SUPER_REDBAG);
  else showFeedback('helpByOther', { ...feedback, succ: feedback.get_reward_succ ?? feedback.succ });
}

/** Shows the help that has waited for the player. `ended` runs whatever the response is. */
export function sendOnLineReward(share_type: string, ended?: () => void): void {
  const show = ({ share_data = [] }: ReplyOf<'social/online_reward'>) => {
    // Runs before the pages are shown, so the entry step doesn't wait for the player to close
    // them.
    ended?.();
    for (const record of share_data) {
      // Only 0 counts as success here; other records are skipped. `share_succ` takes precedence
      // over `succ` where the record has it.
      if ((record.share_succ ?? record.succ) === 0) showFeedback('helpByOther', { ...record, succ: 0 });
    }
  };
  const options = { needReSend: true, onRefused: () => ended?.() };
  GameMessageMgr.ask('social/online_reward', { share_type }, show, options);
}

/** Claims a share's reward after the ad that replaced the share. */
export function getShareRewardViaAD(query: ShareQuery): void {
  const show = (data: ReplyOf<'social/share_reward_via_ad'>) => {
    notify('SHARE_REWARD_ARRIVED', { share_type: query.share_type ?? '', data });
    // Without a reward list only the arrival is announced, and no award page opens.
    if (data.reward_list) notify('COMMON_GET_AWARD', { data: data.reward_list });
  };
  GameMessageMgr.ask('social/share_reward_via_ad', { query }, show, { needReSend: true });
}

function showFeedback(feedBackType: 'helpOther' | 'helpByOther', feedback: ShareFeedback): void {
  const { text_param } = feedback;
  // The check for undefined is needed because `String(undefined)` would give the text 'undefined'
  // and pass for an id.
  const fruit = text_param?.fruit === undefined ? undefined : String(text_param.fruit);
  // Replaces the fruit's id with its name for the text. An id of 12 becomes the `cName` of item
  // '12', or stays '12' if there is no such item. The reply itself is left unchanged.
  const named = fruit ? { ...text_param, fruit: getItemConfig()[fruit]?.cName ?? fruit } : text_param;
  notify('SHARE_FEED_BACK', { feedBackType, data: { ...feedback, text_param: named } });
}
