/*
 * Runs the family's page, whose three tabs share one area and show one at a time. The chat exists
 * from the start, while the hall and the battles are added a few frames later. Choosing a tab
 * shows its box, marks its button and lets its part refresh itself through `enter`. `init` finally
 * requests the family's data.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { clock } from '#engine';
import * as ui from '#ui/pages';
import { FamilyProxy } from '../model/FamilyProxy';
import { sendReqPlayerFamilyData } from '../model/membership';
import { spread } from '../spread';
import { FamilyChatContent } from './chat/FamilyChatContent';
import { FamilyHallView } from './hall/FamilyHallView';
import { battleTab, type FamilyTab } from './tabs';

export type FamilyTabName = 'boxChat' | 'boxHall' | 'boxBattle';

/** When the other tabs are built. The page's first frame has enough to do, and so has the one in which the messages arrive. */
const [HALL_FRAME, BATTLES_FRAME] = [1, 8];

/** The family's house: its chat, its hall and its battles. */
export class MainFamilyView extends ui.game.union.CenterUI {
  /** The tab that is shown. */
  cur_box?: FamilyTabName;
  /**
   * Created while the fields are being set, so its constructor gets a view whose `tabs`, `hall`
   * and `battles` don't exist yet.
   */
  readonly familyChatContent: FamilyChatContent = new FamilyChatContent(this);
  /** The other tabs, once they are built. */
  hall?: FamilyHallView;
  private battles?: FamilyTab;

  /**
   * The keys are also the names of the boxes on the page, which `showBox` relies on. `part` is a
   * function because the hall and the battles are built later; a value read here would stay
   * undefined.
   */
  private readonly tabs = {
    boxChat: { button: this.tagChat, hop: this.switch1, part: () => this.familyChatContent },
    boxHall: { button: this.tagHall, hop: this.switch2, part: () => this.hall },
    boxBattle: { button: this.tagBattle, hop: this.switch3, part: () => this.battles },
  };

  override init(): void {
    super.init();
    for (const node of [this.btn_back, this.clickMask]) node.onClick(this, this.closeView);
    spread([this.tagChat, this.tagHall, this.tagBattle], this.boxChat);
    for (const [name, { button }] of Object.entries(this.tabs))
      button.onClick(this, () => this.onTab(name as FamilyTabName));
    listen(this, { UPDATE_FAMILY_NAME: () => this.showName() });
    this.showName();
    this.cloud.play(0, true);
    clock.frameOnce(HALL_FRAME, this, this.buildHall);
    clock.frameOnce(BATTLES_FRAME, this, this.buildBattles);
    // Also loads the messages.
    sendReqPlayerFamilyData();
  }

  override openComplete(): void {
    this.friends.play(0, true);
  }

  showBox(name: FamilyTabName): void {
    this.cur_box = name;
    for (const [other, { button }] of Object.entries(this.tabs))
      button.selected = this[other as FamilyTabName].visible = other === name;
    // A part that isn't built yet is skipped, though its box already shows.
    this.tabs[name].part()?.enter();
  }

  private buildHall(): void {
    this.hall = this.boxHall.addChild(new FamilyHallView()).start(this);
    // The button belongs to the hall, so it can be bound only once the hall is there.
    battleTab.bindEntries(this, this.hall.boxDuijue.getChildByName('btnPk'));
  }

  private buildBattles(): void {
    this.battles = battleTab.create(this);
    // The page may have been opened on the battles before this frame. `showBox` then found nothing
    // to enter, so it is made up for here.
    if (this.cur_box === 'boxBattle') this.battles.enter();
  }

  private onTab(name: FamilyTabName): void {
    // A tap on the current tab neither hops nor enters it again. `showBox` has no such check, so a
    // call from outside does enter again.
    if (name === this.cur_box) return;
    notify('PLAY_EFFECT', 'common_click');
    this.tabs[name].hop.play();
    this.showBox(name);
  }

  private showName(): void {
    // Stays empty while no family is known; UPDATE_FAMILY_NAME fills it in later.
    this.familyname.text = FamilyProxy.getInstance().family?.name ?? '';
  }
}
