import { GameLanguage } from '#config/GameLanguage';
import type { TextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { ANI_FRAME_INTERVAL, FrameAnimation, HitRect, type Point } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { ResManager } from '#res/ResManager';
import { pickOne } from '#util/random';
import { getPetPosConfig } from '../../tables/petPositions';
import { getPetAniConfig, getPetAniInfoConfig, type PetAniRow } from '../tables';
import { PetOverlays } from './PetOverlays';
import { PetWalk, type Walker } from './PetWalk';

/** The z-orders in the map's pet layer. */
export const PET_ZORDER = { FOSTER: 1, SELF: 2, GUIDE_BREED: 3 } as const;

/** The size of every frame, and where the pet's feet are in it. */
const FRAME = { width: 160, height: 200, feetX: 80, feetY: 184 };
const LOG = { noKind: 101001, noAnimation: 100052, noPosition: 100051, noPoints: 100049 } as const;

/** An animated pet on the home's map. It walks the path of its position, unless it wears clothes. */
export class PetItem extends FrameAnimation implements Walker {
  readonly overlays = new PetOverlays(this);
  petPosId = '';
  /** Where its feet are on the map. */
  centerPos: Point = { x: 0, y: 0 };
  /** The animation that was loaded last. */
  petAniState = 0;
  /** False while an animation plays once. */
  private isAuto = true;
  private readonly walk = new PetWalk(this);
  private readonly kind: PetAniRow | undefined;

  constructor(
    readonly petType: string,
    posID: string,
    public petClothesID?: number,
  ) {
    super();
    this.kind = getPetAniConfig()[petType];
    this.zOrder = PET_ZORDER.SELF;
    if (this.kind) this.start(posID);
    else log(LOG.noKind);
  }

  isPetIdle(): boolean {
    return this.isAuto;
  }

  /** Plays an animation in a loop, or else once, after which the pet goes on as before. */
  switchAni(aniID: number, isAuto = false): void {
    const row = getPetAniInfoConfig()[aniID];
    if (!row) return log(LOG.noAnimation, aniID);
    if (!isAuto) this.walk.stop();
    if (aniID === this.petAniState && isAuto === this.isAuto) return;
    this.isAuto = isAuto;
    this.petAniState = aniID;
    this.load(ResManager.getResDir(`${row.cPath}.atlas`));
    this.play(0, isAuto);
  }

  /** Stops walking, and stays in an animation. */
  pose(aniID: number): void {
    this.walk.stop();
    this.switchAni(aniID, true);
  }

  /** Stops walking, and shows a clip of an animation file in place of the pet. */
  showClip(file: string, atlas: string, clip: string, loop: boolean): void {
    this.walk.stop();
    this.petAniState = 0;
    this.load(ResManager.getResDir(file), undefined, undefined, ResManager.getResDir(atlas));
    this.play(0, loop, clip);
  }

  changeClothes(petClothesID: number): void {
    this.petClothesID = petClothesID;
    this.pose(petClothesID);
  }

  /** Puts the pet on a position's path. With `endCallBack` it stops at the last point; otherwise it goes round. */
  setPetMovePath(pathID: string, endCallBack?: () => void): void {
    const row = getPetPosConfig()[pathID];
    this.walk.stop();
    this.petPosId = pathID;
    if (!row?.cPos?.length) return log(row ? LOG.noPoints : LOG.noPosition, pathID);
    this.walk.setPath(row.cPos.map(([x, y]) => ({ x, y })));
    if (!this.petClothesID) this.walk.start(endCallBack);
  }

  randomPlayPetAni(aniList = this.kind?.cAni ?? []): void {
    if (!this.petClothesID && this.isAuto && aniList.length > 0) this.switchAni(pickOne(aniList));
  }

  /** Barks, acts and says something, unless the pet is busy or dressed. */
  react(): void {
    if (!this.isAuto || this.petClothesID) return;
    notify('PLAY_PET_LIVE');
    this.randomPlayPetAni();
    this.overlays.randomShowChatBox();
  }

  moveToPos(point: Point): void {
    this.centerPos = point;
    this.pos(point.x - FRAME.feetX, point.y - FRAME.feetY);
  }

  face(direction: number | undefined): boolean {
    const animations = this.kind?.cMoveAni ?? [];
    if (animations.length < 4) return false;
    if (direction !== undefined) this.switchAni(animations[direction]!, true);
    return true;
  }

  private start(posID: string): void {
    this.interval = 2 * ANI_FRAME_INTERVAL;
    this.size(FRAME.width, FRAME.height);
    this.hitArea = new HitRect(10, 50, FRAME.width - 20, FRAME.height - 50);
    this.rest();
    this.setPetMovePath(posID);
    this.on('complete', this, this.actionEnded);
    this.on('click', this, (touch) => touch.stopPropagation());
  }

  private rest(): void {
    this.switchAni(this.petClothesID ?? this.kind!.iDefault, true);
  }

  private actionEnded(): void {
    if (this.isAuto) return;
    this.rest();
    if (!this.petClothesID) this.walk.start();
  }
}

function log(textId: TextId, val0?: string | number): void {
  GameLogger.Log(GameLanguage.getFormatTextByTextID(textId, { val0 }));
}
