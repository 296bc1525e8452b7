import type { Node } from '../display/Node';
import type { List } from '../widgets/List';

/** A node with the parts that its layout names. */
export type Named<N extends Node, Parts> = {
  getChildByName<K extends keyof Parts>(name: K): Parts[K];
} & N;

/** What a layout says of one part of a node: `PartOf<GiftView['boxGifts'], 'gift1'>`. */
export type PartOf<N, K> = N extends Named<infer _, infer Parts> ? (K extends keyof Parts ? Parts[K] : never) : never;

/** A list with the rows of its layout. */
export type ListOf<Row extends Node> = {
  onRender<O extends object>(owner: O, method: (this: O, row: Row, index: number) => void): List;
} & List;
