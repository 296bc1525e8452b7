/*
 * Registers a task strip that layouts can create by type name, and fills it from the current
 * player's records. It doesn't watch those records: its owner calls the update after building it
 * and after each change, until an update destroys it.
 */
import { getAchieveContentConfig } from '#config/achievements';
import { GameLanguage } from '#config/GameLanguage';
import { externalTextId } from '#config/TextId';
import { Box, type Label, layoutOf, registerKind } from '#engine';
import { AniToTimeLine2 } from '#res/animation/AniToTimeLine2';
import type { TimeLineList } from '#res/animation/TimeLineGroup';
import { renderText } from '#util/text/renderText';
import { PlayerProxy } from '../PlayerProxy';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.NoviceTaskBox': NoviceTaskBox;
  }
}

/** A new player's current task. Disappears when all tasks are done. */
export class NoviceTaskBox extends Box {
  /**
   * Created by the first update, because the constructor runs before the layout's children are
   * added. Later updates reuse it, so they stop the same animation that an earlier one started.
   */
  private rewardAni: TimeLineList | null = null;

  constructor() {
    super();
    this.on('click', this, this.onBtnNoviceTask);
  }

  /** Swallows the tap. */
  onBtnNoviceTask(): void {}

  updateNoviceTaskBox(): void {
    const info = PlayerProxy.getCurPlayerProxy().records.noviceTaskInfo;
    // Missing data ends the strip too, so load the records before the first update.
    if (info?.all_task_state !== 1) return this.destroy();
    const { achieve_id, cnt, state } = info.cur_task_info;
    const { cDesc = '' } = getAchieveContentConfig()[achieve_id] ?? {};
    // With a count of 5, "Feed {data.count} dogs" becomes "Feed 5 dogs". An achievement without a
    // config entry has an empty description.
    const text = renderText(GameLanguage.getTextById(externalTextId(cDesc)), { count: String(cnt) });
    this.getChildByName<Label>('labTask')!.text = text;

    const layout = layoutOf('game/CommonComponent');
    this.rewardAni ??= AniToTimeLine2.getDeepTimeLine(this, 'lingjiang', 'NoviceTask', layout);
    // In any other state the new text stays, but pictures and animation keep their last look.
    if (state !== 0 && state !== 1) return;
    const done = state === 1;
    this.show('imgTitleBg', !done);
    for (const name of ['gift', 'imgBg', 'lightBox']) this.show(name, done);
    if (done) this.rewardAni?.play(true);
    else this.rewardAni?.stop();
  }

  private show(name: string, visible: boolean): void {
    const child = this.getChildByName(name);
    if (child) child.visible = visible;
  }
}

registerKind('uibehavior.NoviceTaskBox', NoviceTaskBox);
