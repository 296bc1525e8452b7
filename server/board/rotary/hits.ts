import { KnifeHitType } from '#board/turn/enums';
import type { KnifeHitRecord } from '#board/turn/KnifeHitInfo';
import { ROUND_NOT_COUNTED } from '#config/TextId';
import { listOf, whole } from '#server/check';
import type { GameServer } from '#server/GameServer';
import { Refused, textReason } from '#server/refusals';
import type { DealtBox } from './deal';

/** What a knife can hit; there are no bombs. */
const HITS: readonly unknown[] = [KnifeHitType.NORMAL, KnifeHitType.AWARD, KnifeHitType.KNIFE];

/** Checks the hits that a client reports: at most one per knife, and only existing crowns, each once. */
export function checkHits(places: readonly number[], knives: number, list: unknown): KnifeHitRecord[] {
  const hits = listOf(list, checkHit, knives);
  const taken = takenBy(hits);
  if (taken.some((place, i) => !places.includes(place) || taken.indexOf(place) !== i)) {
    throw new Refused(textReason(ROUND_NOT_COUNTED));
  }
  return hits;
}

/** The positions of the crowns and fruit that were hit. */
export function takenBy(hits: readonly KnifeHitRecord[]): number[] {
  return hits.filter(({ hit_type }) => hit_type === KnifeHitType.AWARD).flatMap(({ hit_pos }) => hit_pos);
}

export function crownsOf(server: GameServer, { type, scheme_type }: DealtBox): readonly number[] {
  return server.table('donut/info')[type]?.[`cScheme${scheme_type}`]?.[1] ?? [];
}

function checkHit(value: unknown): KnifeHitRecord {
  const { hit_type, hit_pos } = (value ?? {}) as Partial<KnifeHitRecord>;
  if (!HITS.includes(hit_type)) throw new Refused(textReason(ROUND_NOT_COUNTED));
  return { hit_type: hit_type!, hit_pos: listOf(hit_pos, (angle) => whole(angle, 0, 359)) };
}
