import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { DAY_NUMBER, externalTextId } from '#config/TextId';
import { getTextById } from '#config/texts';
import * as ui from '#ui/pages';
import { diaryTextId, homeDiary } from './homeDiary';

/** Covers a scene while it loads, and shows gameplay tips. */
export class SecenAniUI extends ui.game.secenAniUI {
  /** Shows a random tip. */
  showText(): void {
    const tips = ConstVal('SCENE_CHANGE_TIP_LIST') ?? [];
    const tip = tips[Math.floor(Math.random() * tips.length)];
    this.tipsBox.visible = tip !== undefined;
    if (tip) this.tipsText.text = getTextById(externalTextId(tip));
  }
}

/** Covers a scene while it loads, and shows today's page of the home's diary. */
export class LoginDaysUI extends ui.game.LoginDaysUI {
  showText(): void {
    const textId = diaryTextId();
    if (textId === undefined) return;
    this.labDay.text = GameLanguage.getFormatTextByTextID(DAY_NUMBER, [homeDiary.days]);
    this.labUnlock.text = GameLanguage.getTextById(textId);
  }
}
