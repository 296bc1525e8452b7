import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { clock, holdClicks } from '#engine';
import type * as ui from '#ui/pages';
import { setImage } from '../../components/parts';
import { isSameDog } from '../../model/rules';
import { kindRow } from '../../model/tables';
import { sendReqGetPetMatingInfo } from '../requests';
import type { Mate, MatingLists } from '../wire';
import { MateRows } from './MateRows';
import type { Parents, Place } from './Parents';

const ALL = 'all';
/** The kind strip only scrolls when it has more cells than fit. */
const KINDS_THAT_FIT = 7;
/** A borrowed dog's row has the time of its loan below it. */
const ROW_GAP = { self_pets: 8, other_pets: 40 };
const DOUBLE_TAP_MS = 300;

/** The list from which a parent is chosen: the player's own dogs or borrowed ones, of all kinds or of one. */
export class MateListBox {
  private lists: MatingLists | null = null;
  private mateListTab: keyof MatingLists = 'self_pets';
  private selectedDogKind = ALL;
  private petToAddPos: Place | null = null;
  private readonly rows: MateRows;

  constructor(
    private readonly page: ui.game.petBreed.petFertilityUI,
    private readonly parents: Parents,
  ) {
    this.rows = new MateRows(page.mateInfoList, parents, (dog) => this.AddMatePet(dog));
    page.btnMine.onClick(page, () => this.changeTab('self_pets'));
    page.btnOther.onClick(page, () => this.changeTab('other_pets'));
    page.btnCloseListBox.onClick(page, () => this.hideMateListBox(), { throttle: 1000 });
    page.mateListBoxClose.on('complete', page, () => this.hidden());
    page.listDogSelection.onRender(page, (cell, kind: string) => {
      cell.getChildByName('select').visible = kind === this.selectedDogKind;
      setImage(cell.getChildByName('Puppy01'), kindRow(kind)?.cAdultSrc ?? 'petBreed/img_all.png');
      cell.onClick(page, () => {
        this.selectedDogKind = kind;
        this.showMatePetList();
      });
    });
  }

  /** An open list isn't redrawn under the player's finger, unless it is still waiting for its first dogs. */
  setLocalMatingPetInfo(lists: MatingLists): void {
    const wasWaiting = !this.lists && this.petToAddPos;
    this.lists = lists;
    if (wasWaiting) this.showMatePetList();
  }

  updateSelfLocalMatingPetInfo({ info, ...key }: Notifications['UPDATE_SELF_MATING_INFO']): void {
    const dog = this.lists?.self_pets.find(({ breedInfo }) => isSameDog(breedInfo, key));
    if (dog) Object.assign(dog.breedInfo, info);
    this.rows.update();
  }

  showMateListBox(place: Place): void {
    const { page } = this;
    this.petToAddPos = place;
    if (page.mateListBox.visible) return;
    page.mateListBox.visible = page.popBlack02.visible = true;
    // This also holds back a guide that points at the covered window.
    page.petInfoBox.disabled = true;
    page.mateListBoxOpen.play();
    notify('PLAY_EFFECT', 'ui_page_open');
    this.mateListTab = 'self_pets';
    this.showMatePetList();
    // The page's own request may have failed.
    if (!this.lists) sendReqGetPetMatingInfo(true);
  }

  private hideMateListBox(direct = false): void {
    notify('PLAY_EFFECT', 'ui_page_close');
    if (direct || this.page.mateListBoxOpen.isPlaying) this.hidden();
    else this.page.mateListBoxClose.play();
  }

  private hidden(): void {
    this.page.mateListBox.visible = this.page.popBlack02.visible = false;
    this.page.petInfoBox.disabled = false;
    this.petToAddPos = null;
    clock.clear(this.page, this.tick);
  }

  private changeTab(tab: keyof MatingLists): void {
    this.mateListTab = tab;
    this.selectedDogKind = ALL;
    this.showMatePetList();
    notify('PLAY_EFFECT', 'common_click');
  }

  private showMatePetList(): void {
    const { page, mateListTab: tab, selectedDogKind: kind } = this;
    const all = this.lists?.[tab] ?? [];
    const dogs = all.filter(({ breedInfo }) => kind === ALL || breedInfo.type === kind);
    const kinds = [ALL, ...new Set(all.map(({ breedInfo }) => breedInfo.type).sort())];
    page.btnMine.selected = tab === 'self_pets';
    page.btnOther.selected = tab === 'other_pets';
    page.nothing.visible = dogs.length === 0 && !!this.lists;
    page.listDogSelection.visible = dogs.length > 0;
    page.listDogSelection.dragEnabled = kinds.length > KINDS_THAT_FIT;
    page.listDogSelection.array = kinds;
    page.mateInfoList.gapY = ROW_GAP[tab];
    this.rows.show(dogs.sort((a, b) => b.breedInfo.price - a.breedInfo.price));
    clock.loop(1000, page, this.tick);
  }

  private readonly tick = () => this.rows.update();

  private AddMatePet(dog: Mate): void {
    notify('PLAY_EFFECT', 'common_click');
    if (!this.petToAddPos || !this.parents.add(this.petToAddPos, dog)) return;
    this.hideMateListBox(true);
    // The second tap of a double one would land on a parent, and open the list again.
    clock.once(DOUBLE_TAP_MS, this.page, holdClicks(this.page.petInfoBox));
  }
}
