/*
 * Turns notifications into pages of the pop-up layer, and strings a roll's result together from
 * several of them. Pages don't know what follows them: a handler passes an `ended` or a callback
 * to one step, and that starts the next, often by sending another of these notifications. A roll
 * thus goes from the draw page's animation to the reward pop-up, then to the new items and last to
 * the upgraded ones. Callers that wait for `ended` depend on it being run on the paths where a
 * page doesn't open, too.
 */
import { mergeItems } from '#config/items';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { Handler } from '#engine';
import { findView, openView } from '#scene/view/openView';
import { DogAccessoryCollectionView } from './collection/DogAccessoryCollectionView';
import { DogAccessoryShopView } from './draw/DogAccessoryShopView';
import { DogAccessoryGiftView } from './gift/DogAccessoryGiftView';
import { DogAccessoryGuideView } from './guide/DogAccessoryGuideView';
import { sendReqOpenKind } from './requests';
import { isOwned } from './rules';
import { DogAccessoryTicketShopView } from './tickets/DogAccessoryTicketShopView';
import { DogAccessoryUpgradeView, type Upgrades } from './upgrade/DogAccessoryUpgradeView';
import type { GiftShop, GiftUpdate, GuideState, PriceDelta, RollResult, ShowKind } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the draw page, on a kind if that is open. `ended` runs once the page has closed or failed to open. */
    SHOW_DOG_ACCESSORY_SHOP_VIEW: { kind?: ShowKind; ended?: () => void } | undefined;
    /** `ended` runs once the player has dismissed the introduction, or left the draw page that it led to. */
    SHOW_DOG_ACCESSORY_GUIDE_VIEW: { kind: ShowKind; guide_state: GuideState; ended: () => void };
    SHOW_DOG_ACCESSORY_GIFT_VIEW: GiftShop;
    SHOW_DOG_ACCESSORY_TICKET_SHOP_VIEW: ShowKind;
    SHOW_DOG_ACCESSORY_COLLECTION_VIEW: ShowKind;
    SHOW_DOG_ACCESSORY_UPGRADE_VIEW: Upgrades;
    SHOW_ROLL_RESULT: { kind: ShowKind; result: RollResult[]; price_delta: Record<string, PriceDelta> };
    /** The page with a roll's new or upgraded items has closed. */
    UPDATE_ACCESSORY_FINISHED: void;
    UPDATE_ACCESSORY_GIFT_VIEW: GiftUpdate;
  }
}

/**
 * `as const` keeps the literal names, from which `Handles` derives the handlers that the class has
 * to implement. A handler's name is `_do_` and the notification's name in lower case.
 * UPDATE_ACCESSORY_FINISHED and UPDATE_ACCESSORY_GIFT_VIEW are missing here because this class
 * doesn't handle them.
 */
const names = [
  'SHOW_DOG_ACCESSORY_SHOP_VIEW',
  'SHOW_DOG_ACCESSORY_GUIDE_VIEW',
  'SHOW_DOG_ACCESSORY_GIFT_VIEW',
  'SHOW_DOG_ACCESSORY_TICKET_SHOP_VIEW',
  'SHOW_DOG_ACCESSORY_COLLECTION_VIEW',
  'SHOW_DOG_ACCESSORY_UPGRADE_VIEW',
  'SHOW_ROLL_RESULT',
] as const;

const layer = UI_ZORDER_POPUP;

