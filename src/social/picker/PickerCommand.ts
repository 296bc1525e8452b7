import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications as Body } from '#core/Notifications';
import { getMediator } from '#scene/VexaMediator';
import { openView } from '#scene/view/openView';
import { AttentionView } from './AttentionView';
import { AttentionViewMediator, type Gift } from './AttentionViewMediator';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the list of players that an item can be given to. `is_bag` takes it from the bag, not from the claws. */
    SHOW_ATTENTION_VIEW: { item: number; type: 'give'; is_bag?: boolean };
  }
}

const names = ['SHOW_ATTENTION_VIEW', 'CHOOSE_WEEK_CARD_RECIPIENT'] as const;

/** Above the shop and the week card's pop-up. */
const WEEK_CARD_LAYER = UI_ZORDER_POPUP + 121;

/** Opens the picker for a gift's recipient. */
export class PickerCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_attention_view({ item, is_bag }: Body['SHOW_ATTENTION_VIEW']): void {
    open({ kind: is_bag ? 'bagItem' : 'claw', item }, UI_ZORDER_POPUP);
  }

  _do_choose_week_card_recipient(card: Body['CHOOSE_WEEK_CARD_RECIPIENT']): void {
    open({ kind: 'weekCard', card }, WEEK_CARD_LAYER);
  }
}

function open(gift: Gift, layer: number): void {
  const opened = () => getMediator<AttentionViewMediator>(AttentionViewMediator.NAME)?.offer(gift);
  openView(AttentionView, { layer, opened });
}
