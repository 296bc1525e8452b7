import { grids, type PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { PageNode } from '#engine';

/** A part of a page: what every function of the kit returns, and takes as children. */
export type Piece = PageNode<Words>;

/** The properties that a layout can set on a node type. */
export type Props<K extends Piece['type']> = NonNullable<Extract<Piece, { type: K }>['props']>;

/** A text in a layout: translated, or a plain string that code replaces. */
export type Text = string | Words;

/** Places a node by its centre, around which it also turns and grows. */
export const middle = { anchorX: 0.5, anchorY: 0.5 } as const;
export const centredAt = (x: number, y: number) => ({ x, y, ...middle });

/** Gives a piece the id by which timelines move it. */
export const moved = (compId: number, piece: Piece): Piece => ({ ...piece, compId });

/** Adds a skin and its size grid to `props`, so that the image can be stretched. `props.skin` overrides `skin`. */
export function withSkin<T extends { skin?: Text }>(
  skin: PicturePath,
  props?: T,
): T & { skin: Text; sizeGrid?: string } {
  const chosen = props?.skin ?? skin;
  const sizeGrid = (grids as Record<string, string>)[String(chosen)];
  return { skin: chosen, ...(sizeGrid && { sizeGrid }), ...(props as T) };
}

export function box(props: Props<'Box'>, ...child: Piece[]): Piece {
  return { type: 'Box', props, ...(child.length > 0 && { child }) };
}

export function image(skin: PicturePath, props?: Props<'Image'>, ...child: Piece[]): Piece {
  return { type: 'Image', props: withSkin(skin, props), ...(child.length > 0 && { child }) };
}
