import { GameLanguage } from '#config/GameLanguage';
import { FAMILY_ID_IS } from '#config/TextId';
import { listLazyLoad } from '#res/listLazyLoad';
import { CustomTab } from '#ui/CustomTab';
import * as ui from '#ui/pages';
import { CreateFamilyForm } from '../create/CreateFamilyForm';
import type { FamilyBriefInfo } from '../wire';
import { actionFor, drawFamily, type FamilyAction, type FamilyRow } from './familyRows';
import { JoinFamilyViewMediator } from './JoinFamilyViewMediator';

declare module '#engine/kernel/Events' {
  interface Events {
    /** The player has tapped the button of a family in a list. */
    familyChosen: [family: FamilyBriefInfo, action: FamilyAction];
  }
}

const BATCH = 10;
const BATCH_MS = 600;

/** What a player without a family sees: families to join, a form to found one, and a search. */
export class JoinFamilyView extends ui.game.union.JoinUI {
  static readonly mediator = JoinFamilyViewMediator;

  readonly form = new CreateFamilyForm(this);
  readonly tabs = new CustomTab([this.btn_join, this.btn_bulid, this.btn_search]);
  private readonly recommended = this.joinList.onRender(this, this.draw);
  private readonly found = this.searchList.onRender(this, (row, family: FamilyBriefInfo) => {
    this.draw(row, family);
    const id = row.getChildByName('msg');
    id.text = GameLanguage.getTextById(FAMILY_ID_IS) + family.id;
    id.visible = true;
  });

  /** Shows one tab's box and hides the others. */
  showBox(index: number): void {
    for (const [i, box] of [this.boxJoin, this.boxBuild, this.boxSearch].entries()) box.visible = i === index;
  }

  showJoinFamilyList(families: readonly FamilyBriefInfo[]): void {
    listLazyLoad(this.recommended, families, BATCH, BATCH_MS);
    this.joinNothing.visible = families.length === 0;
  }

  /** Undefined clears the list, until the next search has been answered. */
  showSearchFamilyList(families?: readonly FamilyBriefInfo[]): void {
    listLazyLoad(this.found, families ?? [], BATCH, BATCH_MS);
    this.searchNothing.visible = families?.length === 0;
  }

  /** Draws the buttons again, after the player has applied to a family. */
  redrawFamilies(): void {
    this.recommended.refresh();
    this.found.refresh();
  }

  private draw(row: FamilyRow, family: FamilyBriefInfo): void {
    const action = actionFor(family);
    drawFamily(row, family, action, () => this.event('familyChosen', family, action));
  }
}
