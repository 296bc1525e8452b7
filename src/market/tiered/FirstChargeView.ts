/*
 * Connects the starter offer's page to a `TierPanel`, which draws the days and takes the player
 * through a purchase, while this class supplies the offer's own rules. The first days arrive
 * through `panel.show`, called by the opener of the view. Later updates are merged by the panel,
 * and a resync or a new day reloads the whole list.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { externalTextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { diamondsOf, TierPanel } from './TierPanel';

/** The item type of a dog, less its breed. */
const DOG_ITEM_OFFSET = 50100 - 1000;

/** The starter offer: each day's dog introduces itself. */
export class FirstChargeView extends ui.game.shop.FirstChargeUI {
  readonly panel = new TierPanel(this, {
    offer: 'first_charge',
    contentOf: diamondsOf('first_charge'),
    // An item type of 50103 gives 50103 - 49100 = breed 1003.
    kindOf: ({ type }) => String(type - DOG_ITEM_OFFSET),
    // Runs on each redraw of a day. The dog's reward box gets no amount, and a breed without a row
    // leaves the picture as it was.
    showPrize: ({ type, icon }, callOut = 0) => {
      const breed = getGeneralConfig('breed_pet/pet')?.[type - DOG_ITEM_OFFSET];
      if (breed) this.img_pet.skin = ResManager.getResDir(breed.cAdultFullSrc);
      this.dialogTxt.text = GameLanguage.getTextById(externalTextId(callOut));
      return { bgSkin: icon, amount: '' };
    },
    // `TieredGiftCommand` takes this up and asks the server before it creates the order.
    buy: ({ iDay }, goods_id) => notify('TRY_PAY_FIRST_CHARGE', { iday: iDay, goods_id }),
  });

  override init(): void {
    super.init();
    this.btn_off.onClick(this, this.closeView);
    this.loop.play(0, true);
    const options = { page: this, ...quietly };
    const reload = () =>
      GameMessageMgr.ask('first_charge/info', {}, ({ info }) => this.panel.refresh(info), options);
    listen(this, {
      UPDATE_FIRST_CHARGE_VIEW: (update) => this.panel.update(update.day, update),
      HIDE_FIRST_CHARGE_VIEW: () => this.closeView(),
      RESYNC_PLAYER: reload,
      NEW_DAY: reload,
    });
  }
}
