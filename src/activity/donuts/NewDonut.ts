/*
 * Fills and animates the result part of a page, which stays hidden until `reveal`. Call `set`
 * before `reveal`, or the box appears without its donut. `chouka` plays the entrance, `chouka2`
 * then repeats until `leave`, and `chouka3` plays the exit.
 */
import { getDonutInfoConfig } from '#config/donuts';
import { getItemConfig } from '#config/items';
import { notify } from '#core/GameFacade';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';

/**
 * Asks just for the nodes used here, so another page with the same nodes fits as well.
 */
type Page = Pick<
  ui.game.main.Turntable3UI,
  'boxResult' | 'boxNew' | 'imgGot' | 'labelGot' | 'imgLevel' | 'imgDonut' | 'chouka' | 'chouka2' | 'chouka3'
> &
  object;

/** Presents a donut on a page that has the layout's `newDonut`. */
export class NewDonut {
  constructor(private readonly page: Page) {
    page.boxResult.visible = false;
    page.chouka.on('complete', page, () => page.chouka2.play(0, true));
  }

  /** Sets the images of a donut. */
  set(type: number, isNew: boolean): void {
    const { boxNew, imgGot, labelGot, imgLevel, imgDonut } = this.page;
    // The kind must have a row in the donut table; without one this line throws.
    const { iLevel, cRes } = getDonutInfoConfig()[type]!;
    const skin = (name: string) => ResManager.getResDir(`main_mengwu/${name}.png`);
    boxNew.visible = isNew;
    imgGot.skin = skin(isNew ? 'img_brandnew01' : 'img_brandnew02');
    labelGot.text = getItemConfig()[type]?.cName ?? '';
    imgLevel.skin = skin(`icon_${iLevel.toLowerCase()}`);
    imgDonut.skin = ResManager.getResDir(cRes);
  }

  reveal(): void {
    this.page.boxResult.visible = true;
    this.page.chouka.play();
    notify('PLAY_EFFECT', 'ui_makedount_done');
  }

  /** Lets the donut leave, and then calls `done`. */
  leave(done: () => void): void {
    const { page } = this;
    // The player may leave during the entrance or the loop, so both are stopped.
    page.chouka.stop();
    page.chouka2.stop();
    // `once` keeps an earlier `done` from running again at a later exit.
    page.chouka3.once('complete', page, done).play();
  }
}
