/*
 * Runs the draw tab. Selecting a kind fills the wheel, the odds, the progress and the price; the
 * button sends a draw, and its result returns through the mediator, which calls `spin`. Refreshes
 * that arrive while the wheel turns are dropped, not queued, so `spin` refreshes the progress and
 * price itself once the wheel has stopped. The round is looked up anew each time and may be
 * undefined.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { FREE, FREE_DRAW, PAID_DRAW, STILL_SPINNING } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { MarketMgr } from '#market/MarketMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { TurnTable } from '#ui/TurnTable';
import { setImage, showGrade } from '../../components/parts';
import { kindRow } from '../../model/tables';
import { ClothesDraws, drawCost, drawKinds } from '../ClothesDraws';
import { isPetClothesItem } from '../Wardrobe';
import { channelAfter, type DrawResult, type DrawRound, oddsAt, PAID } from '../wire';
import { OddsBox } from './OddsBox';
import { getPoolData, gradeOfPrize, keyOf, type Page, ringOf, showPrize } from './pool';
import { RoundProgress } from './RoundProgress';

/** In boxes per second. */
const SPEED = 60;

/** The draw tab: the kinds, the wheel with the selected kind's pool, its odds, the period's progress and the price. */
export class DrawPanel {
  /**
   * Public because the view asks it whether a spin is running before it changes tabs.
   */
  readonly wheel: TurnTable;
  /** 0 while none is selected. */
  private kind = 0;
  private readonly progress: RoundProgress;
  private readonly dogOdds: OddsBox;
  private readonly clothesOdds: OddsBox;

  constructor(private readonly page: Page) {
    this.wheel = new TurnTable(page);
    this.wheel.setTurntableItem(ringOf(page));
    this.progress = new RoundProgress(page, () => this.updateDrawInfo());
    this.dogOdds = new OddsBox(page.boxOddsDog);
    this.clothesOdds = new OddsBox(page.boxOddsClothes);
    // The wheel turns only once the result is there, so `isDrawing` can't stop a quick second tap;
    // the throttle does for the first second.
    page.btnDraw.onClick(page, () => this.draw(), { throttle: 1000 });
    MarketMgr.getInstance().checkBtnLegalRisk(page.btnDraw);
  }

  show(): void {
    // With no kinds, 0 is passed on, which isn't in the list either, and `drawType` leaves
    // everything as it is.
    this.drawType(drawKinds()[0] ?? 0);
  }

  showKinds(): void {
    const list = this.page.listKinds.onRender(this.page, (tab, kind: number) => {
      tab.selected = kind === this.kind;
      tab.label = kindRow(kind)?.cName ?? String(kind);
      tab.onClick(this.page, () => kind === this.kind || this.drawType(kind));
    });
    list.array = drawKinds();
  }

  /** Selects a kind and shows its pool, if it has a tab. */
  drawType(kind: number): void {
    if (!drawKinds().includes(kind)) return;
    if (this.wheel.isDrawing()) return tip(STILL_SPINNING);
    // Set before the calls below, which all read it: the tabs to mark the selected one, the rest
    // to find the pool and the round.
    this.kind = kind;
    this.showKinds();
    // Keeps up to two earlier tabs in sight: index 5 scrolls to 3, and index 1 to 0 instead of -1.
    this.page.listKinds.scrollTo(Math.max(0, drawKinds().indexOf(kind) - 2), 200);
    this.renderRewardPool();
    this.updateDrawInfo();
    this.updateDrawRate();
  }

  spin({ reward_list }: DrawResult, done: () => void): void {
    notify('PLAY_EFFECT', 'ui_pet_turnplate_start');
    // The keys come from the same `keyOf` as those given to `setPond`, so a prize can be matched
    // with its box.
    this.wheel.draw(reward_list.map(keyOf), SPEED);
    this.wheel.once('EVENT_END_REWARD', this.page, () => {
      notify('PLAY_EFFECT', 'ui_pet_turnplate_end');
      // Has to wait for the end of the spin, as it returns early before that. It runs ahead of
      // `done`, so the price is current when the rewards appear.
      this.updateDrawInfo();
      done();
    });
  }

