/*
 * Copies the role, its server and the login details into the publisher SDK's properties, with
 * defaults for absent fields, then reads the order address back to log the value in effect.
 */
import type { ChannelPlayer } from '#core/currentPlayer';
import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';
import type { LoginDetails } from '../applyLogin';
import { AppNacreMarket } from './AppNacreMarket';

/** The game's id in the URLs of the publisher's SDK service. */
const GAME_ID = 'donut';

/** Sets the signed-in role and its server in the publisher's SDK. */
export function writeRoleProperties(player: ChannelPlayer, data: LoginDetails): void {
  const { KEY, setPropStr, setPropInt, getPropStr } = AppNacreMarket;
  const { userId, sdkuid, star } = player;
  setPropStr(KEY.USERINFO_STAGE, 'USERINFO_STAGE_ENTER_SERVER');
  // Overwrites the stage set just above, so a role with no stars ends up as newly created.
  if (star === 0) setPropStr(KEY.USERINFO_STAGE, 'USERINFO_STAGE_CREATE_ROLE');
  setPropStr(KEY.DEVICE_ID, String(data.device_id ?? 0));
  setPropStr(KEY.USERINFO_UID, userId);
  setPropStr(KEY.USERINFO_NAME, `玩家${sdkuid}`);
  setPropStr(KEY.USERINFO_GRADE, String(star));
  setPropStr(KEY.UID, sdkuid);
  setPropStr(KEY.TESSIK_LOGIN_JSON, data.tessik_login_json ?? '');
  setPropInt(KEY.USERINFO_AID, data.aid ?? 0);
  // Only an absent id becomes 100; an id of 0 is kept.
  setPropInt(KEY.USERINFO_HOSTID, data.host_id ?? 100);
  setPropStr(KEY.USERINFO_HOSTNAME, data.host_name ?? '1服');
  setPropStr(KEY.USERINFO_ROLE_CTIME, String(clock.wallTime()));
  // Without a base URL the property keeps its earlier value.
  if (data.sdk_base_url) setPropStr(KEY.TESSIK_JF_GAS3_URL, `${data.sdk_base_url}/${GAME_ID}/sdk/`);
  GameLogger.Log(`orders go to ${getPropStr(KEY.TESSIK_JF_GAS3_URL)}`);
}
