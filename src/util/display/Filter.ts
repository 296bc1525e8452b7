import { ColorFilter, type Node } from '#engine';

/** Darkens nodes and restores them. */
export class Filter {
  private static instance?: Filter;

  static getInstance(): Filter {
    Filter.instance ??= new Filter();
    return Filter.instance;
  }

  /** Darkens a node by the fraction `alpha`. */
  createBlackFilter(node: Node, alpha = 0.7): void {
    const light = 1 - alpha;
    node.filters = [new ColorFilter().setScale(light, light, light, 1)];
  }

  emptyFilter(node: Node): void {
    node.filters = null;
  }
}
