import { getGeneralConfig } from '#config/getGeneralConfig';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { device, type Node } from '#engine';
import { APP_CHANNEL } from '#platform/native/APP_CHANNEL';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import { MarketEntryType } from './marketTypes';

const { ENABLE_MARKET, UNABLE_CONSUME_DIAMOND, UNABLE_CONSUME_ALL, UNABLE_NOT_CONSUME } = MarketEntryType;

export const diamondCount = (): number => PlayerProxy.getCurPlayerProxy().bag.diamond_cnt;

/** Whether the player can pay with money. */
export function platform_enable_recharge(): boolean {
  return getModuleSwitch('IN_APP_PURCHASE_OPEN') === 1 && (sdkPlatform()?.payable() ?? false);
}

/** The market mode. It can change at any time, for example when the player gets their first diamond. */
export function getMarketEnableType(): MarketEntryType {
  if (platform_enable_recharge()) return ENABLE_MARKET;
  const takesDiamonds = diamondCount() > 0 || (device.ios && cur_sdk() !== SDK_TYPE.SDK_FACEBOOK);
  return takesDiamonds ? UNABLE_CONSUME_DIAMOND : UNABLE_NOT_CONSUME;
}

/** The mode that the iOS shop switch asks for. */
export function iosMarketEnableType(): MarketEntryType {
  if (platform_enable_recharge()) return ENABLE_MARKET;
  const choice = getModuleSwitch('IOS_SHOP_OPEN');
  if (choice === 2) return UNABLE_CONSUME_ALL;
  return choice === 1 && diamondCount() > 0 ? UNABLE_CONSUME_DIAMOND : UNABLE_NOT_CONSUME;
}

/** Whether goods with a cash price are shown. */
export function showsCashGoods(): boolean {
  const mode = getMarketEnableType();
  return mode === ENABLE_MARKET || mode === UNABLE_CONSUME_ALL;
}

export function isShopOpened(): boolean {
  const { highestStar, views } = PlayerProxy.getCurPlayerProxy();
  const { STAR_FOR_MARKET_OPEN = 0 } = getGeneralConfig('global/args_uncommon') ?? {};
  const isKnown = highestStar > STAR_FOR_MARKET_OPEN || views.viewShouldShow(VIEW_TYPE.MARKET);
  return isKnown && getMarketEnableType() !== UNABLE_NOT_CONSUME;
}

/** Whether to show a notice that payments are unavailable on this device but work on others. */
export function shallDirectToAndroid(): boolean {
  return device.ios && iosMarketEnableType() === UNABLE_CONSUME_ALL;
}

/** Whether draw buttons must show their protective form, as they do in the publisher's own app. */
export function legalRiskProtectOpen(): boolean {
  const isOwnApp = (device.ios || device.android) && sdkPlatform()?.getChannelName() === APP_CHANNEL.VERRANO;
  return isOwnApp && getModuleSwitch('THE_LEGAL_RISK_PROTECT') !== 0;
}

/** Shows a draw button's protective child `boxApp`, or its ordinary child `text`. */
export function checkBtnLegalRisk(button?: Node | null): void {
  const isProtected = legalRiskProtectOpen();
  const [text, boxApp] = [button?.getChildByName('text'), button?.getChildByName('boxApp')];
  if (text) text.visible = !isProtected;
  if (boxApp) boxApp.visible = isProtected;
}
