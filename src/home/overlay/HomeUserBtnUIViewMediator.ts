import { notify } from '#core/GameFacade';
import type { NotificationHandlers, Notifications } from '#core/Notifications';
import { clock } from '#engine';
import { VexaMediator } from '#scene/VexaMediator';
import { throttle } from '#util/throttle';
import { tellStepStory } from '../building/steps';
import { areaOfPos } from '../data/rules';
import { sendReqTryFurnitureShare } from '../furnitureShare/requests';
import { FurnitureTicketMgr } from '../looks/FurnitureTicketMgr';
import { confirmLook, revertPreviews } from '../looks/previews';
import type { FurnitureItem } from '../map/FurnitureItem';
import { ScoreStrip } from '../score/ScoreStrip';
import { Boxes, type BoxName, type Overlay } from './Boxes';
import { ColorList } from './ColorList';
import { GiftShow } from './gifts/GiftShow';
import { SetBox } from './SetBox';
import { TaskList } from './tasks/TaskList';
import './notifications';

const CONFIRM_PAUSE_MS = 2000;
/** The time to watch new furniture arrive before choosing its colour, and a new area before its tasks. */
const WATCH_MS = 1500;
const BETWEEN_BOXES_MS = 300;
/** How long the score stays after a tap on furniture that has no colours. */
const SCORE_MS = 5000;

/** Leads from one box of the building overlay to the next: steps, first colours, gifts, and the looks of furniture. */
export class HomeUserBtnUIViewMediator extends VexaMediator<Overlay> {
  static override readonly NAME = 'HomeUserBtnUIViewMediator';

  override readonly notifications: NotificationHandlers = {
    TRY_OPEN_TASK_LIST: () => this.tryOpenTaskList(),
    TRY_CLOSE_TASK_LIST: () => this.closeTaskList(),
    QUERY_AREA_LOGIC: () => this.closeTaskList(),
    SHOW_CHOOSE_MANSION_AREA: () => this.closeTaskList(),
    SHARE_REFORM_LOGIC: () => this.closeTaskList(),
    DO_TASK_RET: (step) => this.afterStep(step),
    REPAIR_POS_RET: () => this.watchArrival(),
    CHOOSE_AREA_LOGIC: (move) => this.afterAreaChoice(move),
    SHOW_HOME_GIFT: (gift) => this.gifts.showHomeGiftLogic(gift),
    FURNITURE_CLICKED: (furniture) => this.onFurnitureClick(furniture),
    TRY_OPEN_FURNITURE_AFTER_GUIDE: () => this.tickets.tryOpenFurniture(),
    GUIDE_GO_FURNITURE_SHOWHAND: () => this.closeTaskList(),
    SHOW_FURNITURE_SET: ({ setId, tabAreaId }) => this.sets.showFurnitureSet(setId, tabAreaId),
    UPDATE_TASK_POS_COLOR_NET: ({ posId, color, isFirstSelect }) => {
      confirmLook(posId, { color, setId: '' });
      this.afterNewLook();
      if (isFirstSelect) this.tickets.tryTriggerFurnitureTicketGuide();
    },
    UPDATE_TASK_POS_SET_NET: ({ posSetData }) => {
      for (const { pos_id, set_id } of posSetData.set_info) confirmLook(pos_id, { setId: set_id });
      this.afterNewLook();
    },
    SET_DIALOG_AUTO_OPEN: (isAllowed) => this.allowAutoOpen(isAllowed),
    AFTER_FIRST_FURNTIURE_TICKET: () => this.tickets.checkSetFurnitureListRedPoint(),
    UPDATE_FURNITURE_TICKET: () => this.tickets.checkSetFurnitureListRedPoint(),
  };

  /** All confirm buttons of the overlay share one pause. */
  private readonly throttleOnUIBoxSureBtnClick = throttle((action: () => void) => action(), CONFIRM_PAUSE_MS);
  private readonly tickets = FurnitureTicketMgr.getInstance();
  private readonly boxes: Boxes = new Boxes(this.view, (name, next) => this.boxClosed(name, next));
  private readonly tasks = new TaskList(this.view, this.boxes, (action) => this.confirm(action));
  private readonly colors = new ColorList(this.view, this.boxes);
  private readonly sets = new SetBox(this.view, this.boxes, (posId) => this.showFurnishingList(posId));
  private readonly gifts = new GiftShow(this.view, this.boxes);
  private readonly score = new ScoreStrip(this.view);
  /** The task list opens once the colour list has closed. */
  private openTaskList = false;
  /** The colour list is about to open on new furniture. */
  private isArriving = false;
  /** A notice covers the new furniture, so its colour list waits. */
  private isHeldBack = false;
  /** The last finished step, until its story has been told. */
  private untoldStep = 0;

