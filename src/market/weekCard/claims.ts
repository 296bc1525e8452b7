import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { openView } from '#scene/view/openView';
import { showNext } from '#scene/view/PopUpQueue';
import { layerAbovePages } from '#scene/view/pageLayers';
import { openUnasked } from '#scene/view/unasked';
import { WeekDayRewardView } from './WeekDayRewardView';
import { WeekGetPresentView } from './WeekGetPresentView';
import { weekCards } from './weekCards';
import { type CardRewardInfo, type CardType, PRESENT_TYPE, type Present } from './wire';

// Every function here runs `end` exactly once, so that each can be a step of the home's entry checks.

/** The home must not wait for a resend: what is due is still there at the next visit. */
const orEnd = (end?: () => void) => ({ needReSend: false, onRefused: () => end?.() });

/** Shows a card's reward of the day, if it hasn't been claimed: above the shop that has just sold it, or as an entry check. */
export function checkDayReward(sub_type: CardType, end?: () => void): void {
  const scene = getRunningScene();
  const show = (info: CardRewardInfo) => {
    weekCards().all_week_card_info[info.sub_type ?? 'cat'] = info;
    if (info.reward_info.length === 0 || getRunningScene() !== scene) return end?.();
    const open = () =>
      openView(WeekDayRewardView, {
        layer: layerAbovePages(UI_ZORDER_POPUP),
        opened: (view) => view.updateView(info),
        ended: () => {
          notify('REQ_SYNC_BASIC_INFO');
          end?.();
        },
      });
    if (end) showNext(open, scene);
    else open();
  };
  GameMessageMgr.ask('week_card/week_card_reward_info', { sub_type }, show, orEnd(end));
}

export function checkDayRewards(end: () => void): void {
  checkDayReward('cat', () => checkDayReward('dog', end));
}

/** Shows the week cards that friends have sent, one after another, until the player closes one unclaimed. */
export function checkPresents(end: () => void): void {
  const scene = getRunningScene();
  const show = ({ present_list = [] }: { present_list?: Present[] }) => {
    const cards = present_list.filter(({ ext_info }) => ext_info.type === PRESENT_TYPE);
    showPresents(getRunningScene() === scene ? cards : [], true, end);
  };
  GameMessageMgr.ask('present/present_list_info', {}, show, orEnd(end));
}

function showPresents([present, ...others]: readonly Present[], isFirst: boolean, end: () => void): void {
  if (!present) return end();
  const { sub_type = 'cat', week_card_remain_days } = present.ext_info;
  const next = () => showPresents(others, false, end);
  let page: WeekGetPresentView | undefined;
  const open = () =>
    openView(WeekGetPresentView, {
      layer: UI_ZORDER_POPUP,
      opened: (view) => {
        page = view;
        view.updateView(present);
      },
      ended: (how) => {
        if (how !== 'closed' || !page?.isClaimed) end();
        else if (isFirst && week_card_remain_days <= 0) checkDayReward(sub_type, next);
        else next();
      },
    });
  // The others follow at once, while the reward of the one before is still closing, but not over a page that the player opens.
  if (isFirst) showNext(open, getRunningScene());
  else openUnasked(open);
}
