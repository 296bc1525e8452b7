/*
 * Shows the travel of the page's current pet and turns the page's buttons into requests. The
 * travel is kept in `travels()`, not here: `renderActivity` draws the whole tab from it, and
 * `tick` renews only what changes with time while the pet is away. Packing is left to Conditions,
 * news from the road to Emergencies, and the reward box to the album's overlays.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { LATEST_RETURN } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { flyToBar } from '#hud/currency/flyToBar';
import type { PetSystemView } from '../page/PetSystemView';
import { durationText, TravelState } from '../page/parts/TravelState';
import type { Album } from './Album';
import { Conditions } from './Conditions';
import { Emergencies } from './Emergencies';
import { sendReqGetTravelReward, sendReqQueryTravelInfo, sendReqStartTravel } from './requests';
import { RewardState, TravelStatus } from './rules';
import { travels } from './Travels';
import { getTravelTaskConfig } from './tables';
import type { PetTravel } from './wire';

const COINS_FLY_MS = 1750;
/** The reward box closes after this many presses, even if the server doesn't respond. */
const PRESSES_TO_CLOSE = 3;

/** A pet's travel: packing, the time away, and the return. */
export class ActivityTab {
  readonly conditions: Conditions;
  private readonly state: TravelState;
  private readonly emergencies: Emergencies;
  /**
   * Counts the presses on the receive button; a reward that is paid out sets it back to 0.
   */
  private rewardClickCnt = 0;

  constructor(
    private readonly page: PetSystemView,
    private readonly album: Album,
  ) {
    this.conditions = new Conditions(page);
    this.emergencies = new Emergencies(page);
    this.state = new TravelState(page, () => sendReqQueryTravelInfo([page.petId]));
    page.btnGo.onClick(page, () => this.onBtnGo());
    page.btnActivityReceive.onClick(page, () => this.onBtnActivityReceive());
    page.btnSeePhoto.onClick(page, () => this.travel && album.showPhotoView(this.travel));
  }

  /**
   * Looked up at each use, so that a response or a change of pet can't leave an old travel behind.
   */
  private get travel(): PetTravel | undefined {
    return travels().getOnePetTravelInfo(this.page.petId);
  }

  /**
   * Without a travel the page stays as it was. A travel whose task has no row shows the box for no
   * task, and nothing below that point may run, as it needs the row.
   */
  renderActivity(): void {
    const { page, travel } = this;
    if (!travel) return;
    const task = getTravelTaskConfig()[travel.travel_id];
    page.boxNotask.visible = !task;
    page.boxPack.visible = task !== undefined && travel.status === TravelStatus.READY_FOR_TRAVEL;
    page.btnSeePhoto.visible = travel.reward_state === RewardState.TAKEN;
    if (!task) return;
    if (page.boxPack.visible) this.conditions.show(travel);
    this.state.show(travel);
    this.tick();
    if (travels().isRewardWaiting(page.petId)) this.album.overlays.showRewardView(travel, task.iReward);
    else if (!travel.needSee) this.album.overlays.closeReceiveView();
  }

  /**
   * Does nothing unless the pet is on the road, so it can be called in any state.
   */
  tick(): void {
    const { travel } = this;
    const task = travel && getTravelTaskConfig()[travel.travel_id];
    if (!task || travel.status !== TravelStatus.TRAVEL_NOT_RETURN) return;
    // Takes the longer end of the duration, in minutes, and `Now()` in milliseconds. A start at
    // 1000 s, a duration of [30, 60] and a time of 1600 s leave 1000 + 3600 - 1600 = 3000 s.
    const time = durationText(travel.start_time + task.arrDuration[1]! * 60 - Now() / 1000);
    this.page.labelReturn.text = GameLanguage.getFormatTextByTextID(LATEST_RETURN, { time });
    this.state.show(travel);
    this.emergencies.update(travel, task);
  }

  /**
   * Draws the new state first, then lets the coins fly and asks for the true balance. The box
   * stays open for as long as the coins need to leave it.
   */
  doRewardShowAni(): void {
    this.rewardClickCnt = 0;
    this.renderActivity();
    flyToBar('coin', this.page.imgReceiveGood, 1, 0.6);
    notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.COIN]);
    clock.once(COINS_FLY_MS, this.page, () => this.album.overlays.closeReceiveView());
  }

  private onBtnGo(): void {
    const { page, travel } = this;
    if (travel) sendReqStartTravel(page.petId, travel.travel_id, page.btnGo);
    notify('PLAY_EFFECT', 'ui_page_click');
  }

  /**
   * The request goes out only while a reward is waiting, but each press counts towards closing the
   * box.
   */
  private onBtnActivityReceive(): void {
    const { page, travel } = this;
    if (travel?.reward_state === RewardState.WAITING)
      sendReqGetTravelReward(page.petId, travel.travel_id, page.btnActivityReceive);
    if (++this.rewardClickCnt >= PRESSES_TO_CLOSE) this.album.overlays.closeReceiveView();
  }
}
