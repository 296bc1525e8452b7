/*
 * Lays out the popup of the day's tasks, with a countdown on top and a list below, which
 * KingDogTasksView fills as `shopTime` and `taskLists`.
 */
import { chip, list, panel, popup, trackRow } from '#ui/kit';

/**
 * KingDogTasksView extends the class of this path,
 * `ui.game.operatingActivities.KingDog.KingDogTasksUI`.
 */
export const path = 'game/operatingActivities/KingDog/KingDogTasks';
export const bundle = 'KingDogAdopt';
export const assets = ['game/getprops.atlas', 'game/icons.atlas'];

/** The day's tasks, which pay tickets. */
export default popup({
  width: 660,
  height: 640,
  colour: 'blue',
  closeOnMask: true,
  title: { cn: '领养任务', en: 'Daily Tasks' },
  child: [
    chip('game/icons/clock.png', { width: 250, centerX: 0, top: 10 }, { var: 'shopTime' }),
    panel(
      { left: 0, right: 0, top: 72, bottom: 4 },
      list(
        { var: 'taskLists', x: 10, y: 12, width: 584, height: 420, elasticDistance: 50, elasticBackTime: 150 },
        trackRow({ width: 584, rewards: 1 }),
      ),
    ),
  ],
});
