import type * as ui from '#ui/pages';

/** The HUD page of the classic board or the level board. Both are built from `layout/hud.ts`. */
export type HudPage = ui.game.main.DonutUI | ui.game.main.Turntable1UI;
