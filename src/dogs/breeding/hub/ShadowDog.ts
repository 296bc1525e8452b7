/*
 * Shows how far the player is from the next kind and answers taps on its silhouette. The lock
 * state is read from BreedLocks on each draw and each tap, so picture and reaction follow the
 * current data. Depending on that state, a tap claims a kind, opens the choice of kinds, opens a
 * bubble with the conditions, or just gives a message. The one thing remembered here is whether
 * the bubble is open.
 */
import { GameLanguage } from '#config/GameLanguage';
import { COMING_SOON, DAYS_OF_TOTAL, NEXT_BREED_NOT_EARNED } from '#config/TextId';
import { ShowBigWNumber } from '#config/text/shortNumbers';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { clock, type Label, type Node, Timeline } from '#engine';
import { getChildEx } from '#scene/lookup';
import { setImage } from '../../components/parts';
import { kindRow } from '../../model/tables';
import { BreedLocks, BreedPetLockState, getBreedPetUnlockConditionConf } from '../../unlock/BreedLocks';
import { NewPetMessageHandler } from '../../unlock/NewPetMessageHandler';
import { worthNeeded } from '../../unlock/rules';
import { type Hub, ownKennel } from './Hub';

const { ReleaseNewDog, NoDog, NoEnoughCondition, SelectNewDog } = BreedPetLockState;
const TIP_KEY = 'petbreedcenter';
/** The message that comes first covers a part of the bubble. */
const BUBBLE_MS = 8000;

/** The silhouette of the next kind. It shines once that can be unlocked, and otherwise shows what is missing. */
export class ShadowDog {
  readonly node: Node;
  readonly touch: Node;
  private readonly light: Node;
  /**
   * Changes only together with the start of the bubble's animation, so it tells which way that was
   * last played.
   */
  private newPetConditionQipaoShow = false;

  constructor(private readonly hub: Hub) {
    this.node = hub.adultDog00;
    this.touch = getChildEx(this.node, 'touch')!;
    this.light = getChildEx(this.node, 'light')!;
    this.touch.onClick(hub, () => this.onClickShadowDog(), { throttle: 500 });
    const mark = getChildEx(this.node, 'mark')!;
    mark.rotation = -10;
    new Timeline(hub).append(mark, { rotation: 10 }, 1100, 'sineInOut').play(0, true, 'alternate');
    // The rays turn once in 12 seconds and keep turning while hidden; draw only switches their
    // visibility.
    new Timeline(hub).append(this.light, { rotation: 360 }, 12_000).play(0, true);
  }

  draw(): void {
    const locks = BreedLocks.getInstance();
    const state = locks.getBreedPetLockState();
    // A kind that is ready to be released comes from new_pet, otherwise the first candidate is
    // shown. If there is neither, the picture stays as it was.
    const kind = state === ReleaseNewDog ? locks.breedPetLockData.new_pet?.pet_type : locks.selectDogList[0];
    this.node.visible = true;
    this.light.visible = state === ReleaseNewDog || state === SelectNewDog;
    if (kind) setImage(getChildEx(this.node, 'figure'), kindRow(kind)?.cGAdultFullDarkSrc);
    this.updateConditions();
  }

  private updateConditions(): void {
    const locks = BreedLocks.getInstance();
    const { play_days } = locks.breedPetLockData;
    // Without a next condition the first row of the table serves instead. An empty table leaves
    // both labels untouched.
    const row = locks.nextCondition ?? getBreedPetUnlockConditionConf()[0];
    if (!row) return;
    const [worth, needed] = [ownKennel()?.getAllPetPrice() ?? 0, worthNeeded(row)];
    const days = GameLanguage.getFormatTextByTextID(DAYS_OF_TOTAL, { val0: play_days, val1: row.iPlayDays });
    // Reaching the number is enough: 7 of 7 days counts as met, 6 of 7 does not.
    showCondition(this.hub.dayNum1, days, play_days >= row.iPlayDays);
    showCondition(this.hub.dayNum2, `${ShowBigWNumber(worth)}/${ShowBigWNumber(needed)}`, worth >= needed);
  }

  private onClickShadowDog(): void {
    const locks = BreedLocks.getInstance();
    const state = locks.getBreedPetLockState();
    if (state === NoDog) tip(COMING_SOON, TIP_KEY);
    else if (state === ReleaseNewDog) NewPetMessageHandler.sendGetNewBreedPetReward(this.touch);
    else if (state === NoEnoughCondition) this.onClickShowQipao();
    else {
      // The bubble is closed before the choice opens, so that it isn't left standing on the page.
      this.closeBubble();
      notify('SHOW_CHOOSE_NEW_PET_VIEW', { selectDogList: locks.selectDogList });
    }
  }

  private onClickShowQipao(): void {
    const { hub, node } = this;
    // This comes before the check for an open bubble, so a tap on an open one schedules the
    // closing too.
    clock.once(BUBBLE_MS, hub, this.closeBubble);
    if (this.newPetConditionQipaoShow) return;
    tip(NEXT_BREED_NOT_EARNED, TIP_KEY);
    // The bubble sits 85 percent of the dog's scaled height above its y, and its x stops at 446. A
    // dog at 500, 600 with height 200 and scale 0.5 puts it at 446, 515.
    hub.tips.pos(Math.min(node.x, 446), node.y - node.height * node.scaleY * 0.85);
    this.showNewPetConditionQipao(true);
  }

  /**
   * Serves both the timer and the tap that opens the choice, and does nothing if the bubble is
   * already closed.
   */
  private readonly closeBubble = (): void => {
    if (this.newPetConditionQipaoShow) this.showNewPetConditionQipao(false);
  };

  private showNewPetConditionQipao(show: boolean): void {
    const { dog0Tips } = this.hub;
    // A request during the animation is dropped before the flag changes, otherwise the flag would
    // no longer match the bubble.
    if (dog0Tips.isPlaying) return;
    this.newPetConditionQipaoShow = show;
    if (show) dog0Tips.play();
    else dog0Tips.playBack();
  }
}

function showCondition(label: Label, text: string, isMet: boolean): void {
  label.text = text;
  // Green marks a condition that is met, red one that is still missing.
  label.color = isMet ? '#267d00' : '#f4492d';
}
