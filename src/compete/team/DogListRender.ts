/*
 * Fills a page's board of dogs and turns taps on it into changes of a `LineUp`. A tap on a kind
 * filters the board by itself, whereas a tap on a dog goes through `toggle` to the line-up and
 * then to `onTeamChange`, where the page ranks the team again and calls `show`. The page replaces
 * `lineUp` when its data arrive and calls `show` after that. Between `toggle` and the redraw,
 * `added` remembers which dog is to jump into its place.
 */
import { GameLanguage } from '#config/GameLanguage';
import { DOG_IN_OTHER_TEAM, TEAM_FULL, TEAM_NUMBER } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { isSameDog, isSameKind } from '#dogs/model/rules';
import { kindRow } from '#dogs/model/tables';
import { BreedLocks } from '#dogs/unlock/BreedLocks';
import { type List, type Node, type RowOf, tween } from '#engine';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { LineUp } from './LineUp';
import { inThousands, type RankedDog } from './rankTeam';
import { showTeamTile } from './showTeamTile';
import type { TeamDog } from './wire';

/**
 * Shares one list with the keys of the kinds, so it must differ from each of them.
 */
const ALL = 'all';
/** So many dogs fit side by side. */
const IN_A_ROW = 5;

/** A page with the board of dogs. */
type BoardPage = Pick<ui.game.dogBattle.DogTeamUI, 'listDog01' | 'listDog02' | 'nothing'>;
type DogCell = RowOf<BoardPage['listDog01']>;

/** The player's dogs by kind, from which they choose those of a team. */
export class DogListRender {
  /**
   * Empty until the page puts in its own; the methods read it at each call, so replacing it needs
   * no further step than `show`.
   */
  lineUp = new LineUp([], []);
  private selectedDogKind = ALL;
  /**
   * Set by `toggle` and cleared by the first `welcome` that matches it.
   */
  private added: TeamDog | undefined;
  /** The edited team, for the bonuses and colours of its dogs. */
  private team: readonly RankedDog[] = [];
  private readonly kinds: List<string>;
  private readonly dogs: List<TeamDog>;

  constructor(
    private readonly view: BoardPage,
    private readonly onTeamChange: () => void,
  ) {
    this.kinds = view.listDog02.onRender(view, (tab, kind: string) => {
      tab.getChildByName('select').visible = kind === this.selectedDogKind;
      // A kind without a picture in its row falls back to the common one, which is meant for the
      // tab of `ALL`.
      const picture = kindRow(kind)?.cAdultSrc ?? 'dogBattle/img_all.png';
      tab.getChildByName('Puppy01').skin = ResManager.getResDir(picture);
    });
    this.kinds.onSelect(view, (index) => this.selectKind(this.kinds.array[index]!));
    this.dogs = view.listDog01.onRender(view, (cell, dog: TeamDog) => this.drawDog(cell, dog));
    this.dogs.onSelect(view, (index) => this.toggle(this.dogs.array[index]!));
  }

  /** Draws the dogs of the chosen kind. */
  show(team: readonly RankedDog[]): void {
    // Kept so that `selectKind` and `drawDog` can use it without asking the page.
    this.team = team;
    const { selectedDogKind: kind, lineUp } = this;
    // Filtering keeps the order of `lineUp.dogs`, so the highest price stays first.
    const shown = lineUp.dogs.filter(({ type }) => kind === ALL || isSameKind(type, kind));
    this.kinds.array = [ALL, ...Object.keys(BreedLocks.getInstance().breedPetLockData.unlock_breed_pet)];
    // Five dogs take one row, a sixth brings the second.
    this.dogs.rows = shown.length > IN_A_ROW ? 2 : 1;
    this.dogs.array = shown;
    this.view.nothing.visible = shown.length === 0;
  }

  /** Puts a dog into the edited team or takes it out, or says why that isn't possible. */
  toggle(dog: TeamDog): void {
    // A refusal, `full` or a number, leaves the line-up as it was, so it ends with a message and
    // the page isn't redrawn. The number counts from 0: 1 is shown to the player as team 2.
    const toggled = this.lineUp.toggle(dog);
    if (toggled === 'full') tip(TEAM_FULL);
    else if (typeof toggled === 'number')
      notify('SHOW_TIPS', {
        text: GameLanguage.getFormatTextByTextID(DOG_IN_OTHER_TEAM, { num: toggled + 1 }),
      });
    else {
      // Has to be set before `onTeamChange`, whose redraw leads to `welcome`. Taking a dog out
      // clears it.
      this.added = toggled === 'added' ? dog : undefined;
      notify('PLAY_EFFECT', this.added ? 'ui_pet_pick' : 'ui_select');
      this.onTeamChange();
    }
  }

  /** Lets a dog jump into its place if it was added just now. */
  welcome(place: Node, dog: TeamDog): void {
    if (!isSameDog(this.added, dog)) return;
    // Cleared at once, so that a later redraw of the same dog doesn't repeat the jump.
    this.added = undefined;
    // Read before the place shrinks, as the tween must end there: a tile at 0.82 drops to 0.41 and
    // grows back to 0.82.
    const { scaleX, scaleY } = place;
    place.scale(scaleX * 0.5, scaleY * 0.5);
    tween(place, { scaleX, scaleY }, 260, 'backOut');
  }

  private selectKind(kind: string): void {
    this.selectedDogKind = kind;
    this.show(this.team);
    // The newly chosen kind may have fewer dogs than the place scrolled to.
    this.dogs.scrollTo(0);
  }

  private drawDog(cell: DogCell, dog: TeamDog): void {
    const tile = cell.getChildByName('boxHead');
    // Dogs outside the edited team aren't found here and show their plain price without bonuses.
    const ranked = this.team.find((other) => isSameDog(other, dog));
    showTeamTile(tile, ranked ?? dog);
    tile.getChildByName('boxValue').getChildByName('labValue').text = inThousands(
      ranked?.boosted ?? dog.price,
    );
    const [mark, place] = [tile.getChildByName('boxSelect'), this.lineUp.teamOf(dog)];
    // With team 0 being edited, a dog in team 0 gets the tick, one in team 2 the label for number
    // 3, and one with place -1 no mark.
    const isElsewhere = place >= 0 && place !== this.lineUp.cur_team_index;
    mark.visible = place >= 0;
    mark.getChildByName('tick').visible = !isElsewhere;
    mark.getChildByName('labTeam').text = isElsewhere
      ? GameLanguage.getFormatTextByTextID(TEAM_NUMBER, { num: place + 1 })
      : '';
  }
}
