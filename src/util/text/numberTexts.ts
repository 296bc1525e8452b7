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

/** "12.5%" for 0.125 and one decimal. */
export function ShowPercentageNumber(value: number, decimals = 0): string {
  return `${(value * 100).toFixed(decimals)}%`;
}

/** Pads with zeros to `length` digits, not counting the sign: "05", "-005". */
export function PaddingZeroNumber(value: number, length: number): string {
  return (value < 0 ? '-' : '') + String(Math.abs(value)).padStart(length, '0');
}
