import { GameLanguage } from '../GameLanguage';
import { GameLanguageSupport } from '../GameLanguageSupport';

// Amounts in short form. Chinese counts in ten-thousands ("5w"), English in thousands, millions and billions ("50K").

const TEN_THOUSAND = 10_000;
const ENGLISH_UNITS = [
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

const isEnglish = (): boolean => GameLanguage.getCurLan() === GameLanguageSupport.EN;

/** "9999", "12w"; in English "123K". */
export function toBigNumberShortString(value: number): string {
  return value < TEN_THOUSAND ? String(value) : ShowWNumber(value);
}

/** "9999", "12.3w"; in English "123K". */
export function toBigNumberDecimalString(value: number): string {
  if (value < TEN_THOUSAND) return String(value);
  return isEnglish() ? inEnglish(value) : `${(value / TEN_THOUSAND).toFixed(1)}w`;
}

/** The number of whole units, followed by their symbol. */
export function ShowNumberWithUnit(value: number, unit: number, symbol: string): string {
  return `${Math.floor(value / unit)}${symbol}`;
}

// These three show "0" for values below one unit.

export function ShowKNumber(value: number): string {
  return value < 1000 ? '0' : ShowNumberWithUnit(value, 1000, 'K');
}

export function ShowWNumber(value: number): string {
  return inTenThousands(value, 'w');
}

export function ShowBigWNumber(value: number): string {
  return inTenThousands(value, 'W');
}

function inTenThousands(value: number, symbol: string): string {
  if (isEnglish()) return inEnglish(value);
  return value < TEN_THOUSAND ? '0' : ShowNumberWithUnit(value, TEN_THOUSAND, symbol);
}

/** "999", "12.3K", "123K", "1.2M": rounded down, so that it never shows more than the player has. */
function inEnglish(value: number): string {
  const [unit, symbol] = ENGLISH_UNITS.find(([size]) => value >= size) ?? [];
  if (!unit) return String(Math.floor(value));
  const count = value < 100 * unit ? Math.floor((value * 10) / unit) / 10 : Math.floor(value / unit);
  return `${count}${symbol}`;
}
