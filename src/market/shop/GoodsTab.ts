/*
 * Fills the goods panel with section titles, pack cards and rows of tiles, chosen by the player's
 * star and by what can still be bought. The current offer is turned into a list of small builder
 * functions, which run in order and record each node under its goods id and each title under its
 * section. A text description of the offer is kept to tell a real change from a mere refresh.
 * Nothing is built before the first show(), and methods that look up a node first run the builders
 * still waiting.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getItemConfig } from '#config/items';
import { CONFIRM, CONFIRM_PURCHASE } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { clock, Handler, type Node, type PartOf } from '#engine';
import { ResManager } from '#res/ResManager';
import { ShowMsg } from '#ui/message/ShowMsg';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { isGoodInNewGoodLayOut, isGoodsExist, mergeBoxListItems } from '../goods/availability';
import { getCellItems } from '../goods/contents';
import { marketState } from '../marketState';
import { buyGoods, sendReqBuyItem } from '../orders/diamonds';
import { CardStack } from '../parts/CardStack';
import { showPack } from '../parts/packs';
import { itemsOf } from '../rules';
import { getMarketGood, type MarketGood } from '../tables';

type Shop = ui.game.shop.vipUI;

/**
 * The children of a boxList row, as named in the page layout. The length of this list is also the
 * number of ids that addTiles puts in one row.
 */
const TILES = ['good1', 'good2', 'good3'] as const;
const JUMP_MS = 300;

/** The goods in their sections: packs as cards, and list goods three in a row. */
export class GoodsTab {
  /** Each section's title and the number of cards and rows below it. */
  private readonly sections = new Map<number, { title: Node; count: number }>();
  /** The card or tile of each goods id. */
  readonly cells = new Map<number, { node: Node; section: number }>();
  private readonly stack: CardStack;
  private wasShown = false;
  /** Each builds one of the titles, cards and rows that are still missing. */
  private unbuilt: (() => void)[] = [];
  /** The goods that the cards show: they stay as they are until this changes. */
  private offered = '';

  constructor(
    private readonly shop: Shop,
    page: string,
  ) {
    this.stack = new CardStack(shop.boxGoods, page);
  }

  /** The cards are built when the tab is first shown: those in view at once, the others a frame later. */
  show(): void {
    // Showing the tab again changes nothing; later changes of the offer come in through
    // renderGoodsLayout.
    if (this.wasShown) return;
    this.wasShown = true;
    this.offered = describe(sectionsOnOffer());
    this.unbuilt = this.planCards();
    // The check comes before each piece, so the piece that fills the panel is the last one built
    // in this frame.
    while (this.unbuilt.length > 0 && !this.stack.fillsPanel) this.unbuilt.shift()!();
    // If a jump or a purchase has run the waiting builders before this frame comes, the list is
    // empty and only the panel is refreshed.
    clock.frameOnce(1, this.shop, () => this.buildRest());
  }

  renderGoodsLayout(): void {
    const offered = describe(sectionsOnOffer());
    // Before the first show there is nothing to redraw, as show() reads the offer itself. An
    // unchanged offer keeps its nodes.
    if (!this.wasShown || offered === this.offered) return;
    this.offered = offered;
    const panel = this.shop.boxGoods;
    // Read before the stack is cleared and put back at the end. Everything is rebuilt within this
    // call, not a frame later, so that the old position can be restored on the complete content.
    const { scrollValue } = panel;
    this.stack.clear();
    this.sections.clear();
    this.cells.clear();
    this.unbuilt = this.planCards();
    this.buildRest();
    panel.scrollValue = scrollValue;
  }

  /** Removes goods that are now sold out, and their section's title with the last of them. */
  showBuyItemSucc(id: number): void {
    // The card may still be waiting to be built, and it has no entry in cells until then.
    this.buildRest();
    const cell = this.cells.get(id);
    if (!cell || isGoodsExist(id)) return;
    // Records the offer without the sold goods, so that a renderGoodsLayout that follows sees no
    // difference and doesn't rebuild the panel.
    this.offered = describe(sectionsOnOffer());
    const section = this.sections.get(cell.section)!;
    this.cells.delete(id);
    // With two cards in a section, the first sale takes the count from 2 to 1 and removes that
    // card alone; the second takes it to 0 and removes the title too.
    if (--section.count > 0) return this.stack.remove(cell.node);
    this.sections.delete(cell.section);
    this.stack.remove(section.title, cell.node);
  }

  direct_to_good_title(section: number): void {
    // The target may lie below the part built so far, so its title has to be created before it can
    // be found. A section that is not on offer leaves the panel where it is.
    this.buildRest();
    const title = this.sections.get(section)?.title;
    if (title) this.shop.boxGoods.slideTo(title.y, JUMP_MS, 'linearNone');
  }

