import { RichTextMaker, type RichTextUtil } from '#config/text/RichTextUtil';
import { DESIGN_HEIGHT, Graphics, type Image, instanceViewChildComponentEx, type Node } from '#engine';
import { pulse } from '#ui/fly/pulse';
import * as ui from '#ui/pages';
import { pickOne } from '#util/random';
import { formatTime, getDayHourMinuteSecondTime } from '#util/time/durations';
import { createCoinBurst } from './hitEffects';
import { MainInfoMediator } from './MainInfoMediator';

const KNIFE_STEP = 24;
const RING_RADIUS = 40;
const TOP = -90;

/** The classic board's HUD: remaining knives and strength, and the texts and effects for hits. */
export class MainInfoView extends ui.game.main.DonutUI {
  static readonly mediator = MainInfoMediator;

  private readonly knifeBox = this.field.getChildByName('knife');
  private readonly knifeItems: Node[] = [];
  private readonly ring = new Graphics();
  private strengthText: RichTextUtil | undefined;
  private readonly comboBox = this.field.getChildByName('comboLabelBox');
  private readonly fruitImage = this.field.getChildByName('fruit').children[0] as Image;
  private readonly fruitAnis = [this.fruitget01, this.fruitget02, this.fruitget03];
  private readonly coinBurst = createCoinBurst(this.field);

  override init(): void {
    this.on('added', this, this.followScene);
    this.strengthRing.mask = this.ring;
    this.lightAni.on('complete', this, () => {
      this.boxLight.visible = false;
    });
    super.init();
  }

  updateKnifeCount(curCount: number, maxCount: number): void {
    if (maxCount !== this.knifeItems.length) this.createKnifes(maxCount);
    for (const [i, knife] of this.knifeItems.entries()) {
      knife.getChildByName('light')!.visible = i < curCount;
    }
  }

  updateStrengthCount(curCount: number, maxCount: number): void {
    const id = curCount < 10 ? 'strth_001' : curCount < 100 ? 'strth_002' : 'strth_003';
    const counts = { curStrength: String(curCount), topStrength: String(maxCount) };
    if (this.strengthText) this.strengthText.updateText(id, counts);
    else this.strengthText = RichTextMaker.makeRichTextById(this.cntText, id, counts);
  }

  /** Fills the ring clockwise, from 0 to 1. */
  updateStrengthProgress(progress: number): void {
    this.ring.clear().pie(RING_RADIUS, RING_RADIUS, RING_RADIUS, TOP, TOP + progress * 360);
  }

  /** Shows the seconds until the next point and until strength is full. */
  updateTimeBox(nextTime: number, allTime: number): void {
    this.nextTime.text = clockText(nextTime);
    this.allTime.text = clockText(allTime);
  }

  /** Strength has arrived at its icon. */
  strengthFeedBack(): void {
    this.boxLight.visible = true;
    this.lightAni.play();
    pulse(this.donutImg, 1.2, 1);
  }

  showCombo(combo: number): void {
    this.comboBox.visible = true;
    // The font's glyph for the first letter contains the whole word.
    this.comboBox.getChildByName('comboLabel').text = `lx${combo}`;
    this.combo.play();
  }

  /** Shows a fruit flying off the wheel. Skipped if one is already showing. */
  showFruitAnim(skin: string): void {
    if (this.fruitAnis.some((timeline) => timeline.isPlaying)) return;
    this.fruitImage.skin = skin;
    pickOne(this.fruitAnis).play();
  }

  showBigCoinAni(): void {
    this.coinBurst.visible = true;
    this.coinBurst.play(0, false, 'ani1');
  }

  private createKnifes(count: number): void {
    for (const knife of this.knifeItems.splice(0)) knife.destroy();
    this.knifeBox.width = KNIFE_STEP * count;
    this.knifeBox.visible = count > 0;
    for (let i = 0; i < count; i++) {
      const knife = instanceViewChildComponentEx(MainInfoView.uiPage, 'knifeItem')!;
      knife.pos(KNIFE_STEP * i, 0).visible = true;
      this.knifeItems.push(this.knifeBox.addChild(knife));
    }
  }

  private followScene(): void {
    this.parent!.on('EVENT_REFRESH_UI', this, this.alignWithBoard);
  }

  /** Aligns `field` with the board, which is centred in the scene while this page starts below the notch. */
  private alignWithBoard(): void {
    this.field.y = (this.parent!.height - DESIGN_HEIGHT) / 2 - this.y;
  }
}

/** "01:05:00"; whole days are left out. */
function clockText(seconds: number): string {
  return formatTime(getDayHourMinuteSecondTime(seconds).slice(1)).join(':');
}
