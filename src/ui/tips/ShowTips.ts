import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { WAITING_ORDER } from '#core/layers';
import { getRunningScene, isStaying } from '#core/scene/currentScene';
import {
  addCommonGroup,
  type Box,
  clock,
  instanceViewChildComponentEx,
  type Label,
  type Timeline,
} from '#engine';
import { AssetsLoader } from '#res/AssetsLoader';
import { AniProxy } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import { TextUtils } from '#util/text/TextUtils';

/** The background's padding, and the width at which text wraps. */
const MARGIN_X = 80;
const MARGIN_Y = 44;
const MAX_TEXT_WIDTH = 560;
/** When a tip has risen into place. */
const IN_PLACE_MS = 500;
/** A text with more letters than this stays longer, for each further letter. A Chinese character counts as two. */
const SHORT_TEXT = 20;
const MS_PER_LETTER = 80;
const LONGEST_PAUSE_MS = 2000;
/** How long a tip stays when its animation is broken. */
const STAND_BY_MS = 500;

/**
 * Shows a short toast over the current scene. Only one tip per key is visible at a time. `_fade` is ignored: a
 * tip stays for as long as its text takes to read.
 */
export function ShowTips(content?: unknown, keyname?: string | null, _fade?: number): void {
  if (!ResManager.hasCDN) return;
  const text = String(MessageTextTransUitl.checkString(content));
  const assets = ResManager.getResDir(['tips.atlas', AniProxy.TIPS_ANI_URL]);
  // Otherwise a low-end device would load them again for every tip.
  for (const asset of assets) addCommonGroup(asset);
  AssetsLoader.load(assets, ShowTips, () => floatTip(text, keyname ?? ''));
}

function floatTip(text: string, key: string): void {
  const scene = getRunningScene();
  // Leaving a scene cancels the load of the tip's files.
  if (!scene || !isStaying(scene) || (key && scene.getChildByName(key))) return;
  const tip = instanceViewChildComponentEx<Box>('game/Tips', 'tips');
  if (!tip) return;
  tip.zOrder = WAITING_ORDER;
  if (key) tip.childName = key;
  write(tip, text);
  scene.addChildToCenter(tip, false);
  const remove = () => {
    scene.autoRemoveChild(tip);
    tip.destroy();
  };
  const motion = AniProxy.getTipsAniTimeLine(tip, 'ani1', 'tips');
  if (!motion) return void clock.once(STAND_BY_MS, tip, remove);
  motion.once('complete', tip, remove).play();
  const longer = (TextUtils.flexibleTextLength(text) - SHORT_TEXT) * MS_PER_LETTER;
  if (longer > 0) clock.once(IN_PLACE_MS, tip, () => pause(motion, Math.min(longer, LONGEST_PAUSE_MS), tip));
}

function pause(motion: Timeline, time: number, owner: Box): void {
  motion.stop();
  clock.once(time, owner, () => motion.resume());
}

function write(tip: Box, text: string): void {
  const label = tip.getChildByName<Label>('tipLabel')!;
  label.text = text;
  if (label.textWidth > MAX_TEXT_WIDTH) {
    label.width = MAX_TEXT_WIDTH;
    label.wrap = true;
  }
  tip.size(
    Math.max(tip.width, label.textWidth + MARGIN_X),
    Math.max(tip.height, label.textHeight + MARGIN_Y),
  );
}
