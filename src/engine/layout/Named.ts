import type { Node } from '../display/Node';
import type { List } from '../widgets/List';

/** A node whose named children are typed from its layout. */
export type Named<N extends Node, Parts> = {
  getChildByName<K extends keyof Parts>(name: K): Parts[K];
} & N;

/** The type of a node's named child: `PartOf<GiftView['boxGifts'], 'gift1'>`. */
export type PartOf<N, K> =
  N extends Named<infer _, infer Parts> ? (K extends keyof Parts ? Parts[K] : never) : never;

/** A list whose rows are typed from its layout. */
export type ListOf<Row extends Node> = {
  /** Returns the list typed by the item that `method` takes, so that its `array` is checked against the renderer. */
  onRender<Item, O extends object>(
    owner: O,
    method: (this: O, row: Row, item: Item, index: number) => void,
  ): List<Item>;
} & List;

/** The type of a list's rows: `RowOf<GiftView['listGifts']>`. */
export type RowOf<L> = L extends ListOf<infer Row> ? Row : never;
