/** GLSL: the coverage around a point (in px), 0 to 1. The including shader must define `float alphaAt(vec2 point)`. */
export const HALO = `
float halo(vec2 point, float reach) {
  float near = 0.0;
  float all = 0.0;
  for (int ring = 1; ring <= 4; ring++) {
    float part = float(ring) / 4.0;
    float weight = 1.25 - part;
    for (int step = 0; step < 16; step++) {
      float angle = (float(step) + 0.5 * float(ring)) * 0.3926991;
      near += weight * alphaAt(point + vec2(cos(angle), sin(angle)) * reach * part);
      all += weight;
    }
  }
  return smoothstep(0.0, 0.4, near / all);
}`;