  /** During a spin nothing is redrawn, so that its result isn't given away. */
  updateDrawInfo(): void {
    if (this.wheel.isDrawing()) return;
    const [round, wasShown] = [this.round(), this.page.boxProgress.visible];
    this.page.boxProgress.visible = !!round;
    if (round) this.progress.show(round);
    // Only the first appearance of a round sets the odds here. Later changes are left to
    // `updateDrawRate(true)`, which can count a rise up; setting them here would use it up unseen.
    if (!wasShown) this.updateDrawRate();
    this.renderPriceBox();
  }

  updateDrawRate(showAni = false): void {
    const round = this.round();
    if (!round || this.wheel.isDrawing()) return;
    const [dog, clothes] = round.draw_id;
    // The odds are in hundredths of a percent: 150 is shown as 1.5%.
    this.dogOdds.show(oddsAt(getGeneralConfig('backyard_pet_clothes/sss_prob'), dog) / 100, showAni);
    this.clothesOdds.show(
      oddsAt(getGeneralConfig('backyard_pet_clothes/permanent_clothes_prob'), clothes) / 100,
      showAni,
    );
  }

  renderPriceBox(): void {
    if (this.wheel.isDrawing()) return;
    const { btnDraw, labPrice, imgDiamond, imgTicket } = this.page;
    const { bag } = PlayerProxy.getCurPlayerProxy();
    const isPaid = channelAfter(this.round()?.draw_count) === PAID;
    const tickets = bag.getItemAmount(T.PET_CLOTHES_TICKET);
    // Tickets are used before diamonds, and a paid draw shows exactly one of the two icons.
    imgTicket.visible = isPaid && tickets > 0;
    imgDiamond.visible = isPaid && tickets === 0;
    labPrice.text = isPaid
      ? tickets > 0
        ? `${tickets}/1`
        : String(drawCost())
      : GameLanguage.getTextById(FREE);
    labPrice.centerX = isPaid ? 18 : 0;
    // Red only where diamonds would be paid and fall short, such as 10 diamonds for a price of 80.
    labPrice.color = imgDiamond.visible && bag.diamond_cnt < drawCost() ? '#ff0000' : '#ffffff';
    btnDraw.getChildByName('text').text = GameLanguage.getTextById(isPaid ? PAID_DRAW : FREE_DRAW);
  }

  private round(): DrawRound | undefined {
    // Kind 0 asks for nothing, so without a selection there is no round.
    return this.kind ? ClothesDraws.getInstance().getDrawRoundInfo(this.kind) : undefined;
  }

  private renderRewardPool(): void {
    const { page, kind } = this;
    const pool = getPoolData(kind);
    const clothes = pool.find(({ type }) => isPetClothesItem(type));
    this.wheel.reset();
    this.wheel.setPond(pool.map(keyOf));
    for (const [i, box] of ringOf(page).entries()) if (pool[i]) showPrize(box, pool[i]);
    setImage(page.boxOddsDog.getChildByName('imgItem'), kindRow(kind)?.cAdultSrc);
    setImage(page.boxOddsClothes.getChildByName('imgItem'), clothes?.icon);
    // The 0 also covers an empty pool, for which `Math.max` alone would give -Infinity.
    showGrade(page.imgOddsGrade, Math.max(0, ...pool.map(gradeOfPrize)));
    page.imgDog.showDog(kind, clothes?.type);
    page.dogTurn.play();
  }

  private draw(): void {
    const { page, kind } = this;
    if (this.wheel.isDrawing()) tip(STILL_SPINNING);
    else if (kind)
      ClothesDraws.getInstance().drawPetClothes(page, kind, [page.btnDraw, page.listKinds, page.tabWardrobe]);
  }
}
