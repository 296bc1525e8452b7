import { notify } from '#core/GameFacade';
import { GameMessageMgr, readQuietly, showReason } from '#net/GameMessageMgr';
import { littleActivityMgr } from './littleActivityMgr';
import { type ActivityRank, type ActivityRankType, Little_Activity_Id } from './wire';

export function sendReqGetActivityDigest(): void {
  const mgr = littleActivityMgr.getInstance();
  const store = (digest: typeof mgr.digest_data) => {
    mgr.setDigest(digest);
    notify('GET_LITTLE_ACTIVITY_DIGEST_RET', digest);
  };
  GameMessageMgr.ask('little_activity/activity_digest', {}, store, readQuietly);
}

/** Asks for the player's place in an activity. With `show_ui` they enter it, one activity at a time. */
export function sendReqGetActivityUserInfo(activity_id: Little_Activity_Id, show_ui = false): void {
  const mgr = littleActivityMgr.getInstance();
  if (show_ui && mgr.isEntering) return;
  mgr.isEntering ||= show_ui;
  const settle = () => {
    if (show_ui) mgr.isEntering = false;
  };
  // The adoption's badge stands for rewards that are waiting, not for news.
  const need_cancel_red = activity_id === Little_Activity_Id.king_dog_adopt ? 0 : 1;
  GameMessageMgr.ask(
    'little_activity/activity_user_info',
    { activity_id, need_cancel_red },
    (info) => {
      settle();
      mgr.user_info_data = info;
      notify('GET_LITTLE_ACTIVITY_USERINFO_RET', { ...info, show_ui });
    },
    {
      isReadOnly: true,
      onRefused: (refusal) => {
        settle();
        if (show_ui) showReason(refusal);
      },
    },
  );
}

/** Updates the place on the control bar after the player has scored, unless they have entered another activity. */
export function updatePlace(activity_id: Little_Activity_Id): void {
  const entered = littleActivityMgr.getInstance().user_info_data?.activity_id;
  if (entered === activity_id) sendReqGetActivityUserInfo(activity_id);
}

export function sendReqGetActivityRank(activity_id: Little_Activity_Id, type: ActivityRankType): void {
  const mgr = littleActivityMgr.getInstance();
  const store = (rank: ActivityRank) => {
    mgr.setRank(activity_id, type, rank);
    notify('GET_LITTLE_ACTIVITY_RANK_RET');
  };
  GameMessageMgr.ask('little_activity/activity_rank_info', { activity_id, type }, store, {
    isReadOnly: true,
  });
}
