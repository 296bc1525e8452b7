import { ConstVal } from '#config/ConstVal';
import { Node, TiledMap, View } from '#engine';
import { flyCoins } from '#hud/currency/flyCoins';
import { DownloadRetry } from '#res/DownloadRetry';
import { RES_LOAD_PRIORITY, ResManager } from '#res/ResManager';
import { VexaMediator } from '#scene/VexaMediator';
import { HomeMapViewMediator } from './HomeMapViewMediator';
import { MapCamera } from './MapCamera';
import { MapDrag } from './MapDrag';
import { MapFurniture } from './MapFurniture';
import { MapMarkers } from './MapMarkers';
import { MapOutlines } from './MapOutlines';
import { MapPostEffect } from './MapPostEffect';
import { HOME_GROUP } from './mapImages';

declare module '#engine/kernel/Events' {
  interface Events {
    /** A home's map has loaded, and can be furnished. */
    EVENT_LOAD_MAP_COMPLETE: [];
  }
}

const DEFAULT_ZOOM = 0.9;

/** One house as a scrolling map. Whatever is added to its layers is placed in map units, and scrolls with it. */
export class HomeMapView extends View {
  readonly tiledmap = this.addChild(new TiledMap());
  readonly camera = new MapCamera(
    this.tiledmap,
    this,
    ConstVal('HOME_MAP_SCALE_FACTORY') || DEFAULT_ZOOM,
    () => this.postEffect.update(),
  );

  private readonly furnituremap = new Node();
  readonly furnitureLayer = this.addLayer('furnitureLayer', 100);
  /** The map is darkened where this layer has content. It is not drawn itself. */
  readonly areaMaskLayer = this.addLayer('areaMaskLayer', 150);
  readonly petLayer = this.addLayer('petLayer', 300);
  readonly operateBtnLayer = this.addLayer('operateBtnLayer', 500);

  readonly furniture = new MapFurniture(this.furnitureLayer);
  readonly markers = new MapMarkers(this.furnitureLayer, this.furniture);
  readonly outlines = new MapOutlines(this.furnitureLayer);
  readonly postEffect: MapPostEffect = this.furnituremap.addChild(new MapPostEffect(this));

  /** Starts the mediator, which loads the map. That may finish within this call. */
  init(): void {
    VexaMediator.registerViewMediator(this, HomeMapViewMediator);
  }

  /** Loads a map file, and tries again until it succeeds. */
  initMap(mapName: string): void {
    const options = { group: HOME_GROUP, priority: RES_LOAD_PRIORITY.house_map };
    const load = () => this.tiledmap.load(ResManager.getResDir(mapName), this, loaded, options);
    const retry = new DownloadRetry(this, load);
    const loaded = (ok: boolean) => {
      if (retry.check(ok)) this.completeHandler();
    };
    load();
  }

  /** Flies coins from something on the map to the currency bar. */
  playDogEventGoldFly(eventPet: Node): void {
    flyCoins(this, { from: eventPet, spread: [1.2, 1.2] });
  }

  override destroy(): void {
    // It has no parent until the map has loaded.
    this.furnituremap.destroy();
    super.destroy();
  }

  private completeHandler(): void {
    // What changes is cached apart from the ground. A cache for each layer would cost more draw calls than it saves.
    this.furnituremap.cacheAs = 'normal';
    (this.tiledmap.getChildByName('furnitureLayer') ?? this.tiledmap).addChild(this.furnituremap);
    this.on('resize', this, () => this.camera.fit());
    this.camera.fit();
    new MapDrag(this.camera, this);
    this.event('EVENT_LOAD_MAP_COMPLETE');
  }

  private addLayer(name: string, zOrder: number): Node {
    const layer = this.furnituremap.addChild(new Node());
    layer.childName = name;
    layer.zOrder = zOrder;
    return layer;
  }
}
