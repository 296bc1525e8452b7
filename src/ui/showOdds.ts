import { Graphics, type Node } from '#engine';

/** Uncovers a share of an `oddsWheel`'s winning area, as a sector centred on 9 o'clock. */
export function showOdds(sucArea: Node, share: number): void {
  const radius = sucArea.width / 2;
  const sector = sucArea.mask instanceof Graphics ? sucArea.mask : new Graphics();
  sector.clear().pie(radius, radius, radius, 180 - 180 * share, 180 + 180 * share);
  sucArea.mask = sector;
}
