import { getFamilyLevelRange } from '#config/ranks';
import type { Node } from '#engine';
import { flyToBar } from '#hud/currency/flyToBar';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { eventKey } from '../PetEventManager';
import type { PetEvent } from '../wire';

export type Page = ui.game.home.PeteventUI;

/** What closes the page. Hold it along with the button of a request, so that the player sees the coins arrive. */
export const closersOf = (page: Page): Node[] => [
  page.imgBlackFull,
  page.closeBtn,
  page.closeRedbagBtn,
  page.closeReturnBtn,
  page.closeStealBtn,
];

/** Limits a handler to the replies about one event. A late reply may belong to a page that has been closed since. */
export const onlyFor = (event: PetEvent, handle: (answered: PetEvent) => void) => (answered: PetEvent) => {
  if (eventKey(answered) === eventKey(event)) handle(answered);
};

/** Shows the other party, which may be a family, and what they say. */
export function showSender(panel: Page['playerInfo'], event: PetEvent, message: string): void {
  const isFamily = /^family_./.test(event.player_id);
  const head = panel.getChildByName('box_head');
  head.skin = isFamily
    ? ResManager.getResDir(`unionLevel/${getFamilyLevelRange(event.star)?.cIcon}`)
    : event.icon || 'game/common/head_empty.png';
  head.mouseEnabled = false;
  for (const name of ['gender', 'starbg', 'star_num'] as const)
    panel.getChildByName(name).visible = !isFamily;
  panel.getChildByName('gender').setGender(event.gender, event.month_card_lv);
  panel.getChildByName('name').text = event.player_name;
  panel.getChildByName('star_num').text = event.star;
  panel.getChildByName('msgtext').text = message;
}

/** Shows a bag's packs and coins. A rank reward has a wrapping of its own. */
export function showPresent(
  present: Page['returnGift'],
  { reward_list, redbag_skin }: PetEvent,
  coins: number,
): void {
  present.getChildByName('redbag_num').text = `x${reward_list.length}`;
  present.getChildByName('gold_num').text = makeSplitNumberText(coins);
  if (redbag_skin)
    present.getChildByName('redBagCoinStart').skin = `game/petEvents/frame_rankbuff_gift0${redbag_skin}.png`;
}

/** Flies bursts of coins from a present to the currency bar; twice as many from a rank reward. */
export function showRedBagEffect(
  present: Page['returnGift'],
  { redbag_skin }: PetEvent,
  bursts: number,
): void {
  flyToBar('coin', present.getChildByName('redBagCoinStart'), redbag_skin ? 2 * bursts : bursts, 1.2);
}
