/*
 * Shows what a pet needs for its travel, and what the player has bought of it. `show` joins the
 * travel's conditions with their rows and derives the button, the lock and the progress bar from
 * the number bought. `doPetCondAni` plays a purchase on the cells that `show` has filled, so it
 * needs the list to be there first.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { clock, type List, type RowOf, tween } from '#engine';
import { ResManager } from '#res/ResManager';
import { wayBetween } from '#ui/fly/pointIn';
import { colors } from '#ui/kit/colors';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { PetSystemView } from '../page/PetSystemView';
import { canAfford, sendReqHandupCond } from './requests';
import { CondState } from './rules';
import { getTravelCondConfig, type TravelCondRow } from './tables';
import type { PetTravel } from './wire';

const TEXT = { buy: 100186, bought: 100190, packing: 61600201 } as const;
/**
 * How long to wait after the start of the flight before the love bar responds.
 */
const HEARTS_FLY_MS = 1400;
const PROGRESS_MS = 300;

type Cell = RowOf<PetSystemView['activityList']>;
type Row = TravelCondRow & { travelId: number; condId: number; condState: CondState };

/** The gear that the player buys before a travel. */
export class Conditions {
  private readonly list: List<Row>;
  /**
   * The bar jumps to its value the first time and glides on later calls, so that opening the page
   * doesn't look like progress.
   */
  private firstSetProgress = true;

  constructor(private readonly page: PetSystemView) {
    this.list = page.activityList
      .onRender(page, (cell, row: Row) => this.render(cell, row))
      .identifyBy(({ condId }) => condId);
  }

  show(travel: PetTravel): void {
    const { page } = this;
    const rows = wrapPetTravelCondData(travel);
    // With two of three rows bought the bar stands at 2 / 3 and the lock is shown; the third opens
    // the way to go.
    const bought = rows.filter(({ condState }) => condState === CondState.BOUGHT).length;
    this.list.array = rows;
    page.labelCollect.text = GameLanguage.getFormatTextByTextID(TEXT.packing, [bought, rows.length]);
    page.btnGo.visible = bought === rows.length;
    page.boxLock.visible = !page.btnGo.visible;
    // A travel without rows would divide 0 by 0. It gets the value 0 instead, and its go button is
    // visible, as 0 of 0 are bought.
    const value = bought / Math.max(1, rows.length);
    if (this.firstSetProgress) page.progressTask.value = value;
    else tween(page.progressTask, { value }, PROGRESS_MS);
    this.firstSetProgress = false;
  }

  /** The gear flies into the bag, hearts fly to the love bar, and then the stars to their counter. */
  doPetCondAni(condId: number): void {
    const { page, list } = this;
    const index = list.array.findIndex((row) => row.condId === condId);
    const [row, cell] = [list.array[index], list.getCell<Cell>(index)];
    // The condition may be unknown or its cell not on display; then there is nowhere to fly from,
    // and the whole animation is left out.
    if (!row || !cell) return;
    // Hidden at once, so that the button can't be pressed again during the flight.
    cell.getChildByName('btnDo').visible = false;
    const flight = { parent: page, offScaleX: 0.6, offScaleY: 0.5, fadeScale: 1 };
    const toBag = wayBetween(page, cell.getChildByName('imgGoods'), page.imgBag);
    const toLove = wayBetween(page, cell.getChildByName('imgLove'), page.imgLove);
    notify('FLY_IMG', { ...flight, ...toBag, itemNum: 1, itemScale: 0.8, resUrl: row.cIcon });
    notify('FLY_IMG', { ...flight, ...toLove, itemNum: 6, itemScale: 0.6, resUrl: 'icons/heart.png' });
    clock.once(HEARTS_FLY_MS, page, () => {
      page.loveAni.play();
      // The stars are only shown counting up here, and rows that give none send no notification.
      if (row.iGiveStar > 0) notify('UPDATE_STAR', { doAni: true, star: row.iGiveStar, needAdd: false });
    });
  }

  private render(cell: Cell, { cIcon, iGold, iGiveStar, iPetLove, travelId, condId, condState }: Row): void {
    const isBought = condState === CondState.BOUGHT;
    const [price, stars, button] = [
      cell.getChildByName('labelNum'),
      cell.getChildByName('starNum'),
      cell.getChildByName('btnDo'),
    ];
    cell.getChildByName('imgGoods').skin = ResManager.getResDir(cIcon);
    price.text = makeSplitNumberText(iGold);
    if (condState === CondState.TOO_DEAR) price.color = colors.bad;
    stars.text = `+${iGiveStar}`;
    stars.visible = cell.getChildByName('imgStar').visible = iGiveStar > 0;
    cell.getChildByName('loveNum').text = `+${iPetLove}`;
    cell.getChildByName('labelBtnText').text = getTextById(isBought ? TEXT.bought : TEXT.buy);
    cell.getChildByName('imgDone').visible = isBought;
    // A row that is too dear keeps its button; only a bought one loses it.
    button.visible = !isBought;
    button.onClick(this.page, () => sendReqHandupCond(this.page.petId, travelId, condId, button));
  }
}

/**
 * Conditions without a row are dropped, so they neither count nor hold up the travel.
 */
function wrapPetTravelCondData({ travel_id, arrCond }: PetTravel): Row[] {
  return arrCond.flatMap(({ cond_id, state }) => {
    const row = getTravelCondConfig()[cond_id];
    if (!row) return [];
    // TOO_DEAR is worked out here from an open condition and the player's money, and is as old as
    // the last `show`. A bought condition stays bought, whatever money is left.
    const condState = state === CondState.OPEN && !canAfford(row.iGold) ? CondState.TOO_DEAR : state;
    return { ...row, travelId: travel_id, condId: cond_id, condState };
  });
}
