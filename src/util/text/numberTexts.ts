function grouped(digits: string): string {
  return digits.replace(/\B(?=(\d{3})+$)/g, ',');
}

/** "1,234,567" */
export function toBigNumberString(value: number): string {
  return grouped(String(value));
}

/** "1,234" for 1234.9 or "1234"; empty for what is neither a number nor a text. */
export function makeSplitNumberText(value: unknown): string {
  if (typeof value === 'number') return grouped(String(Math.floor(value)));
  return typeof value === 'string' ? grouped(value) : '';
}

/** "9999", "1w" */
export function toBigNumberShortString(value: number): string {
  return value < 10_000 ? String(value) : ShowNumberWithUnit(value, 10_000, 'w');
}

/** The number of whole units, followed by their symbol. */
export function ShowNumberWithUnit(value: number, unit: number, symbol: string): string {
  return `${Math.floor(Math.floor(value) / unit)}${symbol}`;
}

// These three show "0" for values below one unit.

export function ShowKNumber(value: number): string {
  return value < 1000 ? '0' : ShowNumberWithUnit(value, 1000, 'K');
}

export function ShowWNumber(value: number): string {
  return value < 10_000 ? '0' : ShowNumberWithUnit(value, 10_000, 'w');
}

export function ShowBigWNumber(value: number): string {
  return value < 10_000 ? '0' : ShowNumberWithUnit(value, 10_000, 'W');
}

/** "12.5%" for 0.125 and one decimal. */
export function ShowPercentageNumber(value: number, decimals = 0): string {
  return `${(value * 100).toFixed(decimals)}%`;
}

/** Pads with zeros to `length` digits, not counting the sign: "05", "-005". */
export function PaddingZeroNumber(value: number, length: number): string {
  return (value < 0 ? '-' : '') + String(Math.abs(value)).padStart(length, '0');
}
