/*
 * Fills the page over a visited home and turns taps in its rows into notifications. The rows hold
 * only player ids, and the profile is looked up in `otherPlayers` at each rendering, so a row can
 * be redrawn once its profile arrives. `init` attaches the listeners and registers
 * `HomeVisitorViewMediator`, which decides when the update methods run.
 */
import { getPlaceName } from '#config/places';
import { notify } from '#core/GameFacade';
import { otherPlayers } from '#hud/otherPlayers';
import { VexaMediator } from '#scene/VexaMediator';
import type { SocialPlayer } from '#social/model/records';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { HomeVisitorViewMediator } from './HomeVisitorViewMediator';

/** The page over a visited home. `open` and `close` move only its window of followed players. */
export class HomeVisitorView extends ui.game.home.VisitorUI {
  /** A row stays blank until its player's profile has loaded. */
  readonly followed = this.attentionList.onRender(this, (cell, playerId: string) => {
    const player = otherPlayers.profileOf(playerId);
    // Sets every child both ways, so a cell that was drawn blank shows again once the profile is
    // there.
    for (const part of cell.children) part.visible = player !== undefined;
    if (!player) return;
    Object.assign(cell.getChildByName('headNode'), { skin: player.icon, player_id: playerId });
    cell.getChildByName('name').text = player.name;
    cell.getChildByName('iconGender').setGender(player.gender);
    cell.getChildByName('star').text = makeSplitNumberText(player.star);
    cell.getChildByName('palce').text = getPlaceName(player);
    // Must follow the loop above, which has just shown the mask along with the other children. An
    // undefined `can_steal` hides it.
    cell.getChildByName('canStealMask').visible = player.can_steal === true;
    cell.getChildByName('btnDoTask').onClick(this, () => {
      notify('REQ_GET_HOME_INFO', { playerId });
      notify('PLAY_EFFECT', 'common_click');
    });
  });

  constructor(readonly ownerId: string) {
    super();
  }

  override init(): void {
    this.attentionWindow.on('press', this, this.onMouseDown);
    this.close.on('complete', this, this.onListCloseComplete);
    VexaMediator.registerViewMediator(this, HomeVisitorViewMediator);
  }

  updateHouseOwnerInfo(owner: SocialPlayer): void {
    const box = this.boxHouseOwnerInfo;
    box.visible = true;
    Object.assign(box.getChildByName('HeadBox'), { skin: owner.icon ?? '', player_id: this.ownerId });
    box.getChildByName('name').text = owner.name ?? '';
    box.getChildByName('gender').setGender(owner.gender, owner.month_card_lv);
    box.getChildByName('star_num').text = makeSplitNumberText(owner.star);
  }

  updateConcerned(isConcerned: boolean): void {
    this.boxHouseOwnerInfo.getChildByName('btnAttention').visible = !isConcerned;
  }

  showAttentionList(playerIds: readonly string[]): void {
    this.attentionWindow.visible = true;
    this.open.play();
    this.updateAttentionList(playerIds);
  }

  updateAttentionList(playerIds: readonly string[]): void {
    this.followed.array = [...playerIds];
    // The mediator also reads this flag, to tell whether the window was last given an empty list.
    this.boxEmpty.visible = playerIds.length === 0;
  }

  hideAttentionList(): void {
    this.close.play();
  }

  private onListCloseComplete(): void {
    // Waits for the end of the closing animation, which couldn't be seen if `hideAttentionList`
    // hid the window itself.
    this.attentionWindow.visible = false;
  }
}