/** Opens the pages of accessories and toys, and presents a roll's result. */
export class DogAccessoryCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_dog_accessory_shop_view({
    kind,
    ended,
  }: Notifications['SHOW_DOG_ACCESSORY_SHOP_VIEW'] = {}): void {
    sendReqOpenKind((kinds) => {
      // Checked in the reply rather than before the request, as the page may have opened in the
      // meantime. `ended` still has to run here, or a caller such as the introduction would wait
      // for good.
      if (kinds.length === 0 || findView(DogAccessoryShopView)?.isOpen) return ended?.();
      openView(DogAccessoryShopView, { layer, ended, opened: (view) => view.initOpenKind(kinds, kind) });
    });
  }

  _do_show_dog_accessory_guide_view(guide: Notifications['SHOW_DOG_ACCESSORY_GUIDE_VIEW']): void {
    const { kind, guide_state, ended } = guide;
    // Kept for `ended`, which isn't given the view. It stays undefined if the page never opened,
    // and the caller's `ended` then runs at once.
    let page: DogAccessoryGuideView | undefined;
    openView(DogAccessoryGuideView, {
      layer,
      opened: (view) => {
        page = view;
        view.updateView(kind, guide_state);
      },
      // Accepting hands `ended` on to the draw page, so it runs when that one is done and not here
      // as well.
      ended: () => (page?.isAccepted ? notify('SHOW_DOG_ACCESSORY_SHOP_VIEW', { kind, ended }) : ended()),
    });
  }

  _do_show_dog_accessory_gift_view(shop: GiftShop): void {
    // While a gift page is found, the notification is dropped together with its shop data.
    if (!findView(DogAccessoryGiftView))
      openView(DogAccessoryGiftView, { layer, opened: (view) => view.show(shop) });
  }

  _do_show_dog_accessory_ticket_shop_view(kind: ShowKind): void {
    openView(DogAccessoryTicketShopView, { layer, opened: (view) => view.updateTicket(kind) });
  }

  _do_show_dog_accessory_collection_view(kind: ShowKind): void {
    openView(DogAccessoryCollectionView, { layer, opened: (view) => view.updateView(kind) });
  }

  /** Shows the new items first, then the upgraded ones. */
  _do_show_dog_accessory_upgrade_view({ kind, add, upgrade }: Upgrades): void {
    // This also stops the second round: closing a page of new items without any upgrades sends two
    // empty lists, which end here.
    if (add.length + upgrade.length === 0) return;
    openView(DogAccessoryUpgradeView, {
      layer,
      opened: (view) => view.updateView({ kind, add, upgrade }),
      ended: (how) => {
        notify('UPDATE_ACCESSORY_FINISHED');
        // The follow-up has an empty `add`, so the second page can't start a third.
        // UPDATE_ACCESSORY_FINISHED goes out after both pages, before the next one is asked for.
        if (how === 'closed' && add.length > 0)
          notify('SHOW_DOG_ACCESSORY_UPGRADE_VIEW', { kind, add: [], upgrade });
      },
    });
  }

  /** The animation, the reward pop-up, then the upgrades. Without the draw page, only the animation is left out. */
  _do_show_roll_result({ kind, result, price_delta }: Notifications['SHOW_ROLL_RESULT']): void {
    // The record's keys are item keys turned into strings, hence `Number`. Items whose worth
    // didn't rise are dropped, so a roll may leave nothing to show.
    const changes = Object.entries(price_delta)
      .map(([key, change]) => ({ key: Number(key), ...change }))
      .filter(({ delta }) => delta > 0);
    // `origin` is the item's progress before the roll, which is what tells a new item from a
    // raised one.
    const add = changes.filter(({ origin }) => !isOwned(origin));
    const upgrade = changes.filter(({ origin }) => origin.quality > 0);
    const showUpgrades = () => notify('SHOW_DOG_ACCESSORY_UPGRADE_VIEW', { kind, add, upgrade });
    const showGoods = () => {
      // The items of ten draws are merged for a single pop-up. A draw without `item_list` adds
      // nothing, and if no draw has one, the pop-up is skipped and the upgrades follow directly.
      const data = mergeItems(result.flatMap(({ item_list = [] }) => item_list));
      if (data.length === 0) showUpgrades();
      else notify('COMMON_GET_AWARD', { data, callback: Handler.once(null, showUpgrades) });
    };
    const page = findView(DogAccessoryShopView);
    if (page) page.playRollAni(kind, result, showGoods);
    else showGoods();
  }
}
