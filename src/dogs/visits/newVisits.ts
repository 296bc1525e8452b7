import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { RedPointType } from '#hud/badges/enums';
import { PlayerProxy } from '#player/PlayerProxy';

/** The latest visit that the badge has told of. The number of unread ones stops growing when the guest book is full. */
const known = perPlayer((): { tag?: number } => ({}));

/** A visitor who came just now may have left coins, set off a bell or robbed the bank. */
export function noticeNewVisits(): void {
  const { cur_data } =
    PlayerProxy.getCurPlayerProxy().badges.redPointsData[RedPointType.PET_VISIT_RECORD] ?? {};
  const before = known().tag;
  const tag = Number(cur_data?.last_tag ?? 0);
  known().tag = tag;
  if (before === undefined || tag <= before) return;
  notify('REQ_SYNC_PROP', [T.COIN, T.ALARM_BELL]);
  if (getRunningScene()?.sceneType === SceneEnum.PET_BREED_SCENE) notify('REQ_PET_BANK_INFO');
}
