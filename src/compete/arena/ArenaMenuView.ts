/*
 * Shows the arena and the peak championship side by side in one menu and keeps both up to date.
 * Opening it draws the arena data already known, then requests both digests. Their update
 * notifications redraw the arena box and set a single timer for the next change of either
 * competition. When that timer fires, both are loaded again, and the replies set the next one.
 */
import { SEASON_ENDS_IN } from '#config/TextId';
import { ShowKNumber } from '#config/text/shortNumbers';
import { listen } from '#core/listen';
import { bindBadge } from '#hud/badges/bindBadge';
import { CountdownRenderer, earliest } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { bindPeakBox, peakDeadline } from '../peak/menuBox';
import { peakArenaMgr } from '../peak/PeakArenaMgr';
import { queryPeakDigest } from '../peak/requests';
import { ArenaMgr, arenaMgr } from './ArenaMgr';
import { ARENA_BADGES } from './badges';
import { queryArenaBasicInfo, queryMainRank } from './requests';
import { countDown } from './seasonTime';

const THROTTLE = 200;

/** The competitions of dogs: the arena and the peak championship. */
export class ArenaMenuView extends ui.game.dogBattle.RankMainUI {
  /**
   * One countdown serves both competitions, since a reload refreshes both anyway.
   */
  private readonly nextStage = new CountdownRenderer(this);

  override init(): void {
    super.init();
    const { btnClose, blackBg, boxJinjichang, boxDianfeng } = this;
    for (const node of [btnClose, blackBg]) node.onClick(this, this.closeView, { throttle: THROTTLE });
    const boxes = [boxJinjichang, boxDianfeng];
    // Holds both boxes while the ladder loads, so the other competition can't be opened meanwhile.
    boxJinjichang.onClick(this, () => queryMainRank({ page: this, hold: boxes }), { throttle: THROTTLE });
    bindBadge(boxJinjichang.getChildByName('img_red'), ...ARENA_BADGES);
    listen(this, {
      UPDATE_ARENA_BASIC_INFO: () => {
        this.updateNormalArena();
        this.awaitNextStage();
      },
      UPDATE_PEAK_ARENA_BASIC_INFO: () => this.awaitNextStage(),
      NEW_DAY: () => this.load(),
      RESYNC_PLAYER: () => this.load(),
    });
    // Draws what is stored from earlier, so the box needn't wait for the reply.
    this.updateNormalArena();
    bindPeakBox(boxDianfeng, boxes);
    this.load();
  }

  /** The arena's other pages, which lie over this one, follow its new data. */
  private load(): void {
    queryArenaBasicInfo();
    queryPeakDigest();
  }

  /** Loads both again when the first of their seasons ends, or the groups begin. Other stages begin at midnight. */
  private awaitNextStage(): void {
    const { digest } = peakArenaMgr();
    // Until the peak digest is loaded, only the end of the arena's season can set the timer.
    const peakTimes = digest ? [digest.next_start_time, peakDeadline(digest)[0]] : [];
    const next = earliest(arenaMgr().arena_digest?.end_time, ...peakTimes);
    this.nextStage.refreshAt(next, () => this.load());
  }

  private updateNormalArena(): void {
    const { arena_digest } = arenaMgr();
    // Without a digest the box keeps the look of its layout, and the update notification fills it
    // later.
    if (!arena_digest) return;
    const { end_time, rank, defense_fight_point } = arena_digest;
    const box = this.boxJinjichang;
    countDown(box.getChildByName('imgTime').getChildByName('textTime'), end_time, SEASON_ENDS_IN);
    ArenaMgr.renderDivision(box.getChildByName('iconLevel'), box.getChildByName('labeNum'), rank);
    box.getChildByName('labValue').text = ShowKNumber(defense_fight_point);
  }
}
