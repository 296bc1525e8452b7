/*
 * Fills the leaderboard page: it finds out which kinds are open, draws the tabs and rows and marks
 * the chosen kind. The mediator calls showKind() before showRanks(), because both the tab and the
 * row renderer read the kind kept here. It requests nothing from the server itself.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { SERVER_NAME } from '#config/TextId';
import { playerId } from '#core/playerChange';
import type { RowOf } from '#engine';
import * as ui from '#ui/pages';
import { toBigNumberString } from '#util/text/numberTexts';
import { setImage, showPurity } from '../components/parts';
import { showDogTile } from '../components/showDogTile';
import { kindRow } from '../model/tables';
import { PetRankMediator } from './PetRankMediator';
import type { DogRankEntry } from './wire';

const MEDALS = 3;

/** The best dogs of one kind, on the player's server or on all. */
export class PetRankView extends ui.game.petBreed.RankUI {
  /**
   * The mediator imports this class as a type alone, so the two modules don't load each other in a
   * circle at run time.
   */
  static readonly mediator = PetRankMediator;

  readonly kinds = Object.keys(getGeneralConfig('breed_pet/pet') ?? {}).filter(
    (kind) => kindRow(kind)!.iIsOpen === 1,
  );
  /**
   * Must stay below kinds, because fields are initialised in order.
   */
  kind = this.kinds[0]!;

  readonly tabs = this.list_tab.onRender(this, (tab, kind: string) => {
    setImage(tab.getChildByName('bg'), kind === this.kind ? 'common/row_gold.png' : 'common/row.png');
    setImage(tab.getChildByName('head'), kindRow(kind)?.cAdultSrc);
    tab.getChildByName('title').text = kindRow(kind)?.cName ?? '';
  });
  private readonly rows = this.list_rank.onRender(this, this.onRankListRender);

  showKind(kind: string): void {
    this.kind = kind;
    this.tabs.array = this.kinds;
    // Keeps the tab before the chosen one in sight: index 4 scrolls to 3, and index 0 stays at 0.
    this.tabs.scrollTo(Math.max(0, this.kinds.indexOf(kind) - 1), 150);
    this.rows.scrollTo(0);
    this.switch.play();
  }

  /** `entries` is undefined while they are loading. */
  showRanks(entries?: readonly DogRankEntry[]): void {
    // Entries without char are dropped first, so a row's place is its index among those left.
    this.rows.array = entries?.filter(({ char }) => char) ?? [];
    this.boxEmpty.visible = !!entries && this.rows.array.length === 0;
  }

  updateServerId(show_id: number): void {
    this.labServer.text = GameLanguage.getFormatTextByTextID(SERVER_NAME, { num: show_id });
  }

  private onRankListRender(
    row: RowOf<ui.game.petBreed.RankUI['list_rank']>,
    entry: DogRankEntry,
    place: number,
  ): void {
    const { player_id, icon, avatar, avatar_ext_param, race_ratio } = entry;
    const medal = row.getChildByName('imgMedal');
    medal.visible = place < MEDALS;
    // Places count from 0: place 2 gets medal_3.png, and place 3 gets the number 4.
    if (medal.visible) setImage(medal, `common/medal_${place + 1}.png`);
    else row.getChildByName('labelRankNum').text = place + 1;
    if (player_id === playerId()) setImage(row.getChildByName('imgWhite'), 'common/row_own.png');
    // type and rank come after the spread so that they override the entry's own values.
    showDogTile(row.getChildByName('boxPethead'), { ...entry, type: this.kind, rank: -1 });
    row.getChildByName('labValue01').text = toBigNumberString(entry.price);
    row.getChildByName('labOwner').text = entry.player_name;
    Object.assign(row.getChildByName('boxRen'), {
      player_id,
      skin: icon || 'game/common/head_empty.png',
      extParam: avatar_ext_param,
      frameType: avatar,
    });
    showPurity(row.getChildByName('perPb'), race_ratio);
  }
}
