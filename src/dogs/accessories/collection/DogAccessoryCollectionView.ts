/*
 * Fills the collection page for one kind from the stored progress and the kind's rules. One update
 * sets the title and the totals, then hands the item keys to the list, whose renderer looks up
 * each card's progress again. Nothing is requested here, so the data must have been stored before.
 */
import { GameLanguage } from '#config/GameLanguage';
import { COLLECTION_TITLE } from '#config/TextId';
import * as ui from '#ui/pages';
import { toBigNumberString } from '#util/text/numberTexts';
import { DogAccessoryMgr, rulesOf } from '../DogAccessoryMgr';
import { audienceText, kindName, showFragments, showTile } from '../parts';
import { NO_PROGRESS } from '../rules';
import type { ShowKind } from '../wire';

const LOCKED_ALPHA = 0.3;

/** Lists the items of a kind with their levels, and sums up the worth that they add. */
export class DogAccessoryCollectionView extends ui.game.petBreed.AccessoriesMapUI {
  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
  }

  updateView(kind: ShowKind): void {
    const rules = rulesOf(kind);
    const { keys, items } = rules;
    const progressOf = (key: number) => DogAccessoryMgr.getInstance().getProgress(kind, key);
    // An item without progress becomes an empty array and vanishes, so the length of `owned` is
    // the number of items found.
    const owned = keys.flatMap((key) => progressOf(key) ?? []);
    this.labTitle.text = GameLanguage.getFormatTextByTextID(COLLECTION_TITLE, { name: kindName(kind) });
    // The 1 keeps a kind without items from dividing 0 by 0.
    this.proSum.value = owned.length / Math.max(1, keys.length);
    this.numSum.text = `${owned.length}/${keys.length}`;
    this.numValue.text = toBigNumberString(owned.reduce((sum, progress) => sum + rules.worthOf(progress), 0));
    const list = this.listMy.onRender(this, (card, key: number) => {
      const [progress, tile] = [progressOf(key), card.getChildByName('boxAcc')];
      showTile(tile, rules, items[key]!.cSrc, progress?.quality ?? 0);
      showFragments(card.getChildByName('progress'), rules, progress ?? NO_PROGRESS);
      // Set for both cases, since a card that is drawn again for another item would otherwise stay
      // faded.
      tile.getChildByName('imgItem').alpha = progress ? 1 : LOCKED_ALPHA;
      card.getChildByName('labName').text = items[key]!.cName;
      card.getChildByName('Trait').text = audienceText(rules, key);
      card.getChildByName('lockText').visible = !progress;
    });
    // Assigned after the renderer, which needs it to draw the cards.
    list.array = keys;
  }

  /**
   * Hides the page without running the base class's own ending.
   */
  override closeComplete(): void {
    this.visible = false;
  }
}
