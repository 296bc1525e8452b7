import { ConstVal } from '#config/ConstVal';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { serverDay } from '#core/time/rules';
import { showReason } from '#net/GameMessageMgr';
import { SocialMessageType } from '#social/model/enums';
import { pickOne } from '#util/random';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { FamilyRet } from '../enums';
import type { FamilyGreetings, RecruitInfo } from '../wire';
import { askFamily, type FamilyOptions, type FamilyRefusal } from './askFamily';
import { FamilyMgr } from './FamilyMgr';

// What members do each day: greet the family, claim its welfare and look for new members.

const DEFAULT_GREETING = '[a001-001]';

/** Today's greetings as the server last counted them. `last` is when the last one was, on any day, in milliseconds. */
export function greetingsToday(): { count: number; last: number } {
  const last = Number(LocalStorageMgr.getUserItem('playerSignTime') ?? 0);
  const isToday = serverDay(last) === serverDay(Now());
  return { count: isToday ? Number(LocalStorageMgr.getUserItem('playerSignCnt') ?? 0) : 0, last };
}

/** Greets the family: the server counts it, and the chat gets an emotion. */
export function sendReqFamilySignIn(options?: FamilyOptions): void {
  const greeted = (reply: FamilyGreetings) => {
    updatePlayerSignTime(reply);
    notify('FAMILY_SIGN_SUCCESS');
    const text = pickOne(ConstVal('SIGN_IN_RANDOM_EMOTION_LIST', DEFAULT_GREETING).split(','));
    // The server takes it even right after another message.
    FamilyMgr.getInstance().onSendFamilyMessage(
      { msg_type: SocialMessageType.TEXT, msg_meta: { text } },
      true,
    );
  };
  askFamily('family/sign_in', {}, greeted, {
    ...options,
    onRefused: (refusal: FamilyRefusal & Partial<FamilyGreetings>) => {
      updatePlayerSignTime(refusal);
      showReason(refusal, 'family sign in error');
      notify('FAMILY_SIGN_REFUSED');
    },
  });
}

function updatePlayerSignTime({ signin_cnt = 0, last_signin_time = 0 }: Partial<FamilyGreetings>): void {
  if (signin_cnt <= 0) return;
  LocalStorageMgr.setUserItem('playerSignTime', last_signin_time * 1000);
  LocalStorageMgr.setUserItem('playerSignCnt', signin_cnt);
}

export function sendReqQueryProgressReward(): void {
  askFamily('family/welfare_info', {}, (welfare) => notify('QUERY_FAMILY_PROGRESS_REWARD_RET', welfare), {
    onRefused: () => {},
  });
}

/** Claims one of the day's welfare rewards. If a new day has begun, the list is renewed instead. */
export function sendReqGetProgressReward(index: number, options?: FamilyOptions): void {
  askFamily(
    'family/claim_welfare',
    { index },
    ({ ret_code, reward_list, ...welfare }) => {
      if (ret_code === FamilyRet.FAMILY_WELFARE_REFRESH) return notify('UPDATE_PROGRESS_CROSSDAY', welfare);
      notify('COMMON_GET_AWARD', { data: reward_list });
      notify('GET_FAMILY_PROGRESS_REWARD_RET', welfare);
    },
    { needReSend: true, ...options },
  );
}

const showRecruitInfo = (info: RecruitInfo) => notify('RECRUIT_INFO_RET', info);

export function sendReqAutoRecruitInfo(): void {
  askFamily('family/auto_recruit_info', { player_id: playerId() }, showRecruitInfo, { onRefused: () => {} });
}

/** Posts the family's card to the world chat. */
export function sendReqSendAutoRecruit(options?: FamilyOptions): void {
  // Another leader may just have recruited.
  const onRefused = (refusal: FamilyRefusal) => {
    showReason(refusal);
    sendReqAutoRecruitInfo();
  };
  askFamily('family/auto_recruit', { player_id: playerId() }, showRecruitInfo, { ...options, onRefused });
}
