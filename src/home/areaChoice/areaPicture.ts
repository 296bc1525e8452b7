/*
 * Picks one step from an area's tasks and draws the furniture it leads to, centred in the box.
 */
import { getSubTaskInfo } from '#config/subTasks';
import { Image, type Node } from '#engine';
import { houseOfArea } from '../data/rules';
import { showFurniture } from '../map/mapImages';
import { isColorPos } from '../tables/colors';
import { getHomeTaskPosInfo } from '../tables/positions';
import { reqAreaTaskList } from '../tables/tasks';

/** Fills a box with a piece of furniture that stands for an area: the first that comes in colours. */
export function showAreaPicture(box: Node, areaId: number): void {
  const { allsubtasks } = reqAreaTaskList(houseOfArea(areaId), areaId);
  const steps = allsubtasks.flat().flatMap((id) => getSubTaskInfo(id) ?? []);
  // Without a coloured step the last one is used, and an area without steps leaves the box empty.
  const posId = (steps.find((step) => isColorPos(step.logicPosId[0]!)) ?? steps.at(-1))?.postPosId[0];
  const row = posId && getHomeTaskPosInfo(posId);
  box.destroyChildren();
  if (!row) return;
  const image = box.addChild(new Image()).pos(box.width / 2, box.height / 2);
  image.anchorX = image.anchorY = 0.5;
  // The image has no size before it loads. A 200 by 50 image in a 100 by 50 box gets min(0.5, 1,
  // 1.3) = 0.5.
  image.once('loaded', image, () =>
    image.scale(Math.min(box.width / image.width, box.height / image.height, 1.3)),
  );
  showFurniture(image, row.res);
}
