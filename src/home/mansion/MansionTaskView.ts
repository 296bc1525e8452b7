/*
 * Shows the next mansion area with its condition, and acts on the player's choice. If the
 * condition is met, the button asks for the area to be opened; if not, it takes the player to the
 * area that has to be finished. Both ways close the page and switch to the right house before they
 * go on.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { HOUSE_NOT_UNLOCKED } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { GameLogger } from '#log/GameLogger';
import * as ui from '#ui/pages';
import { showAreaPicture } from '../areaChoice/areaPicture';
import { changeViewHouse } from '../building/houses';
import { homeData } from '../data/homeData';
import { houseOfArea } from '../data/rules';
import { housePortrait, isHouseOpen } from '../houses/houseLooks';
import { getHouseAreaInfo } from '../tables/houses';
import type { MansionAreas } from './wire';

const [MET, UNMET] = ['#347008', '#d76b49'];

/** Opens the mansion's next area, or leads to the area that must be finished first. */
export class MansionTaskView extends ui.game.home.MansionTaskUI {
  /**
   * Set by show and read by both buttons, so show must run before either is pressed.
   */
  private areaId = 0;

  override init(): void {
    super.init();
    for (const closer of [this.btnClose, this.btnNo]) closer.onClick(this, this.closeView);
    this.btnAccept.onClick(this, this.gotoUnlock);
    this.btnUnlock.onClick(this, this.unlockNextArea);
  }

  /**
   * Only the first option is used, and an empty list gives area 0. An area without a config row
   * gets an empty condition text.
   */
  show({ options: [areaId = 0], passed }: MansionAreas): void {
    const row = getGeneralConfig('home/mansion_open')?.[areaId];
    const houseId = houseOfArea(areaId);
    this.areaId = areaId;
    this.btnNo.visible = this.btnAccept.visible = !passed;
    this.btnUnlock.visible = this.imgCarryout.visible = Boolean(passed);
    this.context2Room.text = getHouseAreaInfo(areaId).areaName;
    this.context4Task.text = row?.iConditionText ? getTextById(row.iConditionText) : '';
    this.context4Task.color = passed ? MET : UNMET;
    // Only the shown house's furniture is loaded.
    if (houseId === homeData().houseId) showAreaPicture(this.boxPicture, areaId);
    else this.imgHouse.skin = housePortrait(houseId);
  }

  private gotoUnlock(): void {
    const row = getGeneralConfig('home/mansion_open')?.[this.areaId];
    if (!row) return GameLogger.LogError(`the mansion area ${this.areaId} has no condition`);
    // This areaId is the area named by the condition, not the one on the page. Zero means there is
    // nowhere to go, and the page stays open.
    const { iOpencondition: areaId } = row;
    const house = houseOfArea(areaId);
    if (!areaId) return;
    if (!isHouseOpen(house))
      return notify('SHOW_TIPS', { text: GameLanguage.getFormatTextByTextID(HOUSE_NOT_UNLOCKED, { house }) });
    // The area is set inside the callback, after any change of house, so CHOOSE_AREA_LOGIC starts
    // from the new area.
    this.leaveFor(house, () => {
      homeData().areaId = areaId;
      homeData().setAreaData(house, areaId);
      notify('CHOOSE_AREA_LOGIC', { goToNextArea: true, goToNextHouse: false, clear_mask: false });
    });
  }

  private unlockNextArea(): void {
    const { areaId } = this;
    this.leaveFor(houseOfArea(areaId), () => notify('CHOOSE_MANSION_AREA', areaId));
  }

  /** Closes the page, and continues once the house is on the map. */
  private leaveFor(houseId: number, then: () => void): void {
    // The page closes first, so the callback must not rely on it being open. It runs at once if
    // the house is already shown, and is otherwise left to changeViewHouse.
    this.closeView();
    if (houseId === homeData().houseId) then();
    else changeViewHouse(houseId, then);
  }
}
