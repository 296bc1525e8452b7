/*
 * Keeps two buttons in step with the family battle through events on the main view. Family data
 * restarts the hall button's countdown, the battle mode picks the tab's caption, and the red point
 * event refreshes the tab's badge. The listeners go in before the mode is requested, so nothing
 * the request sets off can be missed.
 */
import { GameLanguage } from '#config/GameLanguage';
import { GO_TO_BATTLE, PEAK_BATTLE_TAB, TAB_BATTLE } from '#config/TextId';
import { listen } from '#core/listen';
import type { Button } from '#engine';
import { familyBadge } from '#hud/badges/familyBadge';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showTimeBySecond } from '#util/time/durations';
import { FamilyPkMode, FamilyPkStatus } from '../../enums';
import type { MainFamilyView } from '../../main/MainFamilyView';
import { FamilyMgr } from '../../model/FamilyMgr';
import { sendReqFamilyPkMode } from '../requests';
import type { FamilyPkFamilyData } from '../wire';

const SECOND = 1000;

/** The ways into the battle tab: its own button, and the hall's, which counts down to the fight. */
export function bindBattleEntries(main: MainFamilyView, hallButton: Button): void {
  const countdown = new CountdownRenderer(hallButton);
  const updateGotoBattleButton = ({ pk_status, pk_time }: FamilyPkFamilyData) => {
    // A joined fight gives a deadline of 0 whatever pk_time says, so there is nothing to wait for.
    // Otherwise pk_time counts seconds: 90 becomes 90000.
    const deadline = pk_status === FamilyPkStatus.BATTLE_FIGHTING_JOINED ? 0 : pk_time * SECOND;
    countdown.resetAndStart(deadline, (_, left) => {
      hallButton.gray = left > 0;
      hallButton.mouseEnabled = left === 0;
      // Rounds down, so 1999 left reads as one second.
      hallButton.label =
        left > 0 ? showTimeBySecond(Math.floor(left / SECOND)) : GameLanguage.getTextById(GO_TO_BATTLE);
    });
  };
  const updateTabBattle = () => {
    const isPeak = FamilyMgr.getInstance().family_pk_mode === FamilyPkMode.PEAK;
    main.tagBattle.label = GameLanguage.getTextById(isPeak ? PEAK_BATTLE_TAB : TAB_BATTLE);
  };
  const updateBadge = () => {
    main.tagBattle.getChildByName('red')!.visible = familyBadge().isBattleNew;
  };
  listen(main, {
    UPDATE_BATTLE_MY_FAMILY: updateGotoBattleButton,
    UPDATE_FAMILY_PK_MODE: updateTabBattle,
    SHOW_COMMON_RED_POINT: updateBadge,
  });
  // The event reports later changes, so the first state of the badge is drawn by hand.
  updateBadge();
  sendReqFamilyPkMode();
}
