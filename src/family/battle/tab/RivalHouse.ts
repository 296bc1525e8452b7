/*
 * Draws the rival's house as a list of floors with their dogs, and lets the player start fights
 * there. The list's array holds the members. Both a whole house and a single changed member go
 * through `show`, which works out the locks before it replaces that array. Scrolling is a wish
 * that `seek` notes and the next loaded house fulfils. A kill is first played on the dog's cell,
 * and then the member is asked for again.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { BEAT_FLOORS_FIRST, FLOOR_LOCKED, FLOOR_NUMBER } from '#config/TextId';
import { tip } from '#config/tip';
import type { Notifications } from '#core/Notifications';
import { showGrade } from '#dogs/widgets';
import { clock, type List, type RowOf } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { AniProxy } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import { showHead } from '#ui/components/showHead';
import type * as ui from '#ui/pages';
import { showProgressValueByGrid } from '#ui/showProgressValueByGrid';
import { sendReqPkMemberInfo, sendReqPkPreFight } from '../requests';
import { floorGroup, lockedFloors } from '../rules';
import { shorten } from '../shorten';
import type { FamilyPkMemberInfo, FamilyPkPetInfo } from '../wire';
import type { FamilyBattleView } from './FamilyBattleView';

type Row = RowOf<ui.game.union.BattleUI['battleMemberList']>;
type DogCell = RowOf<ReturnType<typeof dogListOf>>;

const PAPERS = 3;
/**
 * Milliseconds between the cover appearing on the dog and the start of the animation.
 */
const KILL_DELAY = 300;
const dogListOf = (row: Row) => row.getChildByName('boxDog');

/** The members of the rival family, each on a floor of their house. */
export class RivalHouse {
  private readonly list: List<FamilyPkMemberInfo>;
  /**
   * Runs parallel to the list's array. It is set just before the array, because drawing a floor
   * reads it by the same index.
   */
  private locked: boolean[] = [];
  /**
   * Cleared by the scroll it causes, so that later refreshes leave the list alone.
   */
  private toEasyRival = false;

  constructor(private readonly view: FamilyBattleView) {
    this.list = view.battleMemberList.onRender(view, (row, member: FamilyPkMemberInfo, index) =>
      this.showFloor(row, member, index),
    );
  }

  /** Scrolls to the lowest floor that still stands, once the house has been loaded. */
  seek(): void {
    this.toEasyRival = true;
  }

  load(): void {
    const show = ({ member_list }: { member_list: FamilyPkMemberInfo[] }) => {
      // Drawing the same again would scroll each floor back to its first dog.
      if (JSON.stringify(member_list) !== JSON.stringify(this.list.array)) this.show(member_list);
      // Outside the check above: an unchanged house must scroll too when the tab has been entered
      // again.
      this.scrollToEasyRival();
    };
    GameMessageMgr.ask('family_pk/pk_member_list', {}, show, { page: this.view });
  }

  update(member: FamilyPkMemberInfo): void {
    const { player_id } = member.player;
    const members = this.list.array;
    // A member who doesn't live in this house, perhaps because the rival has changed, is ignored.
    // Otherwise the whole list is shown anew, since one beaten floor can unlock the group above.
    if (members.some(({ player }) => player.player_id === player_id))
      this.show(members.map((one) => (one.player.player_id === player_id ? member : one)));
  }

  /** The player's head lands on the dogs that they have beaten. */
  showKillPet({ player_id, pet_type }: Notifications['SHOW_KILL_PET']): void {
    // If the dog's cell or the animation can't be found, the member is asked for at once.
    // Otherwise this waits for the animation's end, so that a redraw doesn't cut it short.
    const reload = () => sendReqPkMemberInfo(player_id);
    const index = this.list.array.findIndex(({ player }) => player.player_id === player_id);
    const row = index >= 0 ? this.list.getCell<Row>(index) : null;
    const dogs = row && dogListOf(row);
    // The cells follow the sorted order of `petsOf`, so the dog's place has to be looked up there.
    const place =
      index >= 0 ? petsOf(this.list.array[index]!).findIndex(({ type }) => type === pet_type) : -1;
    const cell = place >= 0 ? dogs?.getCell<DogCell>(place) : null;
    if (!cell) return reload();
    const player = PlayerProxy.getCurPlayerProxy();
    const cover = cell.getChildByName('boxFail');
    const head = cover.getChildByName('head');
    cover.visible = true;
    cover.getChildByName('killImage').visible = false;
    showHead(head, player.userId, {
      icon: player.userIcon,
      avatar: player.avatar(),
      avatar_ext_param: player.avatarExtParam(),
    });
    head.alpha = 0;
    const stamp = AniProxy.getTimeLineFromAni(
      head,
      ResManager.getResDir('ani/petkill.ani'),
      'ani1',
      'boxFail.head',
    );
    if (!stamp) return reload();
    stamp.once('complete', this.view, reload);
    clock.once(KILL_DELAY, cell, () => stamp.play());
  }

