import type { Handler, Node } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import type { GENDER } from '#util/gender';
import type { BasicInfo } from './wire';

/** The request's owner, and the button that is disabled meanwhile. A rejection shows its reason. */
interface Waiting {
  done: Handler;
  hold: Node;
}

export function editBasicInfo(
  name: string,
  gender: GENDER,
  icon: string,
  { done, ...options }: Waiting,
): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const take = (changed: BasicInfo) => {
    player.userIcon = changed.icon;
    player.gender = changed.gender;
    player.updateNickname(changed.name);
    done.run();
  };
  GameMessageMgr.ask('user/edit_basic_info', { name, gender, icon }, take, options);
}

export function editGender(gender: GENDER, { done, ...options }: Waiting): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const take = (changed: { gender: GENDER }) => {
    player.gender = changed.gender;
    // The views that show the gender draw it with the name.
    player.updateNickname(player.nickname);
    done.run();
  };
  GameMessageMgr.ask('user/edit_gender', { gender }, take, options);
}
