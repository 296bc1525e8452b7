import './host/globals';
import './text/fontFiles';

export { VERSION as engineVersion } from 'pixi.js';

export { type AppOptions, app, startApp } from './App';
export { type CaptureOptions, captureStage, captureToFile } from './app/capture';
export { type FrameRate, frames } from './app/frames';
export { type ScreenMode, screen } from './app/screen';
export { statistics } from './app/statistics';
export { hideStatistics, showStatistics } from './app/statisticsOverlay';
export { CanvasImage } from './display/CanvasImage';
export { type Constraints, place } from './display/constraints';
export { DrawableCanvas, DrawableCanvasEvent } from './display/DrawableCanvas';
export { FrameAnimation } from './display/FrameAnimation';
export { ColorFilter, type ColorRows, Filter } from './display/filters';
export { GlowFilter } from './display/GlowFilter';
export { Graphics, type Paint } from './display/Graphics';
export { Image } from './display/Image';
export type { BlendMode, CacheMode } from './display/Looks';
export { type HitArea, Node, type Point } from './display/Node';
export { OutlineShaderSprite, OutlineShaderValue } from './display/OutlineShaderSprite';
export { RenderTarget } from './display/RenderTarget';
export { type Part, Shard } from './display/Shard';
export { TiledMap } from './display/TiledMap';
export type { AudioOutput, SoundData, Voice } from './host/AudioOutput';
export { type Device, device, isDesktopBrowser } from './host/device';
export {
  type FileHints,
  type Host,
  type HostImage,
  type HostPointer,
  type HttpRequest,
  type HttpResponse,
  host,
  useHost,
} from './host/Host';
export { type HttpOptions, type HttpResult, httpGet, httpPost } from './host/http';
export { storage } from './host/storage';
export type { TextEditOptions, TextEditor } from './host/TextEditor';
export { textMeter } from './host/textMeter';
export { followsTap, isTapPending, runForTap, waitForTap } from './input/afterTap';
export { type ClickRules, holdClicks, isHeld } from './input/clicks';
export { HitAreaWithHole, HitRect } from './input/hitAreas';
export { chainOf, hitTest } from './input/hitTest';
export { repeatWhileHeld } from './input/hold';
export { pointer } from './input/pointer';
export { Touch } from './input/Touch';
export { type Clock, clock, FRAME_MS } from './kernel/Clock';
export { EventDispatcher } from './kernel/EventDispatcher';
export type { Events } from './kernel/Events';
export { guard, nameOf, onError, reportError, stackOf } from './kernel/errors';
export { Handler } from './kernel/Handler';
export { type Claim, claimCount, disown, isEnded, own, release } from './kernel/ownership';
export { buildNode, type TemplateOwner } from './layout/build';
export {
  cloneUIElment,
  cloneUIElmentEx,
  instanceViewChildComponent,
  instanceViewChildComponentEx,
} from './layout/copies';
export { type Components, type Kind, registerKind } from './layout/kinds';
export type { Keyframe, Layout, LayoutAnimation, LayoutNode } from './layout/Layout';
export { hasLayouts, layoutOf, useLayouts } from './layout/layouts';
export type { ListOf, Named, PartOf, RowOf } from './layout/Named';
export type { PageLayout, PageNode } from './layout/PageLayout';
export { prepareLayout } from './layout/recipe';
export { resetToLayout } from './layout/reset';
export { View } from './layout/View';
export { isImageType, loadTypeOf } from './load/fileTypes';
export { formatUrl, urls } from './load/formatUrl';
export { type ImageResource, imageOf, RESIDENT } from './load/ImageResource';
export type { LoadOptions } from './load/Loader';
export { type LoadRequest, loadAll, loader, loadOne, loadUntilDone } from './load/load';
export { isMemeryNotEnough, resourceManager } from './load/ResourceManager';
export {
  addCommonGroup,
  clearAllRes,
  clearRes,
  clearResByGroup,
  clearTextureRes,
  getRes,
  isCommonRes,
  setGroup,
} from './load/resources';
export { cacheSmallFiles } from './load/smallFiles';
export { getTexture, holdTexture, requestTexture, type Texture, type TextureOptions } from './load/textures';
export { hasUploads } from './load/uploads';
export { type EaseName, eases } from './motion/eases';
export type { Changes } from './motion/Steps';
export { ANI_FRAME_INTERVAL, type Direction, Timeline } from './motion/Timeline';
export { tween } from './motion/tween';
export { Body, type BodyOptions, type CollisionFilter, type Look } from './physics/Body';
export { BodyGroup } from './physics/BodyGroup';
export { type Contact, PhysicsWorld } from './physics/PhysicsWorld';
export { DESIGN_HEIGHT, DESIGN_WIDTH, stage } from './Stage';
export { SoundChannel } from './sound/SoundChannel';
export { soundManager } from './sound/SoundManager';
export {
  type BitmapFont,
  type Glyph,
  getBitmapFont,
  registerBitmapFont,
  unregisterBitmapFont,
} from './text/bitmapFonts';
export { fontsChanged } from './text/fontChanges';
export { Label, type Overflow } from './text/Label';
export { RichText } from './text/RichText';
export type { VerticalAlign } from './text/StyledText';
export type { Align } from './text/TextBlock';
export { forceFont, warmUpFont } from './text/TextStyle';
export { textTextures } from './text/TextTextures';
export { Box } from './widgets/Box';
export { Button } from './widgets/Button';
export { ChoiceGroup } from './widgets/ChoiceGroup';
export { List } from './widgets/List';
export { Panel } from './widgets/Panel';
export { ProgressBar } from './widgets/ProgressBar';
export { ScrollBox } from './widgets/ScrollBox';
export { TextInput } from './widgets/TextInput';
