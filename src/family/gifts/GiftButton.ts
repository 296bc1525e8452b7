import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type * as ui from '#ui/pages';
import { FamilyProxy } from '../model/FamilyProxy';
import { queryLivenessData } from './requests';

const MOST_SHOWN = 99;

/** The way to the family's gifts, with the number that wait for the player. */
export function bindGiftButton(button: ui.game.union.CenterUI['btnUnionGift']): void {
  const draw = () => {
    const count = FamilyProxy.getInstance().livenessGiftData.my_record.length;
    const badge = button.getChildByName('msgPopo');
    badge.visible = count > 0;
    badge.getChildByName('msgNum').text = Math.min(count, MOST_SHOWN);
  };
  button.onClick(button, () => notify('SHOW_UNION_SHARE_GIFT'));
  listen(button, {
    UPDATE_UNION_SHARE_GIFT_BTN: draw,
    UPDATE_FAMILY_GIFT_INFO: draw,
    UPDATE_COST_LIVENESS_REWARD: queryLivenessData,
    RESYNC_PLAYER: queryLivenessData,
    // A neighbour may give one each day, and the shop's prices start over.
    NEW_DAY: queryLivenessData,
  });
  draw();
  queryLivenessData();
}
