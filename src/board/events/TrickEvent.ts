/*
 * Runs a trick in two halves of one box: choosing the victim, then showing what the dog brought
 * back. The picker sends the choice, and showTreatAni is called with the damage once it is known.
 * The pages that use it must have the same nodes and timelines, while the request to send and the
 * parent view come from the caller.
 */
import { GameLanguage } from '#config/GameLanguage';
import { GOT_TREAT, NO_TREAT, OH_MY_FURNITURE, type TextId, THAT_WAS_MINE } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { flyCoins } from '#hud/currency/flyCoins';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { DamageDone } from '../requests/choices';
import { COIN_BURST } from './coinBurst';
import type { EventFrame } from './EventFrame';
import { type Candidates, type PickerStyle, PlayerPicker } from './PlayerPicker';
import { showPicked } from './playerCard';

const BREAK_FRAME = 5;

/** The player's dog visits another player's home for a treat or a trick. Both trick pages use it. */
export class TrickEvent {
  private readonly picker: PlayerPicker;

  constructor(
    private readonly page: ui.game.main.eventUI | ui.game.main.superTreatUI,
    private readonly frame: EventFrame,
    style: Omit<PickerStyle, 'message' | 'badge'>,
  ) {
    // The text and badge are the same for both pages. The parameter's type leaves them out, so the
    // caller supplies only the rest.
    this.picker = new PlayerPicker(frame, page.treat1, {
      message: 100219,
      badge: 'main/img_ddadd1.png',
      ...style,
    });
  }

  open(candidates: Candidates): void {
    const { page } = this;
    const petName = PlayerProxy.getCurPlayerProxy().pets.getPetName();
    page.treatChoice.visible = true;
    page.treatResult.visible = false;
    // Without a pet name the whole label is hidden, not just its text.
    page.dogName.visible = petName !== '';
    page.dogName.getChildByName('dogNick').text = petName;
    this.picker.open(candidates, page.badboy01);
  }

  showTreatAni(damage: DamageDone): void {
    const { page, frame } = this;
    // Sugar lost by the victim is what counts as a treat. It selects the message, the timeline and
    // whether the remaining sugar is shown.
    const hasTreat = damage.loseSugar > 0;
    page.treatChoice.visible = false;
    page.treatResult.visible = true;
    showPicked(page.victim, this.picker.chosen);
    page.treatGetGold.text = `+${makeSplitNumberText(damage.getGold)}`;
    page.treatMsg.text = GameLanguage.getTextById(hasTreat ? GOT_TREAT : NO_TREAT);
    // One icon for each sugar left, up to two: 1 shows the first, 2 shows both. Without a treat
    // neither appears, whatever is left.
    page.sugar_bg2.visible = hasTreat && damage.leftSugar > 0;
    page.sugar_bg3.visible = hasTreat && damage.leftSugar > 1;
    this.showTreatDialog(damage);
    frame.lightEffectEnd();
    page.btnOK2.disabled = true;
    // The coins fly and the button unlocks only after the animation, so the event can't be closed
    // before its reward is seen.
    frame.play(hasTreat ? page.badboy03 : page.badboy04, () => {
      page.btnOK2.disabled = false;
      flyCoins(page, { ...COIN_BURST, times: 5 });
    });
    frame.after(BREAK_FRAME, () => notify('PLAY_EFFECT', 'ui_dog_break'));
    notify('PLAY_UI_AWARD_CLOSE');
  }

  /** The victim names their worst loss. */
  private showTreatDialog({ damageFurnitCount, loseSugar, loseGold }: DamageDone): void {
    // Furniture goes before sugar, and sugar before gold. One broken piece and one lost sugar give
    // the furniture line with X1. Gold is the remaining case, so it is used even for a loss of 0.
    if (damageFurnitCount > 0) this.say(OH_MY_FURNITURE, 'img_wuzi', ` X${damageFurnitCount}`);
    else if (loseSugar > 0) this.say(THAT_WAS_MINE, 'img_gutou', ` X${loseSugar}`);
    else this.say(THAT_WAS_MINE, 'img_gold2', ` ${makeSplitNumberText(loseGold)}`);
  }

  private say(text: TextId, image: string, count: string): void {
    const { damageAction, damageImg, damageCount } = this.page;
    damageAction.text = GameLanguage.getTextById(text);
    damageImg.skin = ResManager.getResDir(`main/${image}.png`);
    damageCount.text = count;
  }
}
