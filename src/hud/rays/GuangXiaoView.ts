import * as ui from '#ui/pages';

/** Rays of light behind a gift box. Its owner plays the timelines. */
export class GuangXiaoView extends ui.game.home.GuangxiaoUI {}
