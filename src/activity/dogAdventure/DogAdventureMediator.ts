import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import {
  ADVENTURE_AUTO,
  ADVENTURE_AUTO_RUNNING,
  ADVENTURE_FOOD_SHORT,
  ADVENTURE_RUNNING,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { Now } from '#core/serverTime';
import type { Node } from '#engine';
import { EntryBar } from '#hud/entries/EntryBar';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { AD_POS } from '#platform/AD_POS';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { syncItems } from '#player/bag/syncItems';
import { PlayerProxy } from '#player/PlayerProxy';
import { VexaMediator } from '#scene/VexaMediator';
import { closeView, findView } from '#scene/view/openView';
import { applyAdIconSwitch } from '#ui/adIcon';
import { watchAd } from '#ui/watchAd';
import { ActivityControlView } from '../framework/bar/ActivityControlView';
import { AD_LOG } from './adLog';
import { DogAdventureMgr } from './DogAdventureMgr';
import { DogAdventureTipView } from './DogAdventureTipView';
import type { DogAdventureView } from './DogAdventureView';
import {
  sendQueryDogAdventure,
  sendReqChallenge,
  sendReqOpenTreasureBox,
  sendReqSelectTreasureBox,
} from './requests';
import { isOpening, isReady } from './rules';
import type { ExploreResult, TreasureBox } from './wire';

const THROTTLE = 1000;

/** Runs the searches, one by one or several in a row, and leads to the boss and the boxes. */
export class DogAdventureMediator extends VexaMediator<DogAdventureView> {
  static override readonly NAME = 'DogAdventureMediator';

  override readonly notifications: NotificationHandlers = {
    QUERY_DOG_ADVENTURE_RET: () => this.update(),
    // The boxes don't wait for the end of a search or a fight: a second tap would be meant for what they show.
    CHANGE_TREASURE_BOX: () => this.view.treasures.show(this.mgr.dogAdventureData?.treasure_box ?? []),
    UPDATE_BAG_DATA: () => this.isExploring || this.view.updateFood(),
    RESYNC_PLAYER: () => sendQueryDogAdventure(),
  };

  private isExploring = false;
  /** What a search has found, until the player has seen it. */
  private found: ExploreResult | null = null;
  /** The searches left in an automatic run. */
  private autoExploreTimes = 0;
  /** Whether to look for boxes that found no place. */
  private checksExtraBoxes = true;
  private readonly mgr = DogAdventureMgr.getInstance();

  override init(): void {
    const { view } = this;
    new EntryBar(view);
    applyAdIconSwitch(view.buyBtn2.getChildByName('iconWatch')!);
    view.buyBtn1.onClick(this, this.onBtnOnceExplore, { throttle: THROTTLE });
    view.buyBtn2.onClick(this, this.onBtnTenExplore, { throttle: THROTTLE });
    view.btnPK.onClick(this, this.onBtnPK, { throttle: THROTTLE });
    view.onBox = (box, place) => this.onClickTreasureBox(box, place);
    this.showAuto();
    if (this.mgr.dogAdventureData) view.updateView(this.mgr.dogAdventureData);
    TelvoMgr.getInstance().postIOSAdToTelvo(AD_POS.DOG_ADVERTURE_START, Telvotype.OnAdUIShow);
    sendQueryDogAdventure();
  }

  override onRemove(): void {
    closeView(DogAdventureTipView);
    this.showMissed();
    super.onRemove();
  }

  private update(): void {
    const data = this.mgr.dogAdventureData;
    if (!data || this.isExploring || this.mgr.isFighting) return;
    this.view.updateView(data);
    const { challenge_state, challenge_count, add_level: level_delta } = data;
    if (challenge_state === 1) {
      this.autoExploreTimes = 0;
      notify('SHOW_DOG_ADVENTURE_BATTLE_RESULT', { win: false, challenge_count, level_delta, my_rank: -1 });
    }
    // They wait until the player has decided about the boss.
    if (this.checksExtraBoxes && challenge_state === 0 && this.autoExploreTimes === 0) {
      this.checksExtraBoxes = false;
      const boxes = Object.values(data.abandon_treasure_box);
      if (boxes.length > 0) notify('SHOW_DOG_ADVENTURE_TIP', { kind: 'TIP_FULL', boxes });
    }
    if (this.autoExploreTimes > 0) this.explore();
    this.showAuto();
  }

  private onBtnOnceExplore(): void {
    if (!this.isBusy()) this.explore();
  }

  private onBtnPK(): void {
    if (!this.isBusy()) sendReqChallenge();
  }

  private isBusy(): boolean {
    if (this.isOccupied()) return true;
    if (this.isExploring) tip(ADVENTURE_RUNNING, 'dogadventure');
    return this.isExploring;
  }

  /** Whether an automatic run or a fight is going on. */
  private isOccupied(): boolean {
    // During a fight, a search would be refused, and another fight would cost another ticket.
    if (this.mgr.isFighting) return true;
    const isAuto = this.autoExploreTimes > 0;
    if (isAuto) tip(ADVENTURE_AUTO_RUNNING, 'dogadventure');
    return isAuto;
  }

  private onBtnTenExplore(): void {
    if (this.isOccupied() || !this.hasFood()) return;
    // The way out is on the bar.
    const bar = findView(ActivityControlView);
    const hold = bar ? [this.view, bar] : [this.view];
    const ad = { pos: AD_POS.DOG_ADVERTURE_START, hold, log: AD_LOG };
    watchAd(ad, () => {
      if (this.view.destroyed) return;
      this.autoExploreTimes = this.mgr.getDogAdventureArgsConf().DOG_ADVENTURE_AUTO_TIME;
      // A search that is under way counts as the first of the run.
      if (this.isExploring) this.showAuto();
      else this.explore();
    });
  }

  private hasFood(): boolean {
    const food = PlayerProxy.getCurPlayerProxy().bag.getItemAmount(T.DOG_FOOD);
    const isEnough = food >= this.mgr.getDogAdventureArgsConf().DOG_ADVENTURE_DOGFOOD_COST;
    if (!isEnough) tip(ADVENTURE_FOOD_SHORT, 'dogadventure');
    return isEnough;
  }

  private explore(): void {
    const { view } = this;
    if (!this.hasFood()) return this.stopAutoExplore();
    this.isExploring = true;
    this.showAuto();
    const onRefused = (refusal: Refusal) => {
      showReason(refusal);
      this.isExploring = false;
      if (!view.destroyed) this.stopAutoExplore();
      sendQueryDogAdventure();
    };
    const onReply = ({ explore_result: [found] }: { explore_result: ExploreResult[] }) => {
      syncItems([{ type: T.DOG_FOOD }]);
      const index = found?.treasure_box?.index ?? found?.rewards?.index;
      this.found = found ?? null;
      if (view.destroyed) return this.showMissed();
      if (found && index) view.ring.spin(index - 1, () => this.onEndExplore(found));
      else this.onEndExplore({});
    };
    GameMessageMgr.ask('dog_adventure/explore', { mode: 1 }, onReply, { onRefused, needReSend: true });
  }

  /** Shows the food that was found by a search whose end the player has missed by leaving. Boxes wait on the page. */
  private showMissed(): void {
    const data = this.found?.rewards?.list;
    this.found = null;
    if (data) notify('COMMON_GET_AWARD', { data, with_bg: true });
  }

  private onEndExplore(found: ExploreResult): void {
    this.found = null;
    this.view.showFound(found);
    if (found.treasure_box) {
      notify('PLAY_EFFECT', 'ui_makedonut_done');
      // The boxes of an automatic run don't interrupt the player: they are offered later.
      if (this.autoExploreTimes === 0) this.checksExtraBoxes = true;
    }
    this.isExploring = false;
    this.autoExploreTimes = Math.max(0, this.autoExploreTimes - 1);
    // An automatic run goes on with the reply.
    sendQueryDogAdventure(() => this.view.destroyed || this.stopAutoExplore());
  }

  private stopAutoExplore(): void {
    this.autoExploreTimes = 0;
    this.showAuto();
  }

  private showAuto(): void {
    const { DOG_ADVENTURE_AUTO_TIME: all } = this.mgr.getDogAdventureArgsConf();
    const done = all - this.autoExploreTimes;
    this.view.buyBtn2.label =
      this.autoExploreTimes > 0 ? `${done}/${all}` : `${getTextById(ADVENTURE_AUTO)} x${all}`;
  }

  private onClickTreasureBox(box: TreasureBox, place: Node): void {
    const now = Now() / 1000;
    const boxes = this.mgr.dogAdventureData?.treasure_box ?? [];
    if (isReady(box, now)) sendReqOpenTreasureBox(box.box_id);
    else if (isOpening(box, now)) notify('SHOW_DOG_ADVENTURE_TIP', { kind: 'TIP_OPEN', boxes: [box] });
    else if (boxes.some((one) => isOpening(one, now)))
      notify('SHOW_DOG_ADVENTURE_TIP', { kind: 'TIP_OPEN_OTHER', boxes: [box] });
    else sendReqSelectTreasureBox(box.box_id, place);
  }
}
