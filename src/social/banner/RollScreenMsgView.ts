import { GameLanguage } from '#config/GameLanguage';
import { RARE_DOG } from '#config/TextId';
import { getRunningScene } from '#core/scene/currentScene';
import { gradeRow, kindRow } from '#dogs/model/tables';
import { UI_LAYOUT } from '#scene/placement';
import { findView, openView } from '#scene/view/openView';
import type { BannerMessage } from '#scene/view/ViewCommand';
import * as ui from '#ui/pages';
import { RollScreenDataCollection } from './RollScreenDataCollection';

/** Above the bars, below the message banner and every page. */
const LAYER = 90;

/** Scrolls the waiting messages, one after another, and hides when none is left. */
export class RollScreenMsgView extends ui.game.DogTipsUI {
  override init(): void {
    super.init();
    const place = getRunningScene()?.bannerPlace;
    if (place) this.tips.pos(place.x, place.y);
    this.tipLabel.on('EVENT_ROLL_FINISH', this, this.showNext);
  }

  tryShowOneRollScreenMsg(): void {
    if (!this.visible) this.showNext();
  }

  private showNext(): void {
    const message = RollScreenDataCollection.getInstance().getMsg();
    this.visible = !!message;
    if (!message) return;
    const text = textOf(message);
    if (!text) return this.showNext();
    this.tipLabel.text = text;
    // The same text twice in a row is no change, but must scroll again.
    this.tipLabel.event('change');
  }
}

/** Queues a message, and starts the banner if anything waits. A scene gets its banner with its first message. */
export function showRollScreen(message?: BannerMessage): void {
  const queue = RollScreenDataCollection.getInstance();
  if (message) queue.addMsg(message);
  if (queue.pendingMsg.length === 0) return;
  const opened = (view: RollScreenMsgView) => view.tryShowOneRollScreenMsg();
  const view = findView(RollScreenMsgView);
  if (view) return opened(view);
  const layout = getRunningScene()?.bannerPlace ? UI_LAYOUT.RELATIVE_POS : UI_LAYOUT.TOP;
  openView(RollScreenMsgView, { layer: LAYER, layout, modal: false, hidden: true, opened });
}

/** Empty for a dog that the tables don't know. */
function textOf({ type, meta }: BannerMessage): string {
  if (type === 'text') return meta.text;
  if (type === 'tip') return meta.data;
  const { evaluate, type: kind, race_ratio } = meta.pet_info;
  const [level, petname] = [gradeRow(Number(evaluate))?.cLevel, kindRow(kind)?.cName];
  if (!level || !petname) return '';
  return GameLanguage.getFormatTextByTextID(RARE_DOG, {
    level,
    name: meta.talker_info.name,
    petname: GameLanguage.checkLabelText(petname),
    purity: Math.floor(race_ratio / 100),
  });
}
