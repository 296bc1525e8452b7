import { FrameAnimation, getRes, loadOne, type Node, type Point, type Timeline } from '#engine';
import { ResManager } from '../ResManager';
import { type AniDocument, AniToTimeLine2 } from './AniToTimeLine2';

/** The atlas of lights, confetti and sparks. */
export const EFFECT_ATLAS = 'game/effect.atlas';

/** Builds timelines for existing nodes from animation files. The caller owns the returned timeline. */
export class AniProxy {
  /** Furniture animations on the home map. */
  static readonly HOME_SCENE_ANI_URL = 'ani/homeExtra.ani';
  /** Furniture animations by type of place. */
  static readonly HOME_SCENE_NEW_ANI_URL = 'ani/homeExtra1.ani';
  /** How wheels turn: an animation for each rule. */
  static readonly DONUT_ROTATE_RULE_ANI = 'ani/donutRotateRule.ani';
  static readonly TIPS_ANI_URL = 'ani/tips.ani';

  /** Returns an animation file. If it isn't loaded yet, starts loading it and returns null. */
  static getAniData(url: string): AniDocument | null {
    const document = getRes(url);
    if (document) return document;
    loadOne(url, AniProxy, () => {}, { type: 'json' });
    return null;
  }

  /** Returns the timeline of one node in a file, or an idle half-second timeline if the file isn't loaded yet. */
  static getTimeLineFromAni(target: Node, url: string, aniName: string, nodePath: string): Timeline | null {
    return AniToTimeLine2.getTimeLine(target, aniName, nodePath, AniProxy.getAniData(url));
  }

  static getHomeSceneAniTimeline(
    target: Node,
    aniName: string,
    nodePath: string,
    file = AniProxy.HOME_SCENE_ANI_URL,
  ): Timeline | null {
    return AniProxy.getTimeLineFromAni(target, ResManager.getResDir(file), aniName, nodePath);
  }

  static getTurntableRotateAniTimeline(target: Node, aniName: string, nodePath: string): Timeline | null {
    const url = ResManager.getResDir(AniProxy.DONUT_ROTATE_RULE_ANI);
    return AniProxy.getTimeLineFromAni(target, url, aniName, nodePath);
  }

  static getTipsAniTimeLine(target: Node, aniName: string, nodePath: string): Timeline | null {
    const url = ResManager.getResDir(AniProxy.TIPS_ANI_URL);
    return AniProxy.getTimeLineFromAni(target, url, aniName, nodePath);
  }

  /** Fires confetti from the upper corners of a node, or from two points on it. */
  static playLiHua(
    parent: Node,
    left: Point = { x: 0, y: 0 },
    right: Point = { x: parent.width, y: 0 },
  ): void {
    if (parent.destroyed) return;
    playOnce(parent, 'ani/lihuaLeft.ani', left);
    playOnce(parent, 'ani/lihuaRight.ani', right);
  }
}

function playOnce(parent: Node, file: string, { x, y }: Point): void {
  const animation = parent.addChild(new FrameAnimation());
  const end = () => animation.destroy();
  animation.pos(x, y);
  animation.once('complete', animation, end);
  const loaded = (ok: boolean) => (ok ? animation.play() : end());
  animation.load(ResManager.getResDir(file), animation, loaded, EFFECT_ATLAS);
}
