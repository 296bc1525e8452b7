/*
 * Draws the list of activities and sends the player on from a tapped row. The rows are worked out
 * afresh each second and after replies from the server, so times count down and activities that
 * have run out drop off. An activity is entered by way of the server, whose reply makes the
 * mediator open it; the competitions open directly.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ACTIVITY_ARENA, ACTIVITY_NEXT_STAR, ACTIVITY_PEAK, ACTIVITY_SOON } from '#config/TextId';
import { getTimeLeftText } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { clock, type RowOf } from '#engine';
import { ResManager } from '#res/ResManager';
import * as ui from '#ui/pages';
import { ActivityEntryMediator } from './ActivityEntryMediator';
import { type ActivityRow, activityRows, next_activity_open_star } from './activityRows';

type Row = RowOf<ui.game.operatingActivities.ActivitiesMainUI['ExistActivityList']>;

/** The window fits its rows, up to a full one, which shows the top of the fifth: a sign that there are more. */
const heightFor = (rows: number): number => Math.min(1180, 148 + 242 * Math.max(2, rows));
const TICK = 1000;
const THROTTLE = 500;

/** The activities that are running, each with its picture and the time left. */
export class ActivityEntryView extends ui.game.operatingActivities.ActivitiesMainUI {
  static readonly mediator = ActivityEntryMediator;

  private readonly rows = this.ExistActivityList.onRender(this, this.renderActivityItem);

  override init(): void {
    super.init();
    // The loop first fires after a second, so the rows are also filled once right away, from the
    // digest at hand.
    clock.loop(TICK, this, this.updateActivites);
    this.updateActivites();
  }

  updateActivites(): void {
    const rows = activityRows();
    // Has to come before the rows are replaced, as it compares with the old count. Three rows give
    // 148 + 3 * 242 = 874; five would give 1358 and are held to 1180.
    if (rows.length !== this.rows.array.length) this.clickArea.height = heightFor(rows.length);
    this.rows.array = rows;
  }

  private renderActivityItem(row: Row, activity: ActivityRow): void {
    const isSoon = activity === 'soon';
    // Between two seasons the arena's row has an end_time of -1, and then it shows no time.
    row.getChildByName('boxTime').visible = !isSoon && activity.end_time > 0;
    row.getChildByName('imgRed').visible = !isSoon && activity.has_red;
    if (isSoon) this.renderSoon(row);
    else this.renderActivity(row, activity);
  }

  private renderActivity(row: Row, activity: Exclude<ActivityRow, 'soon'>): void {
    const { name, banner } = lookOf(activity);
    row.getChildByName('imgBanner').skin = ResManager.getResDir(banner);
    row.getChildByName('labName').text = name;
    // Both times are in seconds once Now() is divided by 1000. Rounding up keeps the last second
    // from showing as 0, and the max stops a round that has just ended from going negative.
    row.getChildByName('boxTime').getChildByName('labTime').text = getTimeLeftText(
      Math.max(0, Math.ceil(activity.end_time - Now() / 1000)),
    );
    row.onClick(this, () => this.enter(activity), { throttle: THROTTLE, strict: true });
  }

  private enter({ activity_id }: Exclude<ActivityRow, 'soon'>): void {
    // The list stays open here until the reply has come, so it is still there if entering is
    // refused.
    if (activity_id !== 'pet_arena' && activity_id !== 'pet_peak_arena')
      return notify('GET_LITTLE_ACTIVITY_USERINFO', { activity_id, show_ui: true });
    this.closeView();
    notify('SHOW_ARENA_ENTRY');
  }

  private renderSoon(row: Row): void {
    const star = next_activity_open_star();
    const name = row.getChildByName('labName');
    row.getChildByName('imgCard').skin = 'game/common/row_grey.png';
    row.getChildByName('imgBanner').skin = 'game/activityBanners/soon.png';
    // The text gets the whole row but for the same margin on both sides: with x at 24 in a row of
    // 584, that is 536.
    name.width = name.parent!.width - 2 * name.x;
    name.text = star
      ? GameLanguage.getFormatTextByTextID(ACTIVITY_NEXT_STAR, { star })
      : GameLanguage.getTextById(ACTIVITY_SOON);
  }
}

function lookOf({ activity_id }: Exclude<ActivityRow, 'soon'>): { name: string; banner: string } {
  if (activity_id === 'pet_arena')
    return { name: GameLanguage.getTextById(ACTIVITY_ARENA), banner: 'activityBanners/arena.png' };
  if (activity_id === 'pet_peak_arena')
    return { name: GameLanguage.getTextById(ACTIVITY_PEAK), banner: 'activityBanners/peak.png' };
  // An activity without an entry in the table gets an empty name and banner instead of stopping
  // the whole list.
  const { cName = '', cBanner = '' } = getGeneralConfig('activity/activity_info')?.[activity_id] ?? {};
  return { name: cName, banner: cBanner };
}
