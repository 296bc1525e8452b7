import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { UI_ZORDER_TOP } from '#core/layers';
import { clock, type Point, stage, type Touch } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import { getMediator } from '#scene/VexaMediator';
import { openView } from '#scene/view/openView';
import * as ui from '#ui/pages';
import { showMinuteTimeBySecond } from '#util/time/durations';
import { placeOnStage } from '../placeOnStage';
import { RecordVideoMediator } from './RecordVideoMediator';

const MAX_SECONDS = 30;

/** Shows the record button on the running scene, if recording is switched on and the host can record. */
export function createRecordView(): void {
  if (getModuleSwitch('SCREE_RECORD_SHARE_OPEN') !== 1 || !sdkPlatform()?.screenRecorder) return;
  openView(RecordVideioView, {
    layer: UI_ZORDER_TOP + 110,
    modal: false,
    opened: () => getMediator<RecordVideoMediator>(RecordVideoMediator.NAME)?.openView(),
  });
}

/** The record button: it can be dragged, and counts the seconds of a recording. */
export class RecordVideioView extends ui.game.RecordVideoUI {
  static readonly mediator = RecordVideoMediator;

  /** Where the button was when it was pressed; undefined while it isn't. */
  private dragOrigin: Point | undefined;

  override init(): void {
    super.init();
    this.main.on('press', this, (touch) => {
      touch.stopPropagation();
      this.dragOrigin = this.localToGlobal({ x: this.main.x, y: this.main.y });
    });
    this.main.on('pressEnd', this, () => {
      this.dragOrigin = undefined;
    });
    stage.on('anyMove', this, this.drag);
  }

  override playOpenSound(): void {}

  doRecording(seconds = 0): void {
    this.startLook.play();
    this.labTime.visible = true;
    this.countForRecord(seconds);
  }

  doNotRecord(): void {
    if (this.labTime.visible) this.stopLook.play();
    this.labTime.visible = false;
    clock.clear(this, this.countForRecord);
  }

  private countForRecord(seconds: number): void {
    if (seconds < 0 || seconds > MAX_SECONDS) return this.doNotRecord();
    this.labTime.text = showMinuteTimeBySecond(Math.floor(seconds));
    clock.once(1000, this, this.countForRecord, seconds + 1);
  }

  private drag({ stageX, stageY, startX, startY }: Touch): void {
    const origin = this.dragOrigin;
    if (origin) placeOnStage(this.main, { x: origin.x + stageX - startX, y: origin.y + stageY - startY });
  }
}
