/** The colours of shared traits, in order of appearance. */
const COLOURS = {
  orange: [255, 173, 59],
  green: [44, 190, 58],
  red: [223, 72, 72],
  purple: [170, 119, 243],
  lightblue: [65, 177, 219],
  gray: [157, 172, 170],
  darkblue: [81, 180, 237],
  blue: [127, 202, 244],
} as const;
export type CharColor = keyof typeof COLOURS;

const PRIORITY = Object.keys(COLOURS) as CharColor[];

/** A dog of a line-up; an empty place has neither trait nor kind. */
export interface LineUpDog {
  /** The trait to compare. */
  tag?: number | string;
  /** The kind. */
  type?: number | string;
  color?: CharColor;
  type_color?: CharColor;
}

/** Gives the dogs of a line-up that share a trait or a kind the same colour. */
export class CharColorRender {
  private static instance: CharColorRender | undefined;

  static getInstance(): CharColorRender {
    CharColorRender.instance ??= new CharColorRender();
    return CharColorRender.instance;
  }

  /** Colours the player's dogs by trait and kind, and the enemy's by trait. */
  genColor(data: readonly LineUpDog[], enemy: readonly LineUpDog[] = []): void {
    const all = [...data, ...enemy];
    const traits = repeated(all.map(({ tag }) => tag));
    const kinds = repeated(all.map(({ type }) => type)).sort(byKind);
    const traitColour = ({ tag }: LineUpDog) => PRIORITY[traits.indexOf(tag)] ?? 'gray';
    const kindColour = ({ type }: LineUpDog) => {
      const place = kinds.indexOf(type);
      return place < 0 ? 'gray' : place === 0 ? 'darkblue' : 'blue';
    };
    for (const dog of data) Object.assign(dog, { color: traitColour(dog), type_color: kindColour(dog) });
    for (const dog of enemy) dog.color = traitColour(dog);
  }

  /** The `tint` that gives a white icon this colour. Unlike a colour filter, it still turns grey with its parent. */
  getColorTint(color: CharColor = 'gray'): string {
    return `rgb(${COLOURS[color]})`;
  }

  /** Does nothing: there is no state between calls. */
  clear(): void {}
}

type Mark = number | string | undefined;

/** The values that occur at least twice, in order of first appearance. */
function repeated(marks: readonly Mark[]): Mark[] {
  return [...new Set(marks)].filter((mark) => marks.indexOf(mark) !== marks.lastIndexOf(mark));
}

/** Empty places come last. */
function byKind(a: Mark, b: Mark): number {
  if (a === undefined || b === undefined) return a === b ? 0 : a === undefined ? 1 : -1;
  return Number(a) - Number(b);
}