  private planCards(): (() => void)[] {
    return sectionsOnOffer().flatMap(({ section, title, entries }) => {
      const cards = entries.map(
        (entry) => () =>
          Array.isArray(entry) ? this.addTiles(section, entry) : this.addCard(section, entry),
      );
      // The title comes first because the stack is filled in this order, and because its builder
      // registers the section that showBuyItemSucc looks up for a cell.
      return [() => this.addTitle(section, title, entries.length), ...cards];
    });
  }

  private buildRest(): void {
    // splice(0) empties the list before the first builder runs, so no piece is built twice however
    // often this is called.
    for (const build of this.unbuilt.splice(0)) build();
    this.shop.boxGoods.refresh();
  }

  private addTitle(section: number, name: string, count: number): void {
    const title = this.stack.add(this.shop.boxTitle);
    title.getChildByName('label').text = name;
    this.sections.set(section, { title, count });
  }

  private addCard(section: number, id: number): void {
    const [node, good] = [this.stack.add(this.shop.boxPack), getMarketGood(id)!];
    showPack(node, good, endOf(id), () => {
      buyGoods(id);
      if (good.cPriceType === 'CASH') notify('PLAY_EFFECT', 'ui_pet_pick');
    });
    this.cells.set(id, { node, section });
  }

  /**
   * Fills one row and calls itself with the ids left over. Five ids give a row of three and a row
   * of two, whose third tile stays hidden as in the layout.
   */
  private addTiles(section: number, ids: readonly number[]): void {
    const row = this.stack.add(this.shop.boxList);
    for (const [i, id] of ids.slice(0, TILES.length).entries()) {
      const node = row.getChildByName(TILES[i]!);
      showTile(node, id, getMarketGood(id)!);
      this.cells.set(id, { node, section });
    }
    if (ids.length > TILES.length) this.addTiles(section, ids.slice(TILES.length));
  }
}

/** The sections that have goods for the player: single goods are cards, and groups of them tiles. */
function sectionsOnOffer() {
  const star = marketState().market_ext_info.market_star;
  // Object.entries lists integer keys in ascending order, which then decides the order of the
  // sections from top to bottom.
  return Object.entries(getGeneralConfig('market/item_market_Layout_new') ?? {}).flatMap(([key, row]) => {
    // Both ends count as inside: a condition of [3, 5] admits the stars 3, 4 and 5.
    if (!row || star < row.iCondition[0] || star > row.iCondition[1]) return [];
    const entries = mergeBoxListItems(isGoodInNewGoodLayOut(row).cGoodsID ?? []);
    // A section without entries is dropped here, so no title is ever built without something below
    // it.
    return entries.length > 0 ? [{ section: Number(key), title: row.cTitle, entries }] : [];
  });
}

/**
 * Two offers are equal when sections, ids and end times agree. Section 1 with the entries 2101 and
 * [2201, 2202], none with an end time, gives [[1,[[2101,-1],[2201,-1],[2202,-1]]]]. A pack that
 * returns with a new end time therefore counts as a change.
 */
function describe(sections: ReturnType<typeof sectionsOnOffer>): string {
  return JSON.stringify(
    sections.map(({ section, entries }) => [section, entries.flat().map((id) => [id, endOf(id)])]),
  );
}

/**
 * Goods without an end time give -1, both in the description and for the pack card.
 */
const endOf = (id: number): number => marketState().item_info.get(id)?.end_time ?? -1;

function showTile(tile: PartOf<Shop['boxList'], 'good1'>, id: number, good: MarketGood): void {
  const [item] = getCellItems(good);
  // Tiles are hidden in the layout, so those without goods at the end of a row don't show.
  tile.visible = true;
  if (item) {
    tile.getChildByName('imgGold').skin = ResManager.getResDir(item.bgSkin);
    tile.getChildByName('goodsNum').text = makeSplitNumberText(item.amount);
  }
  tile.getChildByName('btnBuyGEMS').label = good.cPrice;
  // One field drives both badges, so at most one of them is visible: 1 shows imgValue, 2 shows
  // imgHot, and other values neither.
  tile.getChildByName('imgValue').visible = good.iHotSale === 1;
  tile.getChildByName('imgHot').visible = good.iHotSale === 2;
  tile.onClick(tile, () => confirmPurchase(id, good), { throttle: 500 });
}

/**
 * Tapping a tile only asks; the order is sent by the handler that is passed to the message box.
 */
function confirmPurchase(id: number, good: MarketGood): void {
  // Goods without items fall back to type 0 and amount 0, so the question can still be put
  // together.
  const [{ type = 0, amount = 0 } = {}] = itemsOf(good);
  const values = {
    price: good.cPrice,
    count: makeSplitNumberText(amount),
    type: getItemConfig()[type]?.cName ?? '',
  };
  const text = GameLanguage.getFormatTextByTextID(CONFIRM_PURCHASE, values);
  const buy = Handler.once(null, () => sendReqBuyItem(id));
  ShowMsg(text, [GameLanguage.getTextById(CONFIRM)], buy, null, '__msg_box_market_buy_good', 1);
  notify('PLAY_EFFECT', 'ui_pet_pick');
}
