import * as ui from '#ui/pages';

/** Stars for a task that was finished away from home. */
export class StartFlyView extends ui.game.main.StarflyUI {}
