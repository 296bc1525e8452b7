/*
 * Passes the turn's knife counts on to the HUD's view whenever a notification says that they have
 * changed. Hit effects and strength are left to `HitDisplay` and `StrengthBox`, which listen on
 * the page by themselves once they are constructed.
 */
import type { NotificationHandlers } from '#core/Notifications';
import { getMediator, VexaMediator } from '#scene/VexaMediator';
import { turntableData } from '../turn/TurntableData';
import { alignWithBoard } from './alignWithBoard';
import { HitDisplay } from './HitDisplay';
import type { HudPage } from './HudPage';
import { StrengthBox } from './StrengthBox';

export type HudView = HudPage & { updateKnifeCount(curCount: number, maxCount: number): void };

/** Runs what the HUDs of the classic board and the level board share: strength, remaining knives and hit effects. */
export class MainInfoMediator<V extends HudView = HudView> extends VexaMediator<V> {
  /**
   * Typed as a plain string, so that a subclass can have a different name.
   */
  static override readonly NAME: string = 'MainInfoMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_TURNTABLE_INFO: () => this.updateKnifeCount(),
    CUR_KNIFE_COUNT_UPDATE: () => this.updateKnifeCount(),
  };

  /**
   * Created along with the mediator, and it touches the page's nodes at once, so the view must be
   * fully built by then.
   */
  private readonly strength = new StrengthBox(this.view);

  get mainInfoView(): V {
    return this.view;
  }

  override init(): void {
    // Must run before the view gets its parent, because the alignment starts on the `added` event.
    alignWithBoard(this.view);
    new HitDisplay(this.view);
  }

  showTimeBox(): void {
    this.strength.showTimeBox();
  }

  hideTimeBox(): void {
    this.strength.hideTimeBox();
  }

  private updateKnifeCount(): void {
    const { curKnifeCount, knife } = turntableData();
    this.view.updateKnifeCount(curKnifeCount, knife);
  }
}

/** The mediator of the running board's HUD, on either board. */
export function hudMediator(): MainInfoMediator | null {
  return (
    getMediator<MainInfoMediator>('NCMainInfoMediator') ?? getMediator<MainInfoMediator>('MainInfoMediator')
  );
}
