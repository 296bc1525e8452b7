/*
 * Keeps the help button in step with the hints that the walk still holds. With hints left it shows
 * their number in a badge; with none it becomes a request, marked for sharing, and reports that
 * the offer was shown. The page redraws it with each day it shows, and passes a count when
 * REFRESH_HINT_CNT arrives.
 */
import { ASK_FOR_HINT, HINT, HINT_BY_AD, HINT_BY_FRIEND, SHARE_WALK_HELP } from '#config/TextId';
import { getTextById } from '#config/texts';
import { clock, type Label } from '#engine';
import { AD_POS } from '#platform/AD_POS';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { removeShareId, setShareId } from '#ui/shareMark';
import type { WalkingDogView } from './WalkingDogView';

const HELP_SHARE_ID = String(SHARE_WALK_HELP);
const TIP_MS = 10_000;

/** Shows how many hints are left, or how to get another. */
export class HelpButton {
  constructor(private readonly view: WalkingDogView) {}

  /** `count` is given when it has just changed. */
  refreshHintCnt(count?: number): void {
    const { btnHelp, labelHelpbg, labelHelpCnt, shareTips, walk } = this.view;
    const hasHints = walk.hintCnt > 0;
    btnHelp.label = getTextById(hasHints ? HINT : ASK_FOR_HINT);
    labelHelpCnt.text = walk.hintCnt;
    labelHelpbg.visible = hasHints;
    if (hasHints) {
      removeShareId(btnHelp);
      shareTips.visible = false;
      return;
    }
    setShareId(btnHelp, HELP_SHARE_ID, 0, { x: 8, y: 20 }, { width: 48, height: 48 });
    TelvoMgr.getInstance().postIOSAdToTelvo(AD_POS.WALK_DOG_HELP, Telvotype.OnAdUIShow);
    // A plain redraw passes no count, so the tip appears only on a reported 0, and only while more
    // help can still be had today.
    if (count === 0 && walk.helpLeft > 0) this.showTip();
  }

  private showTip(): void {
    const { btnHelp, shareTips } = this.view;
    // The child looked up here decides the wording, so the button must already carry its share
    // mark.
    const isAd = btnHelp.getChildByName('imgShareAd__') !== null;
    shareTips.getChildByName<Label>('text')!.text = getTextById(isAd ? HINT_BY_AD : HINT_BY_FRIEND);
    shareTips.visible = true;
    clock.once(TIP_MS, shareTips, () => {
      shareTips.visible = false;
    });
  }
}
