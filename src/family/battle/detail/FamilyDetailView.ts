/*
 * Fills the family popup from one server answer: a header, a line with the number of members, and
 * a row for each member with that member's dogs. The update first settles which kinds of dogs are
 * shown and then hands over the members, whose rows are drawn from that shared list of kinds. That
 * is why the kinds must be set before the members.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { DOGS_WORTH, FAMILY_MEMBERS_OF, FLOOR } from '#config/TextId';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import { showDogHead, showGrade, showGradeFrame } from '#dogs/widgets';
import type { List, RowOf } from '#engine';
import { drawFamilyLevel } from '#ui/components/drawFamilyLevel';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { cutTextLength } from '#util/text/cutTextLength';
import { rankText } from '../tab/showFamily';
import type { FamilyPkMemberInfo, FamilyPkPetInfo, S2CFamilyDetail } from '../wire';

type Row = RowOf<ui.game.union.detailUI['memberList']>;
type DogCell = RowOf<ReturnType<typeof dogListOf>>;

/**
 * A function rather than an inline lookup, because DogCell is derived from its return type.
 */
const dogListOf = (row: Row) => row.getChildByName('listDog');
const NAME_WIDTH = 7;

/** A family as battles see it. */
export class FamilyDetailView extends ui.game.union.detailUI {
  static readonly showsCommonDogs = true;
  private kinds: readonly string[] = [];
  private readonly members: List<FamilyPkMemberInfo> = this.memberList.onRender(
    this,
    (row, member: FamilyPkMemberInfo, index) => this.renderPkMemberInfo(row, member, index),
  );

  override init(): void {
    super.init();
    this.btn_close.onClick(this, this.closeView);
  }

  updateView({ family_data, member_data, pet_type_list }: S2CFamilyDetail): void {
    const { boxTitle } = this;
    // An empty pet_type_list falls back to the configured kinds, sorted as strings, and without
    // that table to no kinds at all.
    this.kinds =
      pet_type_list.length > 0 ? pet_type_list : Object.keys(getGeneralConfig('breed_pet/pet') ?? {}).sort();
    drawFamilyLevel(boxTitle.getChildByName('imgLevel'), family_data.score);
    boxTitle.getChildByName('xiaoqu').text = family_data.name;
    boxTitle.getChildByName('num').text = family_data.area;
    boxTitle.getChildByName('ranknum').text = rankText(family_data);
    // A limit of 0 or a missing one reads as 15, so twelve members show as 12 and 15.
    this.target.text = GameLanguage.getFormatTextByTextID(FAMILY_MEMBERS_OF, {
      val0: member_data.length,
      val1: ConstVal('FAMILY_MAX_NUM', 0) || 15,
    });
    this.members.array = member_data;
    // Goes back to the first row, or a second update could leave the list scrolled where the last
    // family had it.
    this.members.scrollValue = 0;
  }

  private renderPkMemberInfo(row: Row, { player, pet_list }: FamilyPkMemberInfo, index: number): void {
    // Without an id, a tap opens no card.
    showHead(row.getChildByName('imgHead'), '', player);
    // Floors count down the list: of 15 members the first row is 15 and the last is 1.
    row.getChildByName('step').text = this.members.array.length - index + GameLanguage.getTextById(FLOOR);
    row.getChildByName('star').text = player.star;
    row.getChildByName('name').text = cutTextLength(player.name, NAME_WIDTH);
    // Sums everything in pet_list, including kinds that get no cell below; a member without dogs
    // comes to 0.
    const worth = Object.values(pet_list).reduce((sum, { total_price }) => sum + total_price, 0);
    row.getChildByName('totalValue').text =
      GameLanguage.getTextById(DOGS_WORTH) + toBigNumberShortString(worth);
    // Every row uses the same kinds in the same order, so columns line up between members. With
    // kinds 1001 and 1002, a member who has only 1002 gets an empty slot and then the dog.
    dogListOf(row).onRender(this, (cell: DogCell, pet: FamilyPkPetInfo) =>
      renderListDogItem(cell, pet),
    ).array = this.kinds.map((type) => pet_list[type] ?? emptySlot(type));
  }
}

/** A kind that a member doesn't have. */
const emptySlot = (type: string): FamilyPkPetInfo => ({
  type,
  count: 0,
  total_price: 0,
  max_evaluate: 0,
  hp: 0,
  max_hp: 0,
  clothes_id: 0,
});

function renderListDogItem(cell: DogCell, { type, count, max_evaluate, clothes_id }: FamilyPkPetInfo): void {
  const [frame, dog, grade] = [
    cell.getChildByName('imgBg01'),
    cell.getChildByName('imgDog'),
    cell.getChildByName('imgLevel'),
  ];
  showDogHead(dog, type, clothes_id);
  showGradeFrame(frame, max_evaluate);
  // Set both ways on each render, so a reused cell doesn't stay grey or keep its grade hidden
  // after showing a missing kind.
  dog.gray = frame.gray = count === 0;
  grade.visible = count > 0;
  showGrade(grade, max_evaluate);
}
