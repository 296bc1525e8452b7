import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { getItemIcon } from '#config/items';
import {
  PLACE_BONE,
  SUMMON_BONES_SHORT,
  SUMMON_NOW,
  SUMMON_SS_HINT,
  SUMMON_SSS_HINT,
  SUMMON_SSSS_HINT,
  SUMMON_SSSSS_HINT,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { setImage, showGrade, showGradeFrame } from '#dogs/components/parts';
import { kindRow } from '#dogs/model/tables';
import { askForRoom } from '#dogs/room/askForRoom';
import { clock, type Image } from '#engine';
import { ImageUrlMapMgr } from '#res/ImageUrlMapMgr';
import type * as ui from '#ui/pages';
import { BONE_PLACES, FILL_ORDER } from './bowlPlaces';
import { getSummonedKinds } from './offers';
import { type BoneType, SUMMON_BONES, SUMMONED_GRADES } from './rules';
import { summonDogMgr } from './SummonDogMgr';

const HINTS = {
  [T.WHITE_BONE_SS]: SUMMON_SS_HINT,
  [T.YELLOW_BONE_SSS]: SUMMON_SSS_HINT,
  [T.COLOR_BONE_SSSS]: SUMMON_SSSS_HINT,
  [T.GOLD_BONE_SSSSS]: SUMMON_SSSSS_HINT,
} as const;

/** From the end of the throw to the request. */
const SUMMON_DELAY_MS = 200;
/** How long the gate shows each kind that may come. */
const SHADOW_MS = 1400;

/** The bowl. It takes bones of one kind, and when it is full, the gate opens for a dog. */
export class Bowl {
  type: BoneType = T.COLOR_BONE_SSSS;
  /** From a throw until its bone lies in the bowl, or until the summoned dog has come. */
  isBusy = false;
  private readonly bones: readonly Image[];
  private readonly throws;
  private shadow = 0;

  constructor(private readonly page: ui.game.main.goldChallengeVirovuUI) {
    this.bones = BONE_PLACES.map(
      (_, i) => page.boxBone.getChildByName<Image>(`imgBone${String(i + 1).padStart(2, '0')}`)!,
    );
    this.throws = [
      page.Throwing_1,
      page.Throwing_2,
      page.Throwing_3,
      page.Throwing_4,
      page.Throwing_5,
      page.Throwing_6,
      page.Throwing_7,
      page.Throwing_8,
      page.Throwing_9,
      page.Throwing10,
    ];
    page.btnReward.onClick(page, () => this.press());
    clock.loop(SHADOW_MS, page, () => this.showNextShadow());
    this.showNextShadow();
  }

  /** Whether the player's bones bring a dog. */
  get isAffordable(): boolean {
    return summonDogMgr().getAllBoneCountByType(this.type) >= SUMMON_BONES;
  }

  /** Shows the bowl for another kind of bones. */
  switchTo(type: BoneType): void {
    const { page } = this;
    const grade = SUMMONED_GRADES[type];
    this.type = type;
    showGrade(page.imgBigDogLevel, grade);
    page.imgSmallDogLevel.skin = ImageUrlMapMgr.getDogFenImgUrl(grade);
    showGradeFrame(page.dogHeadBgFrame, grade);
    const { throwing0, throwing1, throwing2, throwing3, iconSmallbone } = page;
    for (const bone of [...this.bones, throwing0, throwing1, throwing2, throwing3, iconSmallbone])
      setImage(bone, getItemIcon(type));
    this.draw();
  }

  draw(): void {
    const { page, type } = this;
    const owned = summonDogMgr().getAllBoneCountByType(type);
    const placed = summonDogMgr().loadPlacedBoneCountByType(type);
    const isFull = this.isAffordable;
    page.labBoneNum.text = `${owned - placed}/1`;
    this.layOut(placed);
    page.labMsg.text = getTextById(HINTS[type]);
    const canPress = isFull || owned > placed;
    page.btnReward.label = getTextById(isFull ? SUMMON_NOW : canPress ? PLACE_BONE : SUMMON_BONES_SHORT);
    page.btnReward.disabled = page.btnReward.gray = !canPress || this.isBusy;
    summonDogMgr().checkAllBoneRedpoint();
  }

  /** A summon may cost the player a dog, so they are asked before the bones fly. */
  private press(): void {
    if (this.isAffordable) askForRoom(this.page, getSummonedKinds(), () => this.placeBone());
    else this.placeBone();
  }

  /** Puts one bone into the bowl, or all that are missing if the player has enough for a dog. */
  placeBone(): void {
    const mgr = summonDogMgr();
    if (this.isBusy) return;
    const placed = mgr.loadPlacedBoneCountByType(this.type);
    const isSummon = this.isAffordable;
    if (!mgr.placeBone(isSummon ? SUMMON_BONES - placed : 1, this.type)) return;
    this.isBusy = this.page.btnReward.disabled = true;
    this.layOut(isSummon ? SUMMON_BONES : placed + 1);
    if (isSummon) this.throwAll();
    else this.throws[placed]!.play().once('complete', this.page, () => this.finish());
    notify('PLAY_EFFECT', isSummon ? 'ui_summon_charge' : 'ui_summon_bone');
  }

  /** Sends the bones in the bowl through the gate. */
  summon(bone_type: BoneType): void {
    this.isBusy = this.page.btnReward.disabled = true;
    summonDogMgr().savePlacedBoneCountByType(0, bone_type);
    notify('REQ_SUMMON_DOG', { bone_type });
  }

  /** A throw or a summon has ended. */
  finish(): void {
    const { page } = this;
    this.isBusy = false;
    page.Throw_10_bones.stop();
    page.circle.alpha = page.gateGlow.alpha = page.pillar.alpha = 0;
    page.imgShadow.alpha = 0.85;
    this.draw();
  }

  private throwAll(): void {
    const { page } = this;
    page.Throw_10_bones.play().once('complete', page, () => {
      clock.once(SUMMON_DELAY_MS, page, () => {
        this.layOut(0);
        this.summon(this.type);
      });
    });
  }

  /** Shows the first bones at their places, to which those that went through the gate return. */
  private layOut(count: number): void {
    this.page.labNum.text = `${count}/${SUMMON_BONES}`;
    this.page.proNum.value = count / SUMMON_BONES;
    for (const [n, place] of FILL_ORDER.entries()) {
      const [x, y, rotation] = BONE_PLACES[place]!;
      Object.assign(this.bones[place]!, { x, y, rotation, scaleX: 1, scaleY: 1, visible: n < count });
    }
  }

  private showNextShadow(): void {
    const kinds = getSummonedKinds();
    setImage(this.page.imgShadow, kindRow(kinds[this.shadow++ % kinds.length]!)?.cGAdultFullDarkSrc);
  }
}
