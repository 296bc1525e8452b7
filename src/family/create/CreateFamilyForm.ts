/*
 * Binds the page on which a player enters a family's name, announcement and joining conditions,
 * and sends them off as a request. The constructor only attaches handlers, while reset() fills in
 * the price and the default texts, so it has to run before the form is shown. A press on the
 * button goes through checkToBuildFamily(), which stops at the first entry that fails.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import {
  ANNOUNCEMENT_TOO_LONG,
  DEFAULT_ANNOUNCEMENT,
  FAMILY_NAME_TOO_LONG,
  TOO_FEW_COINS_TO_FOUND,
} from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import { colors } from '#ui/kit/colors';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { ConditionForm } from '../ConditionForm';
import { fits } from '../fits';
import { sendReqCreateFamily } from '../model/membership';

/** The form with which a player founds a family. */
export class CreateFamilyForm {
  private readonly condition: ConditionForm;

  constructor(private readonly page: ui.game.union.JoinUI) {
    const { btnBuild, name_input, annouce_input } = page;
    this.condition = new ConditionForm(page);
    btnBuild.onClick(page, () => this.checkToBuildFamily(), { throttle: 500 });
    // Leaving the field can only hide the hint. It appears when the button is pressed without a
    // name.
    name_input.on('blur', page, () => {
      if (name_input.text) page.tips.visible = false;
    });
    // A click beside the text, but within its surrounding box, also starts typing. The input must
    // therefore have a parent.
    annouce_input.parent!.onClick(page, () => annouce_input.focus());
  }

  /** Clears the form, except for how to reach the player. */
  reset(): void {
    const { page } = this;
    page.name_input.text = '';
    page.tips.visible = false;
    page.annouce_input.text = GameLanguage.getTextById(DEFAULT_ANNOUNCEMENT);
    this.condition.show({ star: 0, filter: 0 });
    page.goldnum.text = makeSplitNumberText(this.price);
    this.showPrice();
  }

  private get price(): number {
    return ConstVal('FAMILY_CREATE_COIN', 200_000);
  }

  /** Shows whether the player can afford a family, and returns it. */
  private showPrice(): boolean {
    const isEnough = PlayerProxy.getCurPlayerProxy().bag.coin >= this.price;
    this.page.goldnum.color = isEnough ? colors.gold : colors.bad;
    this.page.btnBuild.gray = !isEnough;
    return isEnough;
  }

  private checkToBuildFamily(): void {
    const { page } = this;
    const name = page.name_input.text;
    notify('PLAY_EFFECT', 'ui_page_click');
    page.tips.visible = !name;
    if (!name) return;
    const { annouce_input, inputContact, btnBuild } = page;
    const announcement = annouce_input.text;
    // Limits count Chinese characters, and fits() doubles them: 8 allows a measured length of 16.
    // It shows its own tip on failure.
    if (!fits(name, ConstVal('FAMILY_NAME_MAX_LEN', 8), FAMILY_NAME_TOO_LONG)) return;
    if (!fits(announcement, ConstVal('FAMILY_ANNOUNCE_MAX_LEN', 60), ANNOUNCEMENT_TOO_LONG)) return;
    // The coins may have changed since reset(), so they are compared and the colours redrawn
    // before anything is sent.
    if (!this.showPrice()) return tip(TOO_FEW_COINS_TO_FOUND, 'cannot build because lack money');
    sendReqCreateFamily(name, announcement, this.condition.value, inputContact.text, { hold: btnBuild });
  }
}
