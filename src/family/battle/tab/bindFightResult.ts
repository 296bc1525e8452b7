/*
 * Fills the result box when a fight result arrives and makes it visible. A timer or a tap on the
 * box hides it again through the same function, which does no harm if it runs twice.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ALL_DOGS_BEATEN, DOGS_LEFT } from '#config/TextId';
import { listen } from '#core/listen';
import { clock } from '#engine';
import type { S2CFamilyPkFightResult } from '../wire';
import type { FamilyBattleView } from './FamilyBattleView';

const SHOWN = 5000;

/** Shows for a moment how the fight went that the player has just left. */
export function bindFightResult(view: FamilyBattleView): void {
  const { fightResultBox: box } = view;
  const hide = () => {
    box.visible = false;
  };
  const doFamilyFightResult = ({ success, reward_list, history }: S2CFamilyPkFightResult) => {
    const { win_cnt, lose_cnt } = history;
    // An empty list leaves reward undefined, which hides the picture and blanks the amount.
    const [reward] = reward_list;
    box.visible = true;
    box.getChildByName('success').text = GameLanguage.getTextById(success ? ALL_DOGS_BEATEN : DOGS_LEFT);
    box.getChildByName('imgFood').visible = reward !== undefined;
    box.getChildByName('ffodnum').text = reward?.amount ?? '';
    box.getChildByName('shengchang').text = win_cnt;
    // The divisor is at least 1, so no duels give 0%. Two wins and one loss give 200 / 3, cut to
    // 66%.
    box.getChildByName('shenglv').text = `${Math.floor((win_cnt * 100) / Math.max(1, win_cnt + lose_cnt))}%`;
    clock.once(SHOWN, box, hide);
  };
  box.onClick(view, hide);
  listen(view, { SHOW_FAMILY_FIGHT_RESULT: doFamilyFightResult });
}
