/*
 * Fills the login page with the channel's images and the texts of the current language, chooses
 * which legal notices to show, and runs the opening cover. `init` comes first; `coverWidth` may
 * follow as often as the screen changes, and copies the background image that `init` has set.
 * While the cover is visible, the scene also waits longer before it starts the login by itself.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import type { TextId } from '#config/TextId';
import { clock, Image, stage } from '#engine';
import { APP_CHANNEL } from '#platform/native/APP_CHANNEL';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { RES, ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { hasNotices, loginSkins } from './loginAssets';
import { loginSettings } from './settings';
import { writeName } from './writeName';

/** How long the cover is shown at start-up. */
const COVER_MS = 1500;

/** The login page, with its texts, legal notices and animations. */
export class LoginUI extends ui.game.LoginUI {
  /**
   * Even indexes lie to the left of the background and odd ones to the right, moving outwards in
   * pairs.
   */
  private readonly mirrors: Image[] = [];

  /** Skips the usual opening: on this page, the `close` timeline removes the cover. */
  override init(): void {
    this.initLoginView();
    this.write();
    // The language number serves as the index, so the picker's entries must keep the order of
    // those numbers.
    this.inputLang.selectedIndex = GameLanguage.getCurLan();
    this.showNotices();
    if (hasNotices()) this.showCover();
    for (const motion of [this.swing, this.leap, this.breathe, this.fall, this.drift]) motion.play(0, true);
  }

  /** Extends the background on wide screens with mirrored copies. */
  coverWidth(width: number): void {
    const { img_bg, mirrors, boxCenterItem } = this;
    // Copies needed on each side. With a background 1200 wide, a width of 1600 gives ceil(0.33 /
    // 2) = 1, and 1200 or less gives 0.
    const beside = Math.max(0, Math.ceil((width / img_bg.width - 1) / 2));
    // Starts at the copies already made, so a repeated call adds only what is missing. A narrower
    // screen removes none.
    for (let i = mirrors.length; i < beside * 2; i++) {
      const mirror = Object.assign(new Image(img_bg.skin), { anchorX: 0.5, anchorY: 0.5 });
      const away = Math.floor(i / 2) + 1;
      mirror.size(img_bg.width, img_bg.height);
      // One pixel less than the full width makes neighbours overlap, which hides the seam. For a
      // background at x 360, the first pair lands at -839 and 1559.
      mirror.pos(img_bg.x + (i % 2 ? 1 : -1) * away * (img_bg.width - 1), img_bg.y);
      // Odd distances are flipped and even ones are not, so that the edges that meet show the same
      // part of the image.
      mirror.scaleX = away % 2 ? -1 : 1;
      // Index 0 puts the copy behind everything else in the box.
      boxCenterItem.addChildAt(mirror, 0);
      mirrors.push(mirror);
    }
  }

  private initLoginView(): void {
    const skins = loginSkins();
    this.img_bg.skin = skins.img_bg;
    this.btnCommonLogin.skin = skins.btnCommonLogin;
    this.img_title.skin = ResManager.getResDir('login/img_login_title.png', RES.LOCAL);
    this.progressBar.skin = ResManager.getResDir('login/progress_empty.png', RES.LOCAL);
  }

  private write(): void {
    const text = (id: TextId) => GameLanguage.getTextById(id);
    writeName(this.boxName, text(101551));
    this.btnCommonLogin.label = this.btnDebugLogin.label = text(101552);
    this.labConnecting.text = text(101553);
    this.inputUserId.prompt = text(101554);
    this.labAddress.text = text(101555);
    this.labCdn.text = text(101556);
    this.labVersion.text = text(101557);
    this.labAge.text = text(60600202);
  }

  private showNotices(): void {
    const { labText01, labText03, labText04, lab4399 } = this;
    const isHuawei =
      cur_sdk() === SDK_TYPE.SDK_HUAWEI || sdkPlatform()?.getChannelName() === APP_CHANNEL.HUAWEI;
    // Plain notices need both the module switch and the locally stored flag to be off.
    const isPlain =
      !ModuleSwitchMgr.isModuleOpen('SIGN_IN_CAMOUFLAGE_OPEN') &&
      !LocalStorageMgr.get_SIGN_IN_CAMOUFLAGE_OPEN();
    const { rights, publisher } = loginSettings.operator;
    // Where `isHuawei` holds, these labels keep the text they already have.
    if (!isHuawei) {
      labText01.text = `${publisher}  ${rights}`;
      labText04.text = rights;
    }
    lab4399.visible = cur_sdk() === SDK_TYPE.SDK_4399;
    // The first label and the pair below exclude each other: `isHuawei` or `isPlain` selects the
    // first, anything else the pair. Without notices all three stay hidden.
    labText01.visible = hasNotices() && (isHuawei || isPlain);
    labText03.visible = labText04.visible = hasNotices() && !isHuawei && !isPlain;
  }

  private showCover(): void {
    // The stage may hold a box of this name, which is removed as the page's own cover appears.
    stage.getChildByName('box_shanpin')?.destroy();
    this.boxBefore.visible = true;
    // Registered before the timeline can start, so its end is not missed. The cover stays for
    // `COVER_MS`, then `close` plays, and only after that is the box hidden.
    this.close.once('complete', this, this.hideCover);
    clock.once(COVER_MS, this, () => this.close.play());
  }

  private hideCover(): void {
    this.boxBefore.visible = false;
  }
}
