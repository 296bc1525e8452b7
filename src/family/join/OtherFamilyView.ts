/*
 * Loads the families once on opening and lists them without the player's own. A row offers to
 * write to the leader, not to join. The window also closes when the family's main window is
 * hidden.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { PlayerProxy } from '#player/PlayerProxy';
import { listLazyLoad } from '#res/listLazyLoad';
import { chatToFamilyLeader } from '#social/profile';
import * as ui from '#ui/pages';
import { askFamily } from '../model/askFamily';
import { FamilyProxy } from '../model/FamilyProxy';
import type { FamilyBriefInfo } from '../wire';
import { drawFamily, FamilyAction } from './familyRows';

/** Lists the other families to a member of one. */
export class OtherFamilyView extends ui.game.union.OtherUnionUI {
  private readonly families = this.join.onRender(this, (row, family: FamilyBriefInfo) => {
    // An earlier application shows as applied, with its button disabled. Other rows offer contact
    // even if the family has room, which is why actionFor is not used here.
    const isWanted = FamilyProxy.getInstance().familyWanted.includes(family.id);
    drawFamily(row, family, isWanted ? FamilyAction.APPLIED : FamilyAction.CONTACT, () => {
      notify('PLAY_EFFECT', 'ui_option_click');
      chatToFamilyLeader(family.id);
    });
  });

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    listen(this, { HIDE_FAMILY_MAIN_UI: () => this.closeView() });
    askFamily('family/family_list', {}, ({ family_list }) => this.show(family_list), { page: this });
  }

  private show(families: readonly FamilyBriefInfo[]): void {
    const { family_id } = PlayerProxy.getCurPlayerProxy();
    // Filtered before the emptiness check, so an answer with just the player's own family counts
    // as empty.
    const others = families.filter(({ id }) => id !== family_id);
    listLazyLoad(this.families, others, 10, 600);
    this.nothing.visible = others.length === 0;
  }
}
