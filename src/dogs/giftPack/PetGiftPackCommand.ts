/*
 * Answers the notification that asks for the dog pack's page by opening it one layer above
 * ordinary popups, provided that the manager holds a pack. Once open, the page is drawn, and a
 * pack without a deadline is reported as shown.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { CommonPetGiftMgr } from './CommonPetGiftMgr';
import { CommonPetGiftView } from './CommonPetGiftView';

const names = ['SHOW_COMMON_PET_GIFT_PACK_VIEW'] as const;

/**
 * Looks the pack up at each call, so the opened callback sees the one held by then.
 */
const pack = () => CommonPetGiftMgr.getInstance().petGiftinfo;

/** Opens the pack of dogs. */
export class PetGiftPackCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_common_pet_gift_pack_view(): void {
    const opened = (view: CommonPetGiftView) => {
      view.updateView();
      if (!pack().showed_end_time) CommonPetGiftMgr.getInstance().sendReqUpdatePetGiftPackInfo();
    };
    if (pack().iID) openView(CommonPetGiftView, { layer: UI_ZORDER_POPUP + 1, opened });
  }
}
