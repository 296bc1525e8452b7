/*
 * Holds the shader sources for an image with a pulsing outline and builds one shared program from
 * them on first use. The vertex stage passes on the untransformed position, so the fragment stage
 * measures the image and its border in local units.
 */
import { GlProgram } from 'pixi.js';
import { HALO } from './halo';

const VERTEX = `
in vec2 aPosition;
in vec2 aUV;
out vec2 vPosition;

uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform mat3 uTransformMatrix;

void main() {
  vPosition = aPosition;
  mat3 toScreen = uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix;
  gl_Position = vec4((toScreen * vec3(aPosition, 1.0)).xy, 0.0, 1.0);
}`;

/**
 * The image starts `border` units inside the quad: with a border of 10, position (10, 10) is its
 * corner. `pulse` swings between `fadeAlpha` and 1, starting at 1 when `time` is 0. The factor
 * `1.0 - image.a` keeps the glow out of opaque pixels.
 */
const FRAGMENT = `
in vec2 vPosition;
out vec4 finalColor;

uniform sampler2D textureHost;
uniform vec2 resolution;
uniform vec4 uvOffset;
uniform vec4 uvFrame;
uniform vec4 uColor;
uniform vec3 lightColor;
uniform float border;
uniform float time;
uniform float speed;
uniform float fadeAlpha;

// The image is in an atlas: don't sample its neighbours. With mipmaps, be as sharp as the batch shader.
vec4 colorAt(vec2 point) {
  vec2 uv = uvOffset.xy + point / resolution * uvOffset.zw;
  vec2 inside = step(uvFrame.xy, uv) * step(uv, uvFrame.zw);
  return texture(textureHost, uv, -1.0) * inside.x * inside.y;
}

float alphaAt(vec2 point) {
  return colorAt(point).a;
}
${HALO}

void main() {
  vec2 point = vPosition - border;
  vec4 image = colorAt(point);
  float pulse = mix(fadeAlpha, 1.0, 0.5 + 0.5 * cos(time * speed));
  float outline = halo(point, border * 0.6) * (1.0 - image.a) * pulse;
  finalColor = (image + vec4(lightColor, 1.0) * outline) * uColor;
}`;

let program: GlProgram | undefined;

/** The program that draws an image with a glowing outline; all outline sprites share it. */
export function outlineProgram(): GlProgram {
  program ??= GlProgram.from({ vertex: VERTEX, fragment: FRAGMENT, name: 'outline' });
  return program;
}
