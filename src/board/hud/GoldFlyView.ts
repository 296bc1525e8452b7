import * as ui from '#ui/pages';

/** Coins that fly to their counter, for pages that award coins without a hit. */
export class GoldFlyView extends ui.game.main.GoldFlyUI {}
