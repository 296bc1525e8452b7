/*
 * Shows past visitors and suggested yards in two lists, each row with a button that leads to that
 * player's yard. Replies are turned into rows and handed to a list, whose render callback fills
 * the cells. Both kinds of row end in `bindGoButton`, which sets the tap and the wait until the
 * yard can be robbed again. Countdowns are kept per button and not per row, since a cell may be
 * filled again with other data.
 */
import { toBigNumberShortString } from '#config/text/shortNumbers';
import { getFromTimeTextBySecond } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { Handler, type Image, type Label, type Node } from '#engine';
import { ImageUrlMapMgr } from '#res/ImageUrlMapMgr';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { setImage } from '../../components/parts';
import { VisitRecordType } from '../enums';
import type { RecordTab } from '../notifications';
import { nextStealTime } from '../PetVisitorMgr';
import { incomeText } from '../parts';
import type { Candidate, VisitRecord, VisitRecords } from '../wire';
import { PetVisitorRecordMediator } from './PetVisitorRecordMediator';

/**
 * The two fields that the go button needs, which lets records and candidates share `bindGoButton`.
 */
type Visitable = Pick<Candidate, 'user_id' | 'last_steal_timestamp'>;
type RecordRow = VisitRecord & Visitable & { isNew: boolean };

/** Two tabs: the visits to the player's yard, and the yards that the server suggests. */
export class PetVisitorRecordView extends ui.game.petBreed.petVisitorListUI {
  static readonly mediator = PetVisitorRecordMediator;

  /** One countdown per cell, by its go button. */
  private readonly countdownMap = new Map<Node, CountdownRenderer<Label>>();

  /**
   * A cell may still show an earlier record, so each part is set both ways, on and off.
   */
  readonly records = this.listRecord.onRender(this, (cell, record: RecordRow) => {
    const { type, msg_meta } = record;
    const [isBlocked, isLike] = [type === VisitRecordType.AlarmBellBlocked, type === VisitRecordType.Like];
    // Any type that is neither a blocked visit nor a like counts as a theft.
    cell.getChildByName('text01').visible = !isBlocked && !isLike;
    cell.getChildByName('text02').visible = isBlocked;
    cell.getChildByName('text03').visible = isLike;
    cell.getChildByName('name').text = msg_meta.name;
    // Record times are in seconds and `Now()` is in milliseconds. The floor of 0 keeps a record
    // stamped slightly ahead of the clock from getting a negative age.
    cell.getChildByName('textTime').text = getFromTimeTextBySecond(
      Math.max(0, Now() / 1000 - record.timestamp),
    );
    cell.getChildByName('imgNew').visible = record.isNew;
    showItems(cell.getChildByName('items'), record);
    showHead(cell.getChildByName('box_ava'), record.user_id, record, 'PetVisitorRecordView');
    this.bindGoButton(cell.getChildByName('btnDoTask'), record);
  });

  readonly candidates = this.listCandidate.onRender(this, (cell, candidate: Candidate) => {
    cell.getChildByName('name').text = candidate.name;
    cell.getChildByName('iconGender').setGender(candidate.gender);
    cell.getChildByName('palce').text = incomeText(candidate.acc_idle_time);
    // Turns the parameter into a number; 0 or something that isn't a number becomes undefined.
    const look = { ...candidate, avatar_ext_param: Number(candidate.avatar_ext_param) || undefined };
    showHead(cell.getChildByName('box_ava'), candidate.user_id, look, 'PetVisitorRecordView1');
    this.bindGoButton(cell.getChildByName('btnDoTask'), candidate);
  });

  changeTab(key: RecordTab): void {
    // Visibility follows the tab, while the list updates set the alpha of the empty message. It is
    // seen only if its tab is open and its list came back empty.
    this.btnTabRecord.selected = this.listRecord.visible = this.boxNothingRecord.visible = key === 'record';
    this.btnTabCandidate.selected =
      this.listCandidate.visible =
      this.boxNothingCandidate.visible =
        key === 'candidate';
  }

  /**
   * The steal times come apart from the records, keyed by user, and are joined to each row here. A
   * record is new if its tag lies above `oldest_tag`: with 40, tag 41 is new and 40 isn't. Newest
   * visits come first, and sorting the mapped copy leaves the reply's own order alone.
   */
  updateListRecord({ visit_record, last_steal_timestamp, oldest_tag }: VisitRecords): void {
    this.records.array = visit_record
      .map((record) => ({
        ...record,
        last_steal_timestamp: last_steal_timestamp[record.user_id],
        isNew: record.tag > oldest_tag,
      }))
      .sort((a, b) => b.timestamp - a.timestamp);
    this.boxNothingRecord.alpha = Number(visit_record.length === 0);
  }

  updateListCandidate(candidates: Candidate[]): void {
    this.candidates.array = candidates;
    this.boxNothingCandidate.alpha = Number(candidates.length === 0);
  }

  private bindGoButton(button: Node, { user_id, last_steal_timestamp }: Visitable): void {
    button.onClick(this, () => {
      this.closeView();
      notify('REQ_PULL_BACKYARD_SHOW_DATA', { player_id: user_id });
    });
    this.showWait(button, nextStealTime(last_steal_timestamp));
  }

  /**
   * Shows either a running wait or the coin icon, depending on whether `end`, in milliseconds, is
   * still ahead.
   */
  private showWait(button: Node, end: number): void {
    const time = button.getChildByName<Label>('CDtime')!;
    const countdown = this.countdownMap.get(button) ?? new CountdownRenderer(time);
    this.countdownMap.set(button, countdown);
    // The button may still be counting for the row it showed before, so that has to stop even if
    // the new row has no wait.
    countdown.stop();
    time.visible = end > Now();
    setImage(
      button.getChildByName<Image>('imgRewards'),
      `petBreed/petVisitor/icon_${time.visible ? 'time' : 'gold_con'}.png`,
    );
    // When the time is up the method runs again with the same `end`, which has passed by then, so
    // the clock gives way to the coin and no new countdown starts.
    if (time.visible)
      countdown.resetAndStart(
        end,
        null,
        500,
        Handler.once(this, () => this.showWait(button, end)),
      );
  }
}

/**
 * Fills the slots in the order of the rewards and hides the rest: two rewards leave the third slot
 * hidden. Rewards beyond the last slot aren't shown.
 */
function showItems(slots: Node, { msg_meta }: VisitRecord): void {
  for (const [i, slot] of slots.children.entries()) {
    const item = msg_meta.reward_list?.[i];
    slot.visible = item !== undefined;
    if (!item) continue;
    slot.getChildByName<Image>('icon')!.skin = ImageUrlMapMgr.getItemImgUrl(item.type);
    slot.getChildByName<Label>('num')!.text = toBigNumberShortString(item.amount);
  }
}
