/*
 * Draws a coloured halo around whatever a node shows. The shader weakens the halo by each pixel's
 * own opacity before adding it, so opaque parts keep their colour. make hands it the colour and
 * the radius when it builds the PixiJS filter.
 */
import { Color, defaultFilterVert, GlProgram, Filter as PixiFilter } from 'pixi.js';
import { pageScale } from '../Stage';
import { Filter } from './filters';
import { HALO } from './halo';

const FRAGMENT = `
in vec2 vTextureCoord;
out vec4 finalColor;

uniform sampler2D uTexture;
uniform highp vec4 uInputSize;
uniform vec4 uInputClamp;
uniform vec3 uGlowColor;
uniform float uReach;

float alphaAt(vec2 point) {
  return texture(uTexture, clamp(point * uInputSize.zw, uInputClamp.xy, uInputClamp.zw)).a;
}
${HALO}

void main() {
  vec4 color = texture(uTexture, vTextureCoord);
  float glow = halo(vTextureCoord * uInputSize.xy, uReach) * (1.0 - color.a);
  finalColor = color + vec4(uGlowColor, 1.0) * glow;
}`;

/** A glow around the shape of a node. */
export class GlowFilter extends Filter {
  constructor(
    readonly color: string,
    /** The radius of the glow. */
    readonly blur: number,
  ) {
    super();
  }

  protected override make(): PixiFilter {
    // The shader measures in pixels, so a blur of 8 at a page scale of 1.5 reaches 12. The same
    // value pads the filter's area; without it the glow would be cut off at the node's bounds.
    const reach = this.blur * pageScale();
    const [r, g, b] = new Color(this.color).toArray();
    return new PixiFilter({
      glProgram: GlProgram.from({ vertex: defaultFilterVert, fragment: FRAGMENT, name: 'glow-filter' }),
      resources: {
        glow: {
          uGlowColor: { value: new Float32Array([r!, g!, b!]), type: 'vec3<f32>' },
          uReach: { value: reach, type: 'f32' },
        },
      },
      padding: reach,
    });
  }
}
