import { DESIGN_HEIGHT, type Node } from '#engine';

/** Keeps a HUD's `field` aligned with the board, which is centred in the scene while the HUD starts below the notch. */
export function alignWithBoard(hud: Node & { field: Node }): void {
  const align = () => {
    hud.field.y = (hud.parent!.height - DESIGN_HEIGHT) / 2 - hud.y;
  };
  hud.on('added', hud, () => hud.parent!.on('EVENT_REFRESH_UI', hud, align));
}
