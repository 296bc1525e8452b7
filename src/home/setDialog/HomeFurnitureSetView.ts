import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { homeData } from '../data/homeData';
import { areaOfPos, houseOfArea } from '../data/rules';
import { FurnitureTicketMgr } from '../looks/FurnitureTicketMgr';
import { type LookOption, setOption } from '../looks/options';
import { showFurniture } from '../map/mapImages';
import { FURNITURE_SET_ID, getSetAllPosBySetId } from '../tables/furnitureSets';

const { CHUN_JIE } = FURNITURE_SET_ID;
/** The house in which the dialog offers the New Year set. */
const FESTIVE_HOUSE = 1;

const setPieces = (): LookOption[] =>
  getSetAllPosBySetId(CHUN_JIE).flatMap((piece) => setOption(piece) ?? []);

/** Opens the set box on the New Year set or on the ordinary furniture. The home's bar goes to the box directly. */
export class HomeFurnitureSetView extends ui.game.home.Furnitureset01UI {
  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnDone.onClick(this, this.onBtnDone);
    this.chunjieSetBtn.onClick(this, () => this.updateButtonState(true));
    this.normalSetBtn.onClick(this, () => this.updateButtonState(false));
    this.boxTabs.visible =
      homeData().houseId === FESTIVE_HOUSE && Boolean(getModuleSwitch('NEWYEAR_SET_OPEN'));
    this.updateButtonState(this.boxTabs.visible);
    this.updateBtn(false, 0);
  }

  /** While locked, the stars that are missing take the place of the button. */
  updateBtn(isLock: boolean, leftStar: number): void {
    this.btnDone.visible = !isLock;
    this.boxLocked.visible = isLock;
    this.labelTipsStar.text = makeSplitNumberText(leftStar);
  }

  /** Puts on every piece of the set that the player owns. */
  onBtnLoadAll(): void {
    notify(
      'REQ_SET_POS_SET_NET',
      setPieces().flatMap(({ isLock, posId, setId }) => (isLock ? [] : { posId, setId })),
    );
  }

  onBtnUnLoadAll(): void {
    notify(
      'REQ_SET_POS_SET_NET',
      setPieces().flatMap(({ isUsing, posId }) => (isUsing ? { posId, setId: '' } : [])),
    );
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_open');
  }

  override playCloseSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_close');
  }

  private updateButtonState(isSet: boolean): void {
    this.chunjieSetBtn.selected = isSet;
    this.normalSetBtn.selected = !isSet;
    const colors = () =>
      [...FurnitureTicketMgr.getInstance().getFurnitureSetCurHouseTaskShowInfo().values()].flat();
    const samples = isSet
      ? setPieces().filter(({ posId }) => houseOfArea(areaOfPos(posId)) === homeData().houseId)
      : colors().filter(({ color }) => color === 0);
    for (const [index, image] of [this.previewImg0, this.previewImg1, this.previewImg2].entries())
      showFurniture(image, samples[index]?.res ?? '');
  }

  private onBtnDone(): void {
    notify('SHOW_FURNITURE_SET', { setId: this.chunjieSetBtn.selected ? CHUN_JIE : undefined });
    this.closeView();
  }
}
