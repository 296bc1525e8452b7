import { DESIGN_HEIGHT, DESIGN_WIDTH, host, type Node } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';

/** The page's box in the middle of the design. */
const SIDE = 600;

/** Has the host put its contact button where the page's own one stands. */
export function showContactButton({ x, y, width, height }: Node): void {
  const size = host.screenSize?.();
  if (!size) return;
  const left = (DESIGN_WIDTH - SIDE) / 2 + x - width / 2;
  const top = (DESIGN_HEIGHT - SIDE) / 2 + y - height / 2;
  sdkPlatform()?.checkCreateKefuButton(
    (size.width * left) / DESIGN_WIDTH,
    (size.height * top) / DESIGN_HEIGHT,
  );
}
