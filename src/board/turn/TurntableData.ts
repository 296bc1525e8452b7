import { type DonutRow, getDonutInfoConfig } from '#config/donuts';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { GameLogger } from '#log/GameLogger';
import { ShootItemType } from './enums';
import type { KnifeHitInfo, KnifeHitRecord } from './KnifeHitInfo';

declare module '#core/Notifications' {
  interface Notifications {
    /** A turn begins: clears the previous turn's hits. */
    RESET_DATA: void;
    /** Restores the hits made on this wheel before the player left it. */
    ADD_OLD_KNIFE_HIT_INFO: readonly KnifeHitInfo[];
    /** The turn's data has arrived, so the board can build the wheel. */
    UPDATE_TURNTABLE_INFO: void;
    /** A knife was thrown. */
    CUR_KNIFE_COUNT_UPDATE: void;
  }
}

/** A turn as dealt by the server: the wheel, its items and the knives to throw. */
export class TurntableData {
  /** The donut: a key of its table. */
  type = 0;
  /** Where crowns and fruit sit, in degrees, and the kind of each. */
  crownList: readonly number[] = [];
  crowntype_list: readonly ShootItemType[] = [];
  /** Where knives stick from the start. */
  knifeList: readonly number[] = [];
  /** The turn's total number of knives. */
  knife = 0;
  /** Knives that are left. */
  curKnifeCount = 0;
  /** Throws saved on the server before the player left the wheel. */
  hitKnifeList: readonly KnifeHitInfo[] = [];
  /** Crown challenge: knives saved in earlier turns. */
  historyKnife = 0;

  resetTurntableData(): void {
    this.type = this.knife = this.curKnifeCount = 0;
    this.crownList = this.knifeList = [];
    this.hitKnifeList = [];
  }

  /** Sets up a turn of the classic board. `schemType` is the index of one of the donut's crown layouts. */
  setTurntableData(
    type: number,
    knife: number,
    hits: readonly KnifeHitRecord[],
    schemType: number,
    kinds: readonly ShootItemType[] = [],
  ): void {
    this.deal(type, knife, hits);
    const donut = getDonutInfoConfig()[type];
    // An unknown donut is played as an empty wheel, so that the next turn can follow.
    if (!donut) GameLogger.LogError(`no donut of type ${type}`);
    this.knifeList = donut?.cKnifes ? donut.cKnifes.split(',').map(Number) : [];
    this.crownList = crownsOf(donut, schemType);
    this.crowntype_list = this.crownList.map((_, i) => kinds[i] ?? ShootItemType.CROWN);
    this.start(knife - hits.length);
  }

  setCrownTurntableData(
    type: number,
    knife: number,
    historyKnife: number,
    hits: readonly KnifeHitRecord[],
    crownList: readonly number[],
  ): void {
    this.deal(type, knife, hits);
    this.crownList = crownList;
    this.crowntype_list = crownList.map(() => ShootItemType.CROWN);
    this.historyKnife = historyKnife;
    this.start(Math.max(0, knife - hits.length) + historyKnife);
  }

  setNCTurntableData(
    type: number,
    knife: number,
    hits: readonly KnifeHitRecord[],
    items: readonly { angle: number; type: ShootItemType }[],
  ): void {
    this.deal(type, knife, hits);
    this.crownList = items.map(({ angle }) => angle);
    this.crowntype_list = items.map((item) => item.type);
    this.start(Math.max(0, knife - hits.length));
  }

  knifeShooted(): void {
    this.curKnifeCount--;
    notify('CUR_KNIFE_COUNT_UPDATE');
  }

  private deal(type: number, knife: number, hits: readonly KnifeHitRecord[]): void {
    this.resetTurntableData();
    notify('RESET_DATA');
    this.type = type;
    this.knife = knife;
    const known = () =>
      hits.map(({ hit_type, hit_pos }) => ({ hitType: hit_type, hitPos: [...hit_pos], hitItem: [] }));
    this.hitKnifeList = known();
    notify('ADD_OLD_KNIFE_HIT_INFO', known());
  }

  private start(knivesLeft: number): void {
    this.curKnifeCount = knivesLeft;
    notify('UPDATE_TURNTABLE_INFO');
  }
}

/** The turn in play. */
export const turntableData = perPlayer(() => new TurntableData());

function crownsOf(donut: DonutRow | undefined, schemType: number): readonly number[] {
  const angles = donut?.[`cScheme${schemType}`]?.[1];
  return Array.isArray(angles) ? angles : [];
}
