/*
 * Draws the other player's collection per grade, their price figure and rank, and the list of
 * their dogs. The dogs are handed in by the dialog, while the progress is requested by load and
 * drawn when the answer arrives. Until then the card shows the blank state that clear has drawn
 * for a new player.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ShowBigWNumber } from '#config/text/shortNumbers';
import { type HandbookProgress, sendGetPetHandbookProgressInfo } from '#dogs/handbook/progress';
import type { PetBreedInfo } from '#dogs/model/wire';
import { showGrade } from '#dogs/widgets';
import type { List } from '#engine';
import type { SocialChatDialog } from './SocialChatDialog';

/** The grades from SS to SSSSSS, by their number of letters. */
const LETTERS = [2, 3, 4, 5, 6] as const;
/**
 * Places from 1 up to this one show a medal, later ones a number.
 */
const MEDALS = 3;

/** The other player's handbook progress and dogs. */
export class PlayerCard {
  private readonly petList: List<PetBreedInfo>;

  constructor(private readonly view: SocialChatDialog) {
    this.petList = view.petList.onRender(view, (row, breedInfo: PetBreedInfo) =>
      row.setData({ ownerId: view.talk_to.id, breedInfo }),
    );
  }

  /** Removes what belongs to the previous player. */
  clear(): void {
    this.showDogs([]);
    this.petList.scrollTo(0);
    // Leaving out the rank makes it -1, which draws the player as unranked.
    this.draw({ handbook_pet: {}, pet_price: 0 });
  }

  load(): void {
    sendGetPetHandbookProgressInfo(this.view.talk_to.id);
  }

  showDogs(dogs: readonly PetBreedInfo[]): void {
    // Sorting works in place, so a copy protects the caller's array. The highest price comes
    // first.
    this.petList.array = [...dogs].sort((a, b) => b.price - a.price);
    this.view.noDogs.visible = dogs.length === 0;
  }

  updatePetHandbookProgress(progress: HandbookProgress): void {
    // An answer may arrive after the dialog has moved on to another player.
    if (progress.player_id === this.view.talk_to.id) this.draw(progress);
  }

  private draw({ handbook_pet, pet_price, world_pet_rank = -1 }: Omit<HandbookProgress, 'player_id'>): void {
    const { view } = this;
    const kinds = Object.keys(getGeneralConfig('breed_pet/pet') ?? {}).length;
    for (const letters of LETTERS) {
      const box = view.boxCollection.getChildByName(`box${letters}S`);
      // Two letters are grade 6, and six letters are grade 10.
      const grade = letters + 4;
      // The cap keeps the bar from going past full if more entries arrive than the table has
      // kinds.
      const collected = Math.min(handbook_pet[grade]?.length ?? 0, kinds);
      showGrade(box.getChildByName('score'), grade);
      const bar = box.getChildByName('bar');
      bar.getChildByName('img').value = collected / kinds;
      bar.getChildByName('count').text = `${collected}/${kinds}`;
    }
    view.text01Num.text = ShowBigWNumber(pet_price);

    // The rank counts from zero: 0 becomes place 1 with a medal, 3 becomes place 4 as a number,
    // and -1 becomes 0, meaning no place.
    const place = world_pet_rank + 1;
    view.text02Null.visible = place === 0;
    view.text02Num.text = place > MEDALS ? place : '';
    view.imgRank.visible = place > 0 && place <= MEDALS;
    if (view.imgRank.visible) view.imgRank.skin = `game/common/medal_${place}.png`;
  }
}
