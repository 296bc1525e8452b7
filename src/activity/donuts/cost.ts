import { ConstVal } from '#config/ConstVal';
import { GO, INSPIRATION_SHORT } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { Handler, type Label } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { ShowMsg } from '#ui/message/ShowMsg';
import { donuts } from './donuts';
import { costOf } from './rules';

const [ENOUGH, SHORT] = ['#e2f9ff', '#ff4a1a'];

/** The inspiration that the next donut costs. */
export const getCostSpirit = (): number => costOf(ConstVal('INSPIRATION_COST', []), donuts().made);

export const canMakeDonut = (): boolean => PlayerProxy.getCurPlayerProxy().bag.inspiration >= getCostSpirit();

/** Shows the inspiration that the player has, and what the next donut costs. */
export function showDrawCostSpirit(label: Label): void {
  label.text = `${PlayerProxy.getCurPlayerProxy().bag.inspiration}/${getCostSpirit()}`;
  label.color = canMakeDonut() ? ENOUGH : SHORT;
}

/** Sends a player without inspiration to the board, where it is won. */
export function show_lack_inspiration_msg(): void {
  notify('PLAY_EFFECT', 'common_error');
  const toBoard = Handler.once(null, () => {
    notify('PLAY_EFFECT', 'ui_hint');
    notify('SWITCH_SCENE', { from: SceneEnum.DONUT_SCENE, to: SceneEnum.GAME_SCENE });
  });
  const key = '__msg_box_inspiration_to_home';
  ShowMsg(getTextById(INSPIRATION_SHORT), [getTextById(GO)], toBoard, null, key, 1);
}
