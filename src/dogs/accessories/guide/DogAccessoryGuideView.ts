/*
 * Fills the introduction for one kind and remembers how it was left. Both buttons close the view;
 * `isAccepted` tells the two apart afterwards.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ACCESSORIES_OPEN, externalTextId, MACHINE_TITLE, WEEKLY_ACCESSORY_TICKETS } from '#config/TextId';
import * as ui from '#ui/pages';
import { setImage } from '../../components/parts';
import { rulesOf } from '../DogAccessoryMgr';
import { kindName } from '../parts';
import { GuideState, type ShowKind } from '../wire';

/** The introduction of a kind, with three of its items. */
export class DogAccessoryGuideView extends ui.game.petBreed.AccTipsUI {
  /** Whether the player chose to go on to the draw page. */
  isAccepted = false;

  override init(): void {
    super.init();
    this.loop.play(0, true);
    this.btnClose.onClick(this, this.closeView);
    // The flag is set before closing, so whatever reads it on closing sees the choice.
    this.btnSure.onClick(this, () => {
      this.isAccepted = true;
      this.closeView();
    });
  }

  updateView(kind: ShowKind, state: GuideState): void {
    const { args, items } = rulesOf(kind);
    // A kind's own titles are optional; the accessory arguments have none, so accessories get
    // these defaults.
    const { FIRST_TITLE_TEXT_ID = ACCESSORIES_OPEN, WEEK_TITLE_TEXT_ID = WEEKLY_ACCESSORY_TICKETS } = args;
    // READY selects the first introduction, and any other state the weekly text.
    const text = state === GuideState.READY ? FIRST_TITLE_TEXT_ID : WEEK_TITLE_TEXT_ID;
    this.labTitle.text = GameLanguage.getFormatTextByTextID(MACHINE_TITLE, { name: kindName(kind) });
    this.textTitle.text = GameLanguage.getTextById(externalTextId(text));
    // Numeric keys are listed in ascending order, so these are the three items with the lowest
    // keys. With fewer items, the remaining bubbles get no picture source.
    for (const [i, bubble] of [this.paopao1, this.paopao2, this.paopao3].entries())
      setImage(bubble.getChildByName('Acc'), Object.values(items)[i]?.cSrc);
  }
}