  private show(members: readonly FamilyPkMemberInfo[]): void {
    // Locks depend on the whole house, not on one member. With 7 floors in groups of 3, floors 4
    // to 6 are locked while any of floors 1 to 3 still stands.
    this.locked = lockedFloors(members.map(isConquered), ConstVal('PK_FLOOR_ITER', 0));
    // Must come before the array is replaced: afterwards both owners would be the same, and a new
    // house would not scroll to its lowest standing floor.
    if (ownerOf(members) !== ownerOf(this.list.array)) this.seek();
    this.list.array = members;
  }

  private scrollToEasyRival(): void {
    if (!this.toEasyRival) return;
    this.toEasyRival = false;
    // The ground floor is last in the list, so the last member who isn't conquered is the lowest.
    // Index 9 scrolls to 7, which keeps two higher floors in view, and index 1 scrolls to 0. If
    // all are conquered, nothing moves.
    const easiest = this.list.array.findLastIndex((member) => !isConquered(member));
    if (easiest >= 0) this.list.scrollTo(Math.max(0, easiest - 2), 1000, 'linearNone');
  }

  private showFloor(row: Row, member: FamilyPkMemberInfo, index: number): void {
    const { length } = this.list.array;
    const perGroup = ConstVal('PK_FLOOR_ITER', 0);
    const group = floorGroup(index, length, perGroup);
    const { player } = member;
    const card = row.getChildByName('boxMessge');
    // The three pictures repeat by group: groups 0, 1 and 2 use 1, 2 and 3, and group 3 uses 1
    // again.
    row.getChildByName('storey').skin = ResManager.getResDir(
      `familyBattle/storey_${1 + (group % PAPERS)}.png`,
    );
    showHead(card.getChildByName('head'), player.player_id, player, 'mainFamilyView_battleMember');
    card.getChildByName('star').text = player.star;
    // Floors are numbered from the bottom. Of 10 members, index 0 lives on floor 10 and index 9 on
    // floor 1.
    card.getChildByName('lou').text = GameLanguage.getFormatTextByTextID(FLOOR_NUMBER, {
      val0: length - index,
    });
    // The renderer carries this floor's player, so it is set before the array that it draws.
    dogListOf(row).onRender(this.view, (cell: DogCell, pet: FamilyPkPetInfo) =>
      this.showDog(cell, player.player_id, pet),
    ).array = petsOf(member);
    const mask = row.getChildByName('boxMask');
    mask.visible = this.locked[index] === true;
    // Names the floors of the group below: for group 2 with 3 floors each, 4 to 6. Group 0 has
    // none below it, so it isn't locked and its text stays hidden.
    mask.getChildByName('jiesuo').text = GameLanguage.getFormatTextByTextID(BEAT_FLOORS_FIRST, {
      val0: (group - 1) * perGroup + 1,
      val1: group * perGroup,
    });
    mask.onClick(this.view, () => tip(FLOOR_LOCKED, 'unlock stairs'));
  }

  private showDog(cell: DogCell, player_id: string, pet: FamilyPkPetInfo): void {
    const { type, clothes_id, max_evaluate, hp, max_hp, killer } = pet;
    // What is drawn depends on the `is_died` flag, not on `hp`, just as the locks do.
    const isDead = !isStanding(pet);
    const [dog, grade, health] = [
      cell.getChildByName('imgHead'),
      cell.getChildByName('imgRank'),
      cell.getChildByName('boxHp'),
    ];
    dog.showDog(type, clothes_id);
    showGrade(grade, isDead ? 0 : max_evaluate);
    grade.visible = health.visible = !isDead;
    dog.gray = isDead;
    dog.alpha = isDead ? 0.35 : 1;
    const bar = health.getChildByName('oppositeProgress');
    bar.value = showProgressValueByGrid(hp / max_hp, bar);
    const cover = cell.getChildByName('boxFail');
    cover.visible = isDead && !!killer;
    if (isDead) {
      // A dog can be dead without a known killer. It is then grey and without a cover.
      if (!killer) return;
      showHead(cover.getChildByName('head'), killer.player_id, killer, 'mainFamilyView_battleKiller');
      cover.getChildByName('killImage').getChildByName('killName').text = shorten(killer.name, 5);
    } else {
      const fight = () => sendReqPkPreFight({ player_id, type }, this.view, this.list);
      // Taps that follow within a second don't ask for the same fight again.
      cell.onClick(this.view, fight, { throttle: 1000 });
    }
  }
}

/** Whose house it is: a player lives in one only. */
const ownerOf = ([top]: readonly FamilyPkMemberInfo[]): string | undefined => top?.player.player_id;

/** The dogs by kind, as the floor shows them. */
const petsOf = ({ pet_list }: FamilyPkMemberInfo): FamilyPkPetInfo[] =>
  Object.keys(pet_list)
    .sort()
    .map((kind) => pet_list[kind]!);

const isStanding = ({ is_died }: FamilyPkPetInfo): boolean => !is_died;

/** A member without dogs counts as conquered too. */
const isConquered = ({ pet_list }: FamilyPkMemberInfo): boolean => !Object.values(pet_list).some(isStanding);
