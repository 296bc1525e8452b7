/*
 * Fills the progress popup from the counts it is given; it asks for no data itself and keeps no
 * state.
 */
import * as ui from '#ui/pages';
import { changeViewHouse } from '../building/houses';
import type { HouseProgress } from '../building/wire';
import { houseName, housePortrait } from './houseLooks';

/** Shows how many steps of a house are done, and leads to it. */
export class HouseProgressView extends ui.game.home.HomeInProgresUI {
  show(houseId: number, { finished_task_cnt, total_task_cnt }: HouseProgress): void {
    this.labHouse.text = houseName(houseId);
    this.imgHouse.skin = housePortrait(houseId);
    // The bar takes a fraction: 5 of 45 steps gives about 0.11, with 5/45 as its text.
    this.barProgress.value = finished_task_cnt / total_task_cnt;
    this.progressNum.text = `${finished_task_cnt}/${total_task_cnt}`;
    this.btnClose.onClick(this, this.closeView);
    // Drops the handler of an earlier show, which would still lead to the previous houseId.
    this.Go.offAll('click').onClick(this, () => {
      this.closeView();
      changeViewHouse(houseId);
    });
  }
}
