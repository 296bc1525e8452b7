/*
 * Keeps the player's handbook and the pack recommended with it, and announces changes to the
 * handbook. New data replaces the whole book, while a finished claim changes one entry in place;
 * both send the same notification, and the second also names the entry to animate. Unclaimed
 * entries are worked out from the book on each call, so they can't drift from it.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import type { HandbookPets, RecommendedPack } from './wire';

/** An entry whose reward hasn't been claimed. Kind and grade are the handbook's keys. */
export interface HandbookUpdateEvent {
  dogType: string;
  evaluate: string;
  handbook_type: 'handbook_pet';
  updateTime: number;
}

declare module '#core/Notifications' {
  interface Notifications {
    UPDATE_PET_HANDBOOK_INFO: { updateEventToDoAni?: HandbookUpdateEvent };
  }
}

/** The player's handbook, and the pack that goes with its latest entry. */
export class PetBookMgr {
  /**
   * One manager per player, so one player's book isn't shown to another.
   */
  static readonly getInstance = perPlayer(() => new PetBookMgr());

  handbookInfo: { handbook_pet: HandbookPets } | null = null;
  /**
   * An end time of -1 lies in the past, so these starting values don't count as a running offer.
   */
  giftInfo: RecommendedPack = { gift_id: -1, end_time: -1 };

  updateHandbookInfo(data: { handbook_pet: HandbookPets }): void {
    this.handbookInfo = data;
    notify('UPDATE_PET_HANDBOOK_INFO', {});
  }

  /** By rising grade, then by rising kind. */
  getUpdateEvents(): HandbookUpdateEvent[] {
    // Object.entries lists whole-number keys in rising order, whatever order they were added in.
    // An entry with is_black 1 waits for its claim, and one with 0 is collected; a book that
    // hasn't loaded gives an empty list.
    return Object.entries(this.handbookInfo?.handbook_pet ?? {}).flatMap(([evaluate, kinds]) =>
      Object.entries(kinds)
        .filter(([, { is_black }]) => is_black === 1)
        .map(([dogType, { obtain_time }]) => ({
          dogType,
          evaluate,
          handbook_type: 'handbook_pet' as const,
          updateTime: obtain_time,
        })),
    );
  }

  finishUnlock(event: HandbookUpdateEvent): void {
    if (!this.handbookInfo) return;
    const entry = this.handbookInfo.handbook_pet[event.evaluate]?.[event.dogType];
    // Marked as collected before the notification, because the page redraws from this same entry
    // and then animates it.
    if (entry) entry.is_black = 0;
    notify('UPDATE_PET_HANDBOOK_INFO', { updateEventToDoAni: event });
  }

  isUpdateEventGift(gift_id: number, { evaluate, dogType }: HandbookUpdateEvent): boolean {
    return getGeneralConfig('pet_handbook/pet')?.[evaluate]?.[dogType]?.iGiftID === gift_id;
  }

  /** The entry that the pack on offer belongs to. */
  getGiftEntry(): { grade: number; kind: string } | undefined {
    for (const [grade, kinds] of Object.entries(getGeneralConfig('pet_handbook/pet') ?? {})) {
      // Looks for the kind whose configured gift is the current one; the first match in grade
      // order wins.
      const kind = Object.keys(kinds!).find((one) => kinds![one]!.iGiftID === this.giftInfo.gift_id);
      if (kind) return { grade: Number(grade), kind };
    }
    return undefined;
  }
}
