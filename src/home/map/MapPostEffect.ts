/*
 * Draws the ground and furniture into one render target and the area masks into another, then
 * shows the first through a colour filter, cut to the shape of the second. `update` drives this
 * and places the image at the camera's position. The targets, the mask shape and the filter are
 * made together and dropped together, when the mask layer is empty or the effect is destroyed.
 */
import { ColorFilter, Image, RenderTarget } from '#engine';
import type { HomeMapView } from './HomeMapView';

const BRIGHTNESS = 105 / 128;
const SATURATION = 97 / 128;

/** Redraws the visible part of the map darker and paler where the area-mask layer has content. Free while that is empty. */
export class MapPostEffect extends Image {
  private targets: { map: RenderTarget; mask: RenderTarget } | null = null;

  constructor(private readonly view: HomeMapView) {
    super();
    this.childName = 'map_render_texture';
    this.zOrder = 120;
    this.visible = view.areaMaskLayer.visible = false;
  }

  /** Runs whenever the camera has moved. Call it also after changing the area-mask layer. */
  update(): void {
    const { areaMaskLayer, furnitureLayer, tiledmap, camera } = this.view;
    this.visible = areaMaskLayer.children.length > 0;
    if (!this.visible) return this.clearPosEffect();
    // Sizes are in map units: at scale 0.5, a view 720 wide needs a target 1440 wide. Zooming
    // therefore also makes new targets.
    const { map, mask } = this.targetsOfSize(this.view.width / camera.scale, this.view.height / camera.scale);
    const { x, y } = camera.position;
    for (const target of [map, mask]) Object.assign(target, { left: x, top: y });
    this.pos(x, y);

    // The layer that holds this image is left out, or the effect would be drawn into its own
    // source.
    const ground = tiledmap.children.filter((layer) => !layer.contains(this));
    for (const [index, layer] of [...ground, furnitureLayer].entries()) map.draw(layer, index === 0);
    // The mask layer is shown just for this draw; otherwise its images would appear on the map
    // themselves.
    areaMaskLayer.visible = true;
    mask.draw(areaMaskLayer);
    areaMaskLayer.visible = false;
  }

  override destroy(): void {
    this.clearPosEffect();
    super.destroy();
  }

  /** The targets are reused until the viewport's size changes. */
  private targetsOfSize(width: number, height: number): { map: RenderTarget; mask: RenderTarget } {
    if (this.targets?.map.width === width && this.targets.map.height === height) return this.targets;
    this.clearPosEffect();
    this.targets = { map: new RenderTarget(width, height), mask: new RenderTarget(width, height) };
    const shape = new Image();
    shape.showTexture(this.targets.mask.texture);
    this.showTexture(this.targets.map.texture);
    this.mask = shape;
    const darken = new ColorFilter().setScale(BRIGHTNESS, BRIGHTNESS, BRIGHTNESS, 1);
    this.filters = [new ColorFilter().setSaturation(SATURATION).preConcat(darken)];
    return this.targets;
  }

  private clearPosEffect(): void {
    if (!this.targets) return;
    this.mask?.destroy();
    this.showTexture(null);
    this.targets.map.destroy();
    this.targets.mask.destroy();
    this.targets = null;
  }
}
