import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import * as ui from '#ui/pages';
import { diaryTextId, homeDiary } from './homeDiary';

/** Covers a scene while it is prepared, with tips about the game. */
export class SecenAniUI extends ui.game.secenAniUI {
  static readonly BUNDLE_NAME = 'SceneAni';

  /** Puts up another tip. */
  showText(): void {
    const tips = ConstVal('SCENE_CHANGE_TIP_LIST') ?? [];
    const tip = tips[Math.floor(Math.random() * tips.length)];
    this.tipsBox.visible = tip !== undefined;
    if (tip) this.tipsText.text = GameLanguage.getTextById(tip);
  }
}

/** The same with today's page of the home's diary. */
export class LoginDaysUI extends ui.game.LoginDaysUI {
  static readonly BUNDLE_NAME = 'LoginDays';

  showText(): void {
    const textId = diaryTextId();
    if (textId === undefined) return;
    this.labDay.text = `第${homeDiary.days}天`;
    this.labUnlock.text = GameLanguage.getTextById(textId);
  }
}
