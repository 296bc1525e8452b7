/**
 * Gradients and blurs without bookkeeping. A paint's id encodes its definition, so drawings stay plain strings that can
 * be joined in any order, and `definitions` generates the `defs` for a finished drawing.
 */

/** A colour (`#rrggbb` or `#rrggbbaa`), optionally with its offset from 0 to 100. */
export type Stop = string | readonly [colour: string, at: number];

type Kind = 'down' | 'across' | 'slant' | 'spot';

function paint(kind: Kind, stops: readonly Stop[]): string {
  const spelled = stops.map((stop, i) => {
    const [colour, at] = typeof stop === 'string' ? [stop, (i / Math.max(1, stops.length - 1)) * 100] : stop;
    return `${colour.slice(1)}.${Math.round(at)}`;
  });
  return `url(#${kind}-${spelled.join('-')})`;
}

/** From top to bottom. */
export const down = (...stops: Stop[]): string => paint('down', stops);
/** From left to right. */
export const across = (...stops: Stop[]): string => paint('across', stops);
/** From the upper left, where the light is, to the lower right. */
export const slant = (...stops: Stop[]): string => paint('slant', stops);
/** From the middle outwards, for glows. */
export const spot = (...stops: Stop[]): string => paint('spot', stops);

/** The attribute that blurs an element by `radius`. */
export const blurred = (radius: number): string => `filter="url(#blur-${String(radius).replace('.', '_')})"`;

const geometry: Record<Kind, string> = {
  down: 'linearGradient x1="0" y1="0" x2="0" y2="1"',
  across: 'linearGradient x1="0" y1="0" x2="1" y2="0"',
  slant: 'linearGradient x1=".1" y1="0" x2=".9" y2="1"',
  spot: 'radialGradient cx=".5" cy=".5" r=".5"',
};

function gradient(kind: Kind, id: string, spelled: string): string {
  const stops = spelled.split('-').map((stop) => {
    const [colour, at] = stop.split('.') as [string, string];
    const opacity = colour.length > 6 ? ` stop-opacity="${Number.parseInt(colour.slice(6), 16) / 255}"` : '';
    return `<stop offset="${at}%" stop-color="#${colour.slice(0, 6)}"${opacity}/>`;
  });
  return `<${geometry[kind]} id="${id}">${stops.join('')}</${geometry[kind].split(' ')[0]}>`;
}

/** The `defs` element for all paints and blurs that a drawing uses. */
export function definitions(svg: string): string {
  const found = new Map<string, string>();
  for (const [, id, kind, spelled] of svg.matchAll(/url\(#((down|across|slant|spot)-([^)]+))\)/g))
    found.set(id!, gradient(kind as Kind, id!, spelled!));
  for (const [, id, radius] of svg.matchAll(/url\(#(blur-([\d_]+))\)/g))
    found.set(
      id!,
      `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${radius!.replace('_', '.')}"/></filter>`,
    );
  return found.size ? `<defs>${[...found.values()].join('')}</defs>` : '';
}
