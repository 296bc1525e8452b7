import { MainInfoView } from '#board/hud/MainInfoView';
import { NCMainInfoView } from '#board/newCrown/hud/NCMainInfoView';
import { GameUIView } from '#board/wheel/GameUIView';
import { getRunningScene } from '#core/scene/currentScene';
import { PetBreedCenterView } from '#dogs/breeding/hub/PetBreedCenterView';
import { type Node, stage, View } from '#engine';
import { drawOrder } from '#engine/display/arrange';
import { HomeControlView } from '#home/controlBar/HomeControlView';
import { HomeMapView } from '#home/map/HomeMapView';
import { HomeUserBtnUIView } from '#home/overlay/HomeUserBtnUIView';
import { MainControlView } from '#hud/control/MainControlView';
import { UserInfoView } from '#hud/widgets';
import { PlayerProxy } from '#player/PlayerProxy';
import { RollScreenMsgView } from '#social/banner/RollScreenMsgView';
import { MessageTipsView } from '#social/messageTips/MessageTipsView';
import { pathOf, touchTargets } from '../touchTargets';

/** What belongs to a scene, as opposed to the pages that open over it. */
const SCENE_PARTS = [
  GameUIView,
  HomeControlView,
  HomeMapView,
  HomeUserBtnUIView,
  MainControlView,
  MainInfoView,
  MessageTipsView,
  PetBreedCenterView,
  RollScreenMsgView,
  UserInfoView,
];

/** The topmost page over the scene that takes touches. */
export function topPage(): Node | undefined {
  const scene = getRunningScene();
  const nodes = drawOrder(stage).flatMap((node) => (node === scene ? drawOrder(node) : [node]));
  return nodes.findLast((node) => isPage(node) && touchTargets(node).length > 0);
}

function isPage(node: Node): boolean {
  // The level board's HUD has pop-ups of its own.
  if (node instanceof NCMainInfoView) return node.boxSuccess.visible || node.boxSuccess01.visible;
  return node instanceof View && !SCENE_PARTS.some((Part) => node instanceof Part);
}

/** The visible part of the running scene that has this class. */
export function sceneView<T extends Node>(Class: abstract new (...args: never[]) => T): T | undefined {
  return getRunningScene()?.children.find((child): child is T => child instanceof Class && child.visible);
}

/** How much of an item the counters and price tags show the player to have. */
export const held = (type: number): number => PlayerProxy.getCurPlayerProxy().bag.getItemAmount(type);

export const describeScreen = (): string =>
  `[${touchTargets()
    .map(({ node }) => pathOf(node))
    .join(', ')}]`;
