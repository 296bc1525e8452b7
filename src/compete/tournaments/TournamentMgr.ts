import { getGeneralConfig } from '#config/getGeneralConfig';
import { getFamilyTournamentRankLevel } from '#config/ranks';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { ANI_FRAME_INTERVAL, clock, tween } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { LeaderHint, FamilyTournamentStatus as Status } from './enums';
import {
  FAMILY_TOURNAMENT,
  type FamilyDigest,
  type FamilyTask,
  STAR_TOURNAMENT,
  type StarDigest,
  type StarRankInfo,
  type TaskProgress,
  type TournamentName,
} from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** What the buttons of the tournaments show has changed. */
    UPDATE_TOURNAMENT_DIGEST: void;
    /** The player's family task has progressed. */
    DYN_ACHIEVE_CHANGE: FamilyTask;
  }
}

/** A rise of the player's rank waits for the animations of whatever earned it. */
const RISE_DELAY = 95 * ANI_FRAME_INTERVAL;
const RISE_TIME = 12 * ANI_FRAME_INTERVAL;
/** Longer than digests are throttled, so that a request just before doesn't block this one. */
const REFRESH_DELAY = 1100;

/** The tournament of these days, as far as the scenes show it. */
export class TournamentMgr {
  cur_tournament_name: TournamentName | '' = '';
  cur_tournament_digest_data: StarDigest | FamilyDigest | null = null;

  family_tourna_status = Status.UNKNOWN;
  family_prosperity = 0;
  family_hint_state = LeaderHint.NONE;
  family_leader_info: FamilyDigest['leader_info'];
  /** The player's current family task. */
  task: FamilyTask | undefined;

  private shownRank = -1;
  private isRising = false;
  /** The circumstances for which the digest was last requested or received. */
  private knownFor = '';

  /** Follows the view flags, and requests the digest of a tournament that has just appeared. */
  update_cur_tourna(): void {
    const { views } = PlayerProxy.getCurPlayerProxy();
    const shown = ([STAR_TOURNAMENT, FAMILY_TOURNAMENT] as const).find((name) => views.viewShouldShow(name));
    if (shown === this.cur_tournament_name) return;
    this.cur_tournament_name = shown ?? '';
    this.cur_tournament_digest_data = null;
    this.refresh();
  }

  /** Requests the current tournament's digest. */
  refresh(): void {
    const { cur_tournament_name: name } = this;
    if (name) notify(name === STAR_TOURNAMENT ? 'GET_STAR_TOURNA_DIGEST' : 'GET_FAMILY_TOURNA_DIGEST');
  }

  /** Whether the digest of a tournament may be requested: not while the other one runs. */
  mayAsk(name: TournamentName): boolean {
    const end = this.cur_tournament_digest_data?.end_time ?? 0;
    return this.cur_tournament_name === name || end * 1000 <= Now();
  }

  showStarTournaDigest(digest: StarDigest): void {
    this.show(STAR_TOURNAMENT, digest);
  }

  showFamilyTournaDigest(digest: FamilyDigest): void {
    this.family_tourna_status = digest.status;
    this.family_prosperity = digest.prosperity;
    this.family_hint_state = digest.hint_status;
    this.family_leader_info = digest.leader_info ?? this.family_leader_info;
    this.task = digest.task_info_list[0];
    this.show(FAMILY_TOURNAMENT, digest);
  }

  /** When the running tournament ends or the next one begins, in seconds. Undefined if that isn't known. */
  get deadline(): number | undefined {
    const digest = this.cur_tournament_digest_data;
    if (!digest) return undefined;
    return digest.end_time > 0 || !('next_start_time' in digest) ? digest.end_time : digest.next_start_time;
  }

  /** Requests a new digest, once, when a deadline has passed or the player has changed families. */
  refreshWhenStale(): void {
    const { circumstances } = this;
    if (!this.cur_tournament_digest_data || circumstances === this.knownFor) return;
    this.knownFor = circumstances;
    clock.once(REFRESH_DELAY, this, this.refresh);
  }

  setTask(task: FamilyTask | undefined): void {
    this.task = task;
    notify('UPDATE_TOURNAMENT_DIGEST');
  }

  /** Takes in pushed progress, if it belongs to the current task. */
  progress(achieve_list: readonly TaskProgress[]): void {
    const { task } = this;
    const news = achieve_list.find(({ dyn_achieve_id }) => dyn_achieve_id === task?.dyn_achieve_id);
    if (!task || !news) return;
    this.setTask({ ...task, ...news });
    notify('DYN_ACHIEVE_CHANGE', { ...task, ...news });
  }

  /** The rank on the buttons. It counts through all ranks on its way to a better one. */
  get viewRankShowNumber(): number {
    return this.shownRank;
  }
  set viewRankShowNumber(rank: number) {
    const isNew = Math.floor(rank) !== Math.floor(this.shownRank);
    this.shownRank = rank;
    if (isNew) notify('UPDATE_TOURNAMENT_DIGEST');
  }

  /** Shows the former rank first, and then how it has changed. */
  doRiseViewRankNumber({ prev_rank, rank }: StarRankInfo): void {
    if (prev_rank === rank || prev_rank < 0) {
      this.viewRankShowNumber = rank;
      return;
    }
    this.isRising = true;
    this.viewRankShowNumber = prev_rank;
    clock.once(RISE_DELAY, this, () => {
      tween(this as TournamentMgr, { viewRankShowNumber: rank }, RISE_TIME).once('complete', this, () => {
        this.isRising = false;
      });
    });
  }

  /** How much prosperity the family lacks for the next division. Undefined in the last one. */
  getNextRankInfo(): { next_score: number; name: string } | undefined {
    const levels = getGeneralConfig('tournament/family_tournament_level') ?? [];
    const level = getFamilyTournamentRankLevel(this.family_prosperity);
    const next = level && levels[levels.indexOf(level) + 1];
    return next && { next_score: next.arrProsperityRegion[0] - this.family_prosperity, name: next.cRankName };
  }

  private get circumstances(): string {
    const deadlines = [this.deadline, this.task?.expire_time];
    const passed = deadlines.filter((time = 0) => time > 0 && time * 1000 <= Now());
    return [PlayerProxy.getCurPlayerProxy().family_id, ...passed].join('/');
  }

  private show(name: TournamentName, digest: StarDigest | FamilyDigest): void {
    this.cur_tournament_name = name;
    this.cur_tournament_digest_data = digest;
    this.knownFor = this.circumstances;
    if (!this.isRising) this.shownRank = digest.rank;
    notify('UPDATE_TOURNAMENT_DIGEST');
  }
}

export const tournamentMgr = perPlayer(() => new TournamentMgr());
