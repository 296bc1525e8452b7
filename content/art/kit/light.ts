import { blurred } from './paint';
import { clear, P } from './palette';

/** The standard outline's attributes. Use a width of 6 for objects, 8 for large ones and 4 for inner details. */
export const outline = (width = 6, colour: string = P.ink): string =>
  `stroke="${colour}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"`;

/** A line without a fill: mouths, seams, folds. */
export const line = (d: string, width = 6, colour: string = P.ink, opacity = 1): string =>
  `<path d="${d}" fill="none" ${outline(width, colour)}${opacity < 1 ? ` stroke-opacity="${opacity}"` : ''}/>`;

/** A plain area without an outline. */
export const area = (d: string, fill: string, opacity = 1): string =>
  `<path d="${d}" fill="${fill}"${opacity < 1 ? ` fill-opacity="${opacity}"` : ''}/>`;

function idOf(text: string): string {
  let hash = 5381;
  for (let i = 0; i < text.length; i++) hash = (hash * 33 + text.charCodeAt(i)) >>> 0;
  return `clip-${hash.toString(36)}-${text.length}`;
}

/** Shows `inside` only within the shape `d`. */
export function clip(d: string, inside: string): string {
  const id = idOf(d);
  return `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${inside}</g>`;
}

export interface Solid {
  /** Width of the outline; 0 for none. */
  line?: number;
  /** How far the shade reaches in from the lower right; the light from the upper left reaches half as far. */
  depth?: number;
  /** Strength of the shade, 0 to 1. */
  shade?: number;
  /** Strength of the rim light, 0 to 1. */
  light?: number;
  /** Drawn on the fill, below shade and outline, cut to the shape: patches, stripes, bellies. */
  inside?: string;
}

/** A shape with the standard lighting: fill, shade at the bottom right, rim light at the top left, and outline. */
export function solid(d: string, fill: string, options: Solid = {}): string {
  const { line: width = 6, depth = 9, shade = 0.22, light = 0.5, inside = '' } = options;
  // An offset copy of the outline, clipped to the shape, forms a crescent along one side.
  const crescent = (colour: string, opacity: number, reach: number, way: number): string =>
    opacity
      ? `<path d="${d}" fill="none" stroke="${colour}" stroke-opacity="${opacity}" stroke-width="${reach}" transform="translate(${way * reach * 0.3} ${way * reach * 0.5})"/>`
      : '';
  const lit =
    crescent('#6b1f3c', shade, depth + width / 2, -1) + crescent('#fffbe8', light, depth / 2 + width / 2, 1);
  const border = width ? `<path d="${d}" fill="none" ${outline(width)}/>` : '';
  return `<g>${clip(d, area(d, fill) + inside + lit)}${border}</g>`;
}

/** A wet highlight: a short, thick, white stroke. */
export const gloss = (d: string, width = 7, opacity = 0.75): string => line(d, width, '#ffffff', opacity);

/** The soft shadow on the ground below a thing. */
export const shadow = (cx: number, cy: number, rx: number, ry = rx * 0.14, opacity = 0.26): string =>
  `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}" fill="${clear(P.ink, opacity)}" ${blurred(Math.max(1, ry * 0.3))}/>`;
