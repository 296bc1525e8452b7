import { GameLanguage } from '#config/GameLanguage';
import { GameLanguageSupport } from '#config/GameLanguageSupport';
import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import { externalTextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { pickOne } from '#util/random';

declare module '#config/Tables' {
  interface Tables {
    /** The least and the most seconds between announcements, under `CALLOUT_INTERVAL_` and their type. */
    'callout/variates': Rows<{ cValue: readonly [min: number, max: number] }>;
    'callout/textset': Rows<{ iKind: CalloutType; iWeight: number; iTextID: number }>;
    'name/random_name': Rows<{ cCN: string; cEng: string; cTraCN: string }>;
    /** By the grade's text. */
    'dog/quality': Rows<{ iFrequency: number }>;
    'dog/kind': Rows<{ iFrequency: number; iKindTextID: number }>;
  }
}

export enum CalloutType {
  dog_bag = 1,
  mating,
}

/** What the weights of one draw add up to. */
const TOTAL_WEIGHT = 1_000_000;
const PLACEHOLDER = /\{data\.(\w+)\}/g;

const GENERATORS: Readonly<Record<string, (() => string) | undefined>> = {
  random_name: () => {
    const row = pickOne(Object.values(getGeneralConfig('name/random_name') ?? {}));
    const { CN, EN, CN_TRA } = GameLanguageSupport;
    return { [CN]: row?.cCN, [EN]: row?.cEng, [CN_TRA]: row?.cTraCN }[GameLanguage.getCurLan()] ?? '';
  },
  random_petlevel: () => draw(getGeneralConfig('dog/quality'), (row) => row.iFrequency)?.[0] ?? '',
  random_petname: () => textOf(draw(getGeneralConfig('dog/kind'), (row) => row.iFrequency)?.[1].iKindTextID),
};

/**
 * Puts news about players who don't exist on the banner. A type runs only while `callout/variates` has its row, and
 * that table ships empty.
 */
export class FakeCalloutMgr {
  /** The first call starts the announcements. */
  static readonly getInstance = perPlayer(() => new FakeCalloutMgr());

  private constructor() {
    this.runTimer();
  }

  runTimer(): void {
    for (const type of [CalloutType.dog_bag, CalloutType.mating]) this.arm(type);
  }

  private arm(type: CalloutType): void {
    const range = getGeneralConfig('callout/variates')?.[`CALLOUT_INTERVAL_${type}`]?.cValue;
    if (!range) return;
    const [min, max] = range;
    clock.once((min + Math.random() * (max - min)) * 1000, this, () => this._timer(type));
  }

  private _timer(type: CalloutType): void {
    const chosen = draw(getGeneralConfig('callout/textset'), (row) => (row.iKind === type ? row.iWeight : 0));
    notify('TRIGGER_ROLLSCREEN_MSG', {
      type: 'text',
      meta: { text: _pack_callout_text(textOf(chosen?.[1].iTextID)) },
    });
    this.arm(type);
  }
}

/** Fills each placeholder with a draw of its own. */
function _pack_callout_text(text: string): string {
  return text.replace(PLACEHOLDER, (placeholder, name: string) => {
    const generate = GENERATORS[name];
    if (!generate) GameLogger.LogWarning(`RenderText: ${name} not exist in ${text}`);
    return generate?.() ?? placeholder;
  });
}

/** A key and its row, chosen by weight; undefined if the weights don't reach the draw. */
function draw<Row>(rows: Rows<Row> | undefined, weightOf: (row: Row) => number): [string, Row] | undefined {
  let left = Math.random() * TOTAL_WEIGHT;
  for (const [key, row] of Object.entries(rows ?? {})) {
    if (!row) continue;
    left -= weightOf(row);
    if (left < 0) return [key, row];
  }
  return undefined;
}

function textOf(id: number | undefined): string {
  return id === undefined ? '' : GameLanguage.getTextById(externalTextId(id));
}
