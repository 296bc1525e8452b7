import './host/globals';

export { type AppOptions, app, fitStage, startApp } from './App';
export { type FrameRate, frames } from './app/frames';
export { type ScreenMode, screen, toStage } from './app/screen';
export { type Constraints, place } from './display/constraints';
export { type HitArea, Node, type Point } from './display/Node';
export { type Device, device } from './host/device';
export { type Host, type HostPointer, host, useHost } from './host/Host';
export type { TextEditOptions, TextEditor } from './host/TextEditor';
export { type Clock, clock, FRAME_MS } from './kernel/Clock';
export { EventDispatcher } from './kernel/EventDispatcher';
export type { Events } from './kernel/Events';
export { guard, nameOf, onError, reportError } from './kernel/errors';
export { Handler } from './kernel/Handler';
export { type Claim, claimCount, disown, isEnded, own, release } from './kernel/ownership';
export type { Keyframe, Layout, LayoutAnimation, LayoutNode } from './layout/Layout';
export { getTexture, holdTexture, requestTexture, type Texture, type TextureOptions } from './load/textures';
export { DESIGN_HEIGHT, DESIGN_WIDTH, stage } from './Stage';
