/*
 * Draws the main page of the adventure from the data it is given and lets finds fly across it.
 * updateView spreads one set of data over the ring, the treasure places, the income and the
 * progress towards the boss. showFound only announces flights and leaves the state alone. It
 * relies on the treasure places as they were before the find, so it has to run before updateView
 * draws the new box.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { ADVENTURE_ENDS_IN, externalTextId, STAGE, type TextId } from '#config/TextId';
import { getTextById } from '#config/texts';
import { getShortDayHourMinCNBySecondV3 } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { clock, type Node, tween } from '#engine';
import { bindChatHead } from '#hud/entries/ornaments';
import { PlayerProxy } from '#player/PlayerProxy';
import { wayBetween } from '#ui/fly/pointIn';
import { ShownAmount } from '#ui/fly/ShownAmount';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { showRoundTime } from '../framework/frame';
import { Little_Activity_Id } from '../framework/wire';
import { DogAdventureMediator } from './DogAdventureMediator';
import { DogAdventureMgr } from './DogAdventureMgr';
import { Ring } from './Ring';
import { Treasures } from './Treasures';
import type { DogAdventureData, ExploreResult, TreasureBox } from './wire';

const FILL_MS = 400;
const INCOME_MS = 1000;
/** From each of these amounts on, two more handfuls of food fly, one after another. */
const RICHER = [20, 100, 500, 1000];
/**
 * The pause between two handfuls: of eight, the last one starts after 7 * 200 = 1400 ms.
 */
const HANDFUL_MS = 200;
const HANDFUL = {
  itemNum: 10,
  itemScale: 0.4,
  offScaleX: 1.2,
  offScaleY: 1.2,
  endScaleX: 0.4,
  endScaleY: 0.4,
};

/** The dogs search a ring of places for food and treasure, until the boss appears. */
export class DogAdventureView extends ui.game.operatingActivities.DogAdventure.DogAdventureMainUI {
  static readonly mediator = DogAdventureMediator;

  /**
   * Does nothing until a handler is assigned from outside.
   */
  onBox: (box: TreasureBox, place: Node) => void = () => {};
  readonly ring = new Ring(this);
  /**
   * The arrow function looks up onBox at each tap, so a handler assigned later is still reached.
   * Ring and Treasures read the page's children while being constructed, so these must exist by
   * then.
   */
  readonly treasures = new Treasures(this, (box, place) => this.onBox(box, place));
  private readonly income = new ShownAmount(this, (amount) => {
    this.labIncome.text = makeSplitNumberText(amount);
  });

  override init(): void {
    super.init();
    bindChatHead(this.btnChat, 'dogadventureView');
    showRoundTime(this.seasonTime, Little_Activity_Id.dog_adventure, (seconds) =>
      GameLanguage.getFormatTextByTextID(ADVENTURE_ENDS_IN, {
        time: getShortDayHourMinCNBySecondV3(seconds),
      }),
    );
    this.LoopRun.play(0, true);
    this.labCost.text = DogAdventureMgr.getInstance().getDogAdventureArgsConf().DOG_ADVENTURE_DOGFOOD_COST;
    this.updateFood();
  }

  updateView(data: DogAdventureData): void {
    const { current_stage: stage, explore_count, show_challenge, total_income, treasure_box } = data;
    const { DOG_ADVENTURE_CHALLENGE_THRESHOLD: goal } =
      DogAdventureMgr.getInstance().getDogAdventureArgsConf();
    const text = GameLanguage.getFormatTextByTextID(STAGE, { stage });
    // An empty stage label marks the first drawing. It has to be read before the label is filled
    // below.
    const isFirst = !this.labStage.text;
    // Only a change of stage seen on the open page is celebrated, not the stage the player enters
    // with.
    if (!isFirst && this.labStage.text !== text) this.StageClear.play();
    this.labStage.text = text;
    this.marbleScore.text = getTextById(
      externalTextId(DogAdventureMgr.getInstance().getTitle(stage)) as TextId,
    );
    // On the first drawing the income stands there at once; later it runs up to the new amount. No
    // entry for food means 0.
    this.income.set(total_income[T.DOG_FOOD] ?? 0, isFirst ? 0 : INCOME_MS);
    this.ring.show(stage);
    this.treasures.show(treasure_box);
    this.showBoss(show_challenge === 1);
    // More searches than needed still show as the goal: 12 of 10 reads 10/10, and the bar stops at
    // 1.
    this.labCount.text = `${Math.min(explore_count, goal)}/${goal}`;
    tween(this.progress, { value: Math.min(1, explore_count / goal) }, FILL_MS);
    this.updateFood();
  }

  /** What a search has found flies to the player: food, or a box to its place if one is free. */
  showFound({ rewards, treasure_box }: ExploreResult): void {
    for (const { type, amount } of rewards?.list ?? []) {
      // The answer counts places from 1, the ring from 0.
      const flight = { parent: this, src: this.ring.place(rewards!.index - 1), dest: this.boxIncome };
      // An amount of 19 passes no threshold and gets one handful, 20 passes one and gets two, 1000
      // passes all four and gets eight.
      const handfuls = Math.max(1, 2 * RICHER.filter((more) => amount >= more).length);
      for (let i = 0; i < handfuls; i++)
        clock.once(i * HANDFUL_MS, this, () => notify('FLY_ITEM', { ...HANDFUL, ...flight, itemType: type }));
    }
    // Boxes fill the places from the front, so the first hidden one is where the new box will
    // appear.
    const free = this.boxTreasures.children.find(({ visible }) => !visible)?.getChildByName('Treasure');
    // With no box found, or with every place taken, nothing flies.
    if (!treasure_box || !free) return;
    const way = wayBetween(this, this.ring.place(treasure_box.index - 1), free);
    const realResUrl = DogAdventureMgr.getInstance().getTreasureBoxSkin(treasure_box.box_type);
    notify('FLY_IMG', { parent: this, itemNum: 1, realResUrl, ...way });
  }

  private showBoss(isThere: boolean): void {
    // Without this check each update would start the button's animation again.
    if (isThere === this.boxPK.visible) return;
    this.boxPK.visible = isThere;
    // The boss takes the stage from the dog and the progress bar, so they are shown by turns.
    this.imgDog.visible = this.progress.parent!.visible = !isThere;
    if (isThere) this.PKbtn.play(0, true);
    else this.PKbtn.reset();
  }

  updateFood(): void {
    // The food comes from the player's bag rather than the adventure data, so it can be refreshed
    // by itself.
    this.labFood.text = makeSplitNumberText(PlayerProxy.getCurPlayerProxy().bag.getItemAmount(T.DOG_FOOD));
  }
}
