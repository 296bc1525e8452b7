import * as ui from '#ui/pages';

/** Coins that fly to their counter, for pages that give some without a hit. */
export class GoldFlyView extends ui.game.main.GoldFlyUI {}
