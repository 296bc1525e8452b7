import { GameLanguage } from '#config/GameLanguage';
import { GameLanguageSupport } from '#config/GameLanguageSupport';
import { device, forceFont, loadOne } from '#engine';
import { loginChannel } from '#net/LoginChannel';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import { AssetsLoader } from '#res/AssetsLoader';
import { RES, ResManager } from '#res/ResManager';

/** The font for native apps, whose system fonts lack some characters. */
const APP_FONT = 'ttf_font/font_FZLanTYJW_Zhong.ttf';
const packaged = (path: string): string => ResManager.getResDir(path, RES.LOCAL, true);

const isFacebook = (): boolean => cur_sdk() === SDK_TYPE.SDK_FACEBOOK;
const isEnglishFacebook = (): boolean =>
  isFacebook() && loginChannel().getLocale() === GameLanguageSupport.EN;

/** Channel-specific images, keyed by the name of the page's node. */
export function loginSkins() {
  return {
    img_bg: packaged('login/img_login_bg.jpg'),
    btnCommonLogin: packaged(isFacebook() ? 'wx_login_btn02.png' : 'btn_login.png'),
  };
}

/** Loads the assets that the login page needs before it appears. Start-up calls this early. */
export function loadLoginAssets(owner: object, done: (ok: boolean) => void): void {
  AssetsLoader.load(loginAssets(), owner, done, { group: 'LOGIN_BASE' });
}

function loginAssets(): string[] {
  const { img_bg, btnCommonLogin } = loginSkins();
  const atlases = ResManager.getResDir(['login.atlas', 'loginScene.atlas'], RES.LOCAL);
  const files = [...atlases, img_bg, btnCommonLogin];
  if (isEnglishFacebook() && device.android) files.push(packaged('font/ens.ttf'));
  return files;
}

/** Switches to the single font that some channels are limited to. */
export function useChannelFont(owner: object): void {
  if (isEnglishFacebook() && device.ios) forceFont('Helvetica');
  if (!loginChannel().isAppSDK()) return;
  loadOne(ResManager.getResDir(APP_FONT), owner, (family) => {
    if (typeof family === 'string') forceFont(family);
  });
}

/** The legal notices are only shown to Chinese players. */
export const hasNotices = (): boolean => GameLanguage.getCurLan() === GameLanguageSupport.CN;
