import { getGeneralConfig } from '#config/getGeneralConfig';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { Handler } from '#engine';
import { GameMessageMgr, readQuietly, showReason } from '#net/GameMessageMgr';
import type { Refusal, ReplyOf } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { FRAGMENTS, type PuzzleInfo } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    SHOW_PUZZLE_RED: boolean;
    UPDATE_PUZZLE_VIEW: void;
    /** Fragments have been placed, and the model knows it. */
    USE_FRAGS_SUCC: Placed;
  }
}

export interface Placed {
  frags: readonly number[];
  /** One for each fragment. */
  reward: readonly ItemAmount[];
  big_reward: readonly ItemAmount[];
}

interface PuzzleData extends Omit<PuzzleInfo, 'finished'> {
  /** The item types of the placed fragments. */
  puzzle_state: number[];
}

/** A fragment placed (a), its empty place (b), and its icon when owned (c) and when not (d). */
type FragmentLook = 'a' | 'b' | 'c' | 'd';

/** The player's puzzle and its requests. The fragments themselves are in the bag. */
export class PuzzleMgr {
  static readonly getInstance = perPlayer(() => new PuzzleMgr());

  /** Null until the first response. */
  puzzle_data: PuzzleData | null = null;
  private isPlacing = false;

  /** False until the first response, and again once the week is over. */
  get isCurrent(): boolean {
    return (this.puzzle_data?.end_time ?? 0) * 1000 > Now();
  }

  isPlaced(type: number): boolean {
    return this.puzzle_data?.puzzle_state.includes(type) ?? true;
  }

  countOf(type: number): number {
    return PlayerProxy.getCurPlayerProxy().bag.getItemAmount(type);
  }

  /** The fragments that the player owns and whose place is empty. */
  placeable(): number[] {
    return FRAGMENTS.filter((type) => !this.isPlaced(type) && this.countOf(type) > 0);
  }

  isPuzzleComplete(): boolean {
    return FRAGMENTS.every((type) => this.isPlaced(type));
  }

  isPuzzleRed(): boolean {
    return this.placeable().length > 0;
  }

  CalFragIdByItemId(type: number | string): number {
    return Number(type) % 10;
  }

  getResPrefixByPuzzleId(puzzleId: number, n: number): string | undefined {
    return getGeneralConfig('puzzle/res')?.[puzzleId]?.[`cImgSrc0${n}`];
  }

  /** A fragment's image in the current puzzle; empty while that is unknown. */
  imageOf(type: number, look: FragmentLook): string {
    const prefix = this.getResPrefixByPuzzleId(
      this.puzzle_data?.puzzle_id ?? 0,
      this.CalFragIdByItemId(type),
    );
    return prefix ? ResManager.getResDir(`Cutepetpuzzle/puzzle/${prefix}_${look}.png`) : '';
  }

  sendReqPuzzlePlayInfo(): void {
    GameMessageMgr.ask('puzzle/puzzle_info', {}, (info) => this.setPuzzleData(info), readQuietly);
  }

  sendReqUseFrags(frags: readonly number[]): void {
    if (this.isPlacing) return;
    this.isPlacing = true;
    const onRefused = (refusal: Refusal) => {
      this.isPlacing = false;
      showReason(refusal);
      notify('PLAY_EFFECT', 'common_error');
      this.sendReqPuzzlePlayInfo();
    };
    GameMessageMgr.ask('puzzle/use_frags', { frags }, (reply) => this.responseUseFrags(frags, reply), {
      needReSend: true,
      onRefused,
    });
  }

  /** Shows the reward of a finished image, if it brought one, and then requests the next image. */
  collectCompletion(reward: readonly ItemAmount[]): void {
    notify('COMMON_GET_AWARD', { data: reward, callback: Handler.once(this, this.sendReqPuzzlePlayInfo) });
  }

  private setPuzzleData({ finished, ...info }: PuzzleInfo): void {
    this.puzzle_data = { ...info, puzzle_state: [...finished] };
    notify('UPDATE_PUZZLE_VIEW');
    notify('SHOW_PUZZLE_RED', this.isPuzzleRed());
  }

  private responseUseFrags(frags: readonly number[], reply: ReplyOf<'puzzle/use_frags'>): void {
    this.isPlacing = false;
    this.puzzle_data?.puzzle_state.push(...frags);
    notify('USE_FRAGS_SUCC', {
      frags,
      reward: reply.reward_list ?? [],
      big_reward: reply.big_reward_list ?? [],
    });
    PlayerProxy.getCurPlayerProxy().bag.addProp(frags.map((type) => ({ type, amount: -1 })));
    notify('REQ_SYNC_BASIC_INFO');
    notify('PLAY_EFFECT', 'ui_page_click');
  }
}

export function isPuzzleGiveItem(type: number | string): boolean {
  return FRAGMENTS.includes(Number(type));
}

export function numberImage(type: number): string {
  return ResManager.getResDir(`Cutepetpuzzle/img_num0${type % 10}.png`);
}

export function maxRewardsPerWeek(): number {
  return getGeneralConfig('puzzle/args')?.MAX_REWARD_WEEK_CNT ?? 0;
}
