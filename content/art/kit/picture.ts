/** A drawing in a box of design units (the page is 720 wide), its origin at the box's upper left corner. */
export interface Picture {
  readonly w: number;
  readonly h: number;
  readonly svg: string;
  /** The edges that keep their size when the image is stretched: "top,right,bottom,left". */
  readonly grid?: string;
}

export const picture = (w: number, h: number, svg: string, grid?: string): Picture => ({ w, h, svg, grid });

/** A picture whose drawing has its origin in the middle of the box. */
export const centred = (w: number, h: number, svg: string): Picture =>
  picture(w, h, `<g transform="translate(${w / 2} ${h / 2})">${svg}</g>`);

/** A set of images and how it is packaged. */
export interface ArtSet {
  /** The folder in the images' paths: `common` for `game/common/coin.png`. Defaults to the source folder's name. */
  readonly name?: string;
  /** Device pixels per design unit. Defaults to 1.5, which is sharp on phones. */
  readonly scale?: number;
  /** Part of the installed client (`wxlocal/` instead of `game/`), for what must show before any download. */
  readonly packed?: boolean;
  /** Writes each image to its own file instead of an atlas: `jpg` for backgrounds, otherwise `png`. */
  readonly files?: 'png' | 'jpg';
  /** The drawings by name, called only when the set is built. Identical drawings share one atlas region. */
  readonly pictures: Readonly<Record<string, () => Picture>>;
}

/** Declares a set, or several; the default export of `content/art/<folder>/index.ts`. */
export const artSet = <const T extends ArtSet | readonly ArtSet[]>(set: T): T => set;

export interface Place {
  scale?: number;
  /** Degrees, clockwise. */
  turn?: number;
  opacity?: number;
}

/** Puts a drawing's origin at a point, scaled and turned around it. */
export function put(
  x: number,
  y: number,
  svg: string,
  { scale = 1, turn = 0, opacity = 1 }: Place = {},
): string {
  const spin = turn ? ` rotate(${turn})` : '';
  const size = scale === 1 ? '' : ` scale(${scale})`;
  return `<g transform="translate(${x} ${y})${spin}${size}"${opacity < 1 ? ` opacity="${opacity}"` : ''}>${svg}</g>`;
}

/** The drawing and its mirror image in a box of the given width: ears, legs, wings. */
export const both = (width: number, svg: string): string =>
  `${svg}<g transform="translate(${width} 0) scale(-1 1)">${svg}</g>`;