  override init(): void {
    this.view.btnSureColor.onClick(this, () => this.confirm(() => this.colors.colorBtnSureLogic()));
    this.tickets.checkSetFurnitureListRedPoint();
    notify('QUERY_FURNITURE_SCORE_DATA');
  }

  override onRemove(): void {
    super.onRemove();
    revertPreviews();
  }

  private confirm(action: () => void): void {
    if (!this.isArriving) this.throttleOnUIBoxSureBtnClick(action);
    // The player is going on without closing the notice.
    else if (this.isHeldBack) this.allowAutoOpen(true);
  }

  private allowAutoOpen(isAllowed: boolean): void {
    const wasHeldBack = this.isHeldBack;
    this.isHeldBack = !isAllowed;
    if (wasHeldBack && this.isArriving) clock.once(BETWEEN_BOXES_MS, this, this.chooseFirstColor);
  }

  /** A gift leads on by itself, and a first colour is chosen before anything else. */
  private tryOpenTaskList(): void {
    if (this.gifts.liheAppear) return;
    if (!this.isArriving) this.askForFirstColor();
    if (this.colors.isFirstChoice) return;
    this.hideScore();
    this.tasks.show();
  }

  /** The task list comes after the choice. */
  private askForFirstColor(): void {
    const { isFirstChoice, unchosen } = this.colors;
    if (!isFirstChoice && unchosen) this.showFurnishingList(unchosen);
    if (this.colors.isFirstChoice) this.openTaskList = true;
  }

  private closeTaskList(): void {
    clock.clear(this, this.tryOpenTaskList);
    this.boxes.hideBox('tasklist');
  }

  private afterStep({ subTaskId }: Notifications['DO_TASK_RET']): void {
    this.tickets.eventAfterTask(subTaskId);
    sendReqTryFurnitureShare(subTaskId);
    this.untoldStep = subTaskId;
    this.watchArrival();
  }

  /** Lets the player watch the furniture for a moment, if the next thing is to choose its colour. */
  private watchArrival(): void {
    this.isArriving = this.colors.unchosen !== undefined;
    if (this.isArriving) clock.once(WATCH_MS, this, this.chooseFirstColor);
    else this.tellStory();
  }

  private chooseFirstColor(): void {
    if (this.isHeldBack) return;
    this.isArriving = false;
    if (!this.gifts.liheAppear) this.askForFirstColor();
    if (!this.colors.isFirstChoice) this.tellStory();
  }

  /** A story would cover the new furniture, so it waits until the colour has been chosen. */
  private tellStory(): void {
    if (this.isArriving) return;
    const step = this.untoldStep;
    this.untoldStep = 0;
    tellStepStory(step);
  }

  private afterAreaChoice({ goToNextHouse }: Notifications['CHOOSE_AREA_LOGIC']): void {
    if (!goToNextHouse) clock.once(WATCH_MS, this, this.tryOpenTaskList);
  }

  private onFurnitureClick(furniture: FurnitureItem): void {
    if (furniture.isDamaged()) return;
    const posId = furniture.posIdPrefix;
    if (ColorList.hasChoice(posId) && this.tickets.holdForGuide(furniture)) return;
    this.showFurnishingList(posId);
  }

  private showFurnishingList(posId: string): void {
    clock.clear(this, this.tryOpenTaskList);
    clock.clear(this, this.hideScore);
    if (ColorList.hasChoice(posId)) this.colors.show(posId);
    else clock.once(SCORE_MS, this, this.hideScore);
    this.score.show(areaOfPos(posId));
  }

  private hideScore(): void {
    this.score.hide();
  }

  private afterNewLook(): void {
    this.colors.updateListByFurnitureColor();
    this.sets.updateSetList();
    this.tickets.checkSetFurnitureListRedPoint();
  }

  private boxClosed(name: BoxName, next?: BoxName): void {
    if (name === 'tasklist') this.tasks.closed();
    else if (name === 'furnitureSet') revertPreviews();
    else {
      this.colors.colorBtnCloseLogic(next !== undefined);
      this.hideScore();
      if (this.openTaskList && !next) clock.once(BETWEEN_BOXES_MS, this, this.tryOpenTaskList);
      this.openTaskList = false;
      if (!next) this.tellStory();
    }
  }
}
