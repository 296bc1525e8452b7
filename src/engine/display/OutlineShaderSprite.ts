import { Mesh, MeshGeometry, Shader, type Texture } from 'pixi.js';
import { clock } from '../kernel/Clock';
import { drawing } from './drawing';
import { Node } from './Node';
import { outlineProgram } from './OutlineShader';

/** Room for the outline around the image. */
const BORDER = 20;

/** The triangles of the border around the image, then those of the image. */
const INDICES = [
  4, 5, 11, 11, 5, 10, 5, 6, 0, 0, 6, 1, 6, 7, 9, 9, 7, 8, 3, 2, 10, 10, 2, 9, 0, 1, 3, 3, 1, 2,
];

/** The uniforms of the outline shader. */
export class OutlineShaderValue {
  readonly timeStart = clock.now / 1000;
  /** Seconds since the start; paused while the glow is off. */
  time = 0;
  speed = 4;
  fadeAlpha = 0.3;
  enableGlow = true;
  border = 0;
  textureHost: Texture | null = null;
  resolution: [width: number, height: number] = [0, 0];
  /** The image's rectangle in its atlas, in UV coordinates. */
  uvOffset: [u: number, v: number, width: number, height: number] = [0, 0, 0, 0];
  lightColor: [r: number, g: number, b: number] = [0, 0, 0];

  refresh(): void {
    if (this.enableGlow) this.time = clock.now / 1000 - this.timeStart;
  }
}

/** Draws an image with a coloured outline that pulses along its shape. */
export class OutlineShaderSprite extends Node {
  readonly shaderValue = new OutlineShaderValue();
  /** Four numbers per vertex: x, y, u, v. */
  vertices = new Float32Array(0);
  indices = new Uint16Array(0);
  private mesh: Mesh<MeshGeometry, Shader> | null = null;

  override destroy(): void {
    this.freeMesh();
    super.destroy();
  }

  /** The number of indices drawn. */
  get iNum(): number {
    return this.indices.length;
  }

  /** Builds the mesh for a texture, 20 px larger on every side. */
  init(
    texture: Texture,
    width = 0,
    height = 0,
    vertices?: ArrayLike<number>,
    indices?: ArrayLike<number>,
  ): void {
    const { uvs, orig, trim, frame } = texture;
    const w = width || orig.width;
    const h = height || orig.height;
    this.vertices = Float32Array.from(vertices ?? corners(texture, w, h));
    this.indices = Uint16Array.from(indices ?? INDICES);
    // Trimmed edges count as a part of the image.
    const scaleU = (uvs.x2 - uvs.x0) / frame.width;
    const scaleV = (uvs.y2 - uvs.y0) / frame.height;
    Object.assign(this.shaderValue, {
      textureHost: texture,
      border: BORDER,
      resolution: [w, h],
      uvOffset: [
        uvs.x0 - (trim?.x ?? 0) * scaleU,
        uvs.y0 - (trim?.y ?? 0) * scaleV,
        orig.width * scaleU,
        orig.height * scaleV,
      ],
    });
    this.size(w + 2 * BORDER, h + 2 * BORDER);
    if (drawing.renderer) this.showMesh(texture);
    clock.frameLoop(1, this, this.refresh);
    this.refresh();
  }

  set glowSpeed(value: number) {
    this.shaderValue.speed = value;
  }

  set fadeAlpha(value: number) {
    this.shaderValue.fadeAlpha = value;
  }

  set enableGlow(value: boolean) {
    this.shaderValue.enableGlow = value;
  }

  /** "#" and six lower-case hexadecimal digits. */
  set lightColor(value: string) {
    if (!/^#[0-9a-f]{6}$/.test(value)) {
      console.error(`invalid color string ${value}`);
      return;
    }
    const color = Number.parseInt(value.slice(1), 16);
    this.setLightColor(color >> 16, (color >> 8) & 255, color & 255);
  }

  /** Channels from 0 to 1, or to 255 when one of them is above 1. */
  setLightColor(r: number, g: number, b: number): void {
    const scale = r > 1 || g > 1 || b > 1 ? 255 : 1;
    this.shaderValue.lightColor = [r / scale, g / scale, b / scale];
  }

  private showMesh(texture: Texture): void {
    const { vertices, indices } = this;
    const positions = new Float32Array(vertices.length / 2);
    const uvs = new Float32Array(vertices.length / 2);
    for (let i = 0; i < positions.length; i += 2) {
      positions.set(vertices.subarray(i * 2, i * 2 + 2), i);
      uvs.set(vertices.subarray(i * 2 + 2, i * 2 + 4), i);
    }
    const number = { value: 0, type: 'f32' } as const;
    const shader = new Shader({
      glProgram: outlineProgram(),
      resources: {
        textureHost: texture.source,
        outline: {
          resolution: { value: new Float32Array(2), type: 'vec2<f32>' },
          uvOffset: { value: new Float32Array(4), type: 'vec4<f32>' },
          uvFrame: {
            value: new Float32Array([texture.uvs.x0, texture.uvs.y0, texture.uvs.x2, texture.uvs.y2]),
            type: 'vec4<f32>',
          },
          lightColor: { value: new Float32Array(3), type: 'vec3<f32>' },
          border: { ...number },
          time: { ...number },
          speed: { ...number },
          fadeAlpha: { ...number },
        },
      },
    });
    const geometry = new MeshGeometry({ positions, uvs, indices: Uint32Array.from(indices) });
    this.freeMesh();
    this.mesh = this.display.addChild(new Mesh({ geometry, shader }));
  }

  /** A mesh leaves its geometry and its shader behind, which would hold the texture. */
  private freeMesh(): void {
    if (!this.mesh) return;
    const { geometry, shader } = this.mesh;
    this.mesh.destroy();
    this.mesh = null;
    geometry.destroy(true);
    shader?.destroy();
  }

  private refresh(): void {
    const value = this.shaderValue;
    value.refresh();
    if (!this.mesh?.shader) return;
    const { resolution, uvOffset, lightColor, border, time, speed, fadeAlpha } = value;
    Object.assign(this.mesh.shader.resources.outline.uniforms, {
      resolution,
      uvOffset,
      lightColor,
      border,
      time,
      speed,
      fadeAlpha,
    });
  }
}

/** The vertices (position and UV) of the image, then of the border around it, clockwise from the top left. */
function corners({ uvs }: Texture, w: number, h: number): number[] {
  const [left, right, top, bottom] = [BORDER, BORDER + w, BORDER, BORDER + h];
  const [width, height] = [w + 2 * BORDER, h + 2 * BORDER];
  const image = [
    [left, top, uvs.x0, uvs.y0],
    [right, top, uvs.x1, uvs.y1],
    [right, bottom, uvs.x2, uvs.y2],
    [left, bottom, uvs.x3, uvs.y3],
  ];
  const frame = [
    [0, 0],
    [left, 0],
    [right, 0],
    [width, 0],
    [width, height],
    [right, height],
    [left, height],
    [0, height],
  ].map(([x, y]) => [x!, y!, 0, 0]);
  return [...image, ...frame].flat();
}
