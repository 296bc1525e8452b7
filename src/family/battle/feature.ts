/*
 * Plugs battles into the rest of the game: its command, a server push passed on as a notice only
 * when it succeeded, a check for the home scene, and hooks that other features call.
 */
import { notify } from '#core/GameFacade';
import type { Feature } from '#scene/Feature';
import { recruitActions } from '#social/hub/world/renderRecruit';
import { battleTab } from '../main/tabs';
import { BattleCommand } from './BattleCommand';
import { checkBattle } from './notice/checkBattle';
import { bindBattleEntries } from './tab/bindBattleEntries';
import { FamilyBattleView } from './tab/FamilyBattleView';

/** Families storm each other's houses. */
export const familyBattles: Feature = {
  commands: [BattleCommand],
  pushes: {
    'family_pk/member_info': (ok, { member_info }) => ok && notify('UPDATE_BATTLE_MEMBER', member_info),
  },
  checks: { home: { FAMILY_PK_PROGRESS: checkBattle } },
  registerHooks() {
    battleTab.bindEntries = bindBattleEntries;
    battleTab.create = (main) => main.boxBattle.addChild(new FamilyBattleView()).start(main);
    // Renames id to family_id, the key under which the notice carries the family.
    recruitActions.openDetail = ({ id: family_id }, user_id) =>
      notify('SHOW_COMMON_FAMILY_DETAIL_INFO', { family_id, user_id });
  },
};
