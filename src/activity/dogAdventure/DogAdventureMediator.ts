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
import { closeView } from '#scene/view/openView';
import { applyAdIconSwitch } from '#ui/adIcon';
import { watchAd } from '#ui/watchAd';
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
    UPDATE_BAG_DATA: () => this.isExploring || this.view.updateFood(),
    RESYNC_PLAYER: () => sendQueryDogAdventure(),
  };

  private isExploring = false;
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
    const extra = Object.values(data.abandon_treasure_box);
    // They wait until the player has decided about the boss.
    const checksBoxes = this.checksExtraBoxes && challenge_state === 0 && this.autoExploreTimes === 0;
    if (checksBoxes && extra.length > 0) {
      this.checksExtraBoxes = false;
      notify('SHOW_DOG_ADVENTURE_TIP', { kind: 'TIP_FULL', boxes: extra });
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
    // During a fight, a search would be refused, and another fight would cost another ticket.
    if (this.mgr.isFighting) return true;
    const isAuto = this.autoExploreTimes > 0;
    const isBusy = isAuto || this.isExploring;
    if (isBusy) tip(isAuto ? ADVENTURE_AUTO_RUNNING : ADVENTURE_RUNNING, 'dogadventure');
    return isBusy;
  }

  private onBtnTenExplore(): void {
    if (this.isBusy() || !this.hasFood()) return;
    const hold = [this.view.buyBtn2, this.view.buyBtn1];
    watchAd({ pos: AD_POS.DOG_ADVERTURE_START, hold, log: AD_LOG }, () => {
      if (this.view.destroyed) return;
      this.autoExploreTimes = this.mgr.getDogAdventureArgsConf().DOG_ADVENTURE_AUTO_TIME;
      this.explore();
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
      if (view.destroyed) return;
      if (found && index) view.ring.spin(index - 1, () => this.onEndExplore(found));
      else this.onEndExplore({});
    };
    GameMessageMgr.ask('dog_adventure/explore', { mode: 1 }, onReply, { onRefused, needReSend: true });
  }

  private onEndExplore(found: ExploreResult): void {
    this.view.showFound(found);
    if (found.treasure_box) {
      notify('PLAY_EFFECT', 'ui_makedonut_done');
      this.checksExtraBoxes = true;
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
