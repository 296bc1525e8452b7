import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import {
  APPLY_TO_FAMILY,
  CONTACT_LEADER,
  FAMILY_APPLIED,
  JOIN_FAMILY,
  MEMBERS_ARE,
  type TextId,
} from '#config/TextId';
import type { RowOf } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { drawFamilyLevel } from '#ui/components/drawFamilyLevel';
import type * as ui from '#ui/pages';
import { FamilyProxy } from '../model/FamilyProxy';
import type { FamilyBriefInfo } from '../wire';

export type FamilyRow = RowOf<ui.game.union.JoinUI['joinList']>;

export function mostMembers(): number {
  return ConstVal('FAMILY_MAX_NUM', 9);
}

/** What the player can do about a family in a list. */
export enum FamilyAction {
  JOIN,
  /** The player has too few stars, which the tap explains. */
  LOCKED,
  /** The player has applied and waits. */
  APPLIED,
  /** The family is full, but its leader can be asked. */
  CONTACT,
}

export function actionFor({ id, member_list_brief, join_condition }: FamilyBriefInfo): FamilyAction {
  if (member_list_brief.length >= mostMembers()) return FamilyAction.CONTACT;
  if (FamilyProxy.getInstance().familyWanted.includes(id)) return FamilyAction.APPLIED;
  const { highestStar } = PlayerProxy.getCurPlayerProxy();
  return highestStar < join_condition.star ? FamilyAction.LOCKED : FamilyAction.JOIN;
}

/** Draws a family and its button, whose tap runs `choose`. */
export function drawFamily(
  row: FamilyRow,
  family: FamilyBriefInfo,
  action: FamilyAction,
  choose: () => void,
): void {
  row.getChildByName('name').text = family.name;
  row.getChildByName('text').text = drawFamilyLevel(row.getChildByName('boxLevel'), family.score);
  const count = `${family.member_list_brief.length}/${mostMembers()}`;
  row.getChildByName('body').text = GameLanguage.getTextById(MEMBERS_ARE) + count;
  row.getChildByName('msg').visible = false;
  const button = row.getChildByName('btnDone');
  button.label = GameLanguage.getTextById(labelOf(action, family));
  button.gray = action === FamilyAction.APPLIED || action === FamilyAction.LOCKED;
  button.disabled = action === FamilyAction.APPLIED;
  button.onClick(row, choose);
}

function labelOf(action: FamilyAction, { join_condition }: FamilyBriefInfo): TextId {
  if (action === FamilyAction.CONTACT) return CONTACT_LEADER;
  if (action === FamilyAction.APPLIED) return FAMILY_APPLIED;
  return join_condition.filter > 0 ? APPLY_TO_FAMILY : JOIN_FAMILY;
}
