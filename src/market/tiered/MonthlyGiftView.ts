/*
 * Shows the monthly offer: a `TierPanel` draws tabs, rewards and prices, while this class applies
 * the month's theme and sets the stage for the main prize. Both sides share `info`, from which
 * `prizes` derives the month's dog and clothes for the panel's callbacks. That is why `show` has
 * to run before anything is drawn or bought.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { getItemIcon } from '#config/items';
import type { RewardItem } from '#config/rewards';
import { listen } from '#core/listen';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { createOrder } from '../orders/cash';
import type { ShownItem } from '../parts/items';
import { diamondsOf, TierPanel } from './TierPanel';
import { currentTheme } from './theme';
import { type MonthlyGiftInfo, monthlyPrizes } from './wire';

/** The monthly offer. Its rounds are bought in order. */
export class MonthlyGiftView extends ui.game.shop.newHolidayGiftUI {
  private info!: MonthlyGiftInfo;
  readonly panel: TierPanel = new TierPanel(this, {
    offer: 'monthly_gift',
    isInOrder: true,
    contentOf: diamondsOf('monthly_gift'),
    // Clothes and other prizes have no kind, so buying their round skips the question about room
    // for a dog.
    kindOf: ({ type }) => (type === T.MONTHLY_DOG ? this.prizes.kind : undefined),
    showPrize: (prize) => this.showFirstBoxGoods(prize),
    // The panel knows rounds as days, so `iDay` is the round's number here.
    buy: ({ iDay }, goodsId) => createOrder(String(goodsId), 1, { monthly_gift_round: iDay }),
  });

  override init(): void {
    super.init();
    this.btn_off.onClick(this, this.closeView);
    this.renderTheme();
    this.loop.play(0, true);
    const options = { page: this, ...quietly };
    const reload = () => GameMessageMgr.ask('monthly_gift/info', {}, (info) => this.refresh(info), options);
    listen(this, {
      UPDATE_MONTHLY_GIFT_VIEW: (update) => this.panel.update(update.round, update),
      RESYNC_PLAYER: reload,
      NEW_DAY: reload,
    });
  }

  show(info: MonthlyGiftInfo): void {
    // Stored before the panel draws, since drawing calls `showPrize`, which reads `info` through
    // `prizes`.
    this.info = info;
    this.panel.show(info.month_data);
  }

  private refresh(info: MonthlyGiftInfo): void {
    this.info = info;
    this.panel.refresh(info.month_data);
  }

  private get prizes() {
    return monthlyPrizes(getGeneralConfig('monthly_gift/args')!, this.info);
  }

  private renderTheme(): void {
    const theme = currentTheme();
    // Without a theme, the title and pictures stay as the layout sets them.
    if (!theme) return;
    const image = (name: string) => ResManager.getResDir(`${theme.cResource}/${name}.png`);
    this.labTitle.text = theme.cName;
    this.monthlyBG.skin = ResManager.getResDir(theme.cBackground);
    this.element01.skin = image('img_element01');
    this.element02.skin = image('img_element02');
    this.imgdot01.skin = this.imgdot02.skin = image('img_dot');
  }

  /**
   * The stage shows the dog for a dog or clothes prize and the dog food for anything else. The
   * returned item is for the reward box: "SSS" stands in place of a number for the dog, and
   * clothes have no amount.
   */
  private showFirstBoxGoods({ type, icon, amount }: RewardItem): ShownItem {
    const { kind, clothes } = this.prizes;
    const breed = getGeneralConfig('breed_pet/pet')?.[kind];
    const hasDog = type === T.MONTHLY_DOG || type === T.MONTHLY_CLOTHES;
    this.img_pet.visible = hasDog;
    this.dogFood.visible = !hasDog;
    this.img_level.visible = type === T.MONTHLY_DOG;
    // Any other prize, or a dog whose breed has no row, keeps the reward's own icon and amount in
    // its box.
    if (!hasDog || !breed) return { bgSkin: icon, amount };
    if (type === T.MONTHLY_DOG) {
      this.img_pet.showDog(kind);
      return { bgSkin: breed.cAdultSrc, amount: 'SSS' };
    }
    this.img_pet.showDog(kind, clothes);
    return { bgSkin: clothes ? getItemIcon(clothes) : icon, amount: '' };
  }
}
