import { area, box, ellipse, line, outline, P, type Picture, type Point, picture, put, rounded, shade } from '../kit';
import { ornament, wear, weathered } from './finishes';

/** The colours and the finish that a piece of furniture is drawn in. */
export interface Look {
  /** Upholstery and paint: the colour that the player chooses. */
  readonly main: string;
  readonly trim: string;
  readonly wood: string;
  /** Faded, cracked and without its small props. */
  readonly worn?: boolean;
  /** The ornament of a furniture set. */
  readonly motif?: 'festival' | 'hearts';
}

/** Draws itself at the origin, back to front. It runs along x and faces y; round things are centred. */
export type Thing = (sketch: Sketch, look: Look) => void;

/** A rectangle on the floor. */
export type Footprint = readonly [x: number, y: number, w: number, d: number];
type Vector = readonly [x: number, y: number, z: number];

export const LINE = 3;
const MARGIN = 4;

/** The isometric view: x runs to the lower right, y to the lower left, z up. */
export const project = (x: number, y: number, z = 0): Point => [x - y, (x + y) / 2 - z];

/** A filled shape with the outline. */
export const shape = (d: string, fill: string, width = LINE): string => `<path d="${d}" fill="${fill}" ${outline(width)}/>`;

/** An isometric drawing in progress. It tracks its own bounds and the floor that it covers. */
export class Sketch {
  readonly footprints: Footprint[] = [];
  /** The corners of each part that has been drawn. */
  readonly parts: Point[][] = [];
  private svg = '';
  /** The corners of the part that is being drawn. */
  private points: Point[] = [];
  private origin: Vector = [0, 0, 0];
  private turned = false;

  constructor(
    private look: Look,
    ...things: readonly Thing[]
  ) {
    for (const thing of things) thing(this, look);
  }

  /** The picture's rectangle, relative to the origin. Its width is even, so that its centre is a whole number. */
  get bounds(): { x: number; y: number; w: number; h: number } {
    const points = this.parts.flat();
    const xs = points.map(([x]) => x);
    const ys = points.map(([, y]) => y);
    const x = Math.floor(Math.min(...xs)) - MARGIN;
    const y = Math.floor(Math.min(...ys)) - MARGIN;
    return { x, y, w: Math.ceil((Math.max(...xs) + MARGIN - x) / 2) * 2, h: Math.ceil(Math.max(...ys) + MARGIN - y) };
  }

  get picture(): Picture {
    const { x, y, w, h } = this.bounds;
    return picture(w, h, put(-x, -y, this.look.worn ? weathered(this.svg) : this.svg));
  }

  /** Draws a thing at a point; `turn` swaps its x and y, so that it faces the lower right. */
  place(x: number, y: number, z: number, thing: Thing, turn = false): void {
    const { origin, turned } = this;
    this.origin = this.world(x, y, z);
    this.turned = turned !== turn;
    thing(this, this.look);
    this.origin = origin;
    this.turned = turned;
  }

  /** Draws a small prop, which worn furniture lacks. */
  prop(x: number, y: number, z: number, thing: Thing): void {
    if (!this.look.worn) this.place(x, y, z, thing);
  }

  /** Draws a thing in other colours. */
  recolour(colours: Partial<Look>, thing: Thing): void {
    const { look } = this;
    this.look = { ...look, ...colours };
    thing(this, this.look);
    this.look = look;
  }

  /** Claims a rectangle of the floor and draws the shadow on it. */
  stand(x: number, y: number, w: number, d: number, r = 8): void {
    const [left, top, z] = this.world(x, y, 0);
    if (z === 0) this.footprints.push(this.turned ? [left, top, d, w] : [left, top, w, d]);
    this.top(x, y, 0, w + 8, d + 6, area(box(0, 0, w + 8, d + 6, r), P.ink, 0.18));
  }

  standRound(r: number): void {
    this.stand(-r, -r, r * 2, r * 2, r * 2);
  }

  /** A block with corners rounded by `r`. */
  box(x: number, y: number, z: number, w: number, d: number, h: number, colour: string, r = 3): void {
    const corners = (...list: Vector[]) =>
      rounded(
        list.map(([i, j, k]) => this.point(x + i * w, y + j * d, z + k * h)),
        r,
      );
    const hull = corners([0, 0, 1], [1, 0, 1], [1, 0, 0], [1, 1, 0], [0, 1, 0], [0, 1, 1]);
    const lit = this.turned ? corners([1, 0, 1], [1, 1, 1], [1, 1, 0], [1, 0, 0]) : corners([0, 1, 1], [1, 1, 1], [1, 1, 0], [0, 1, 0]);
    const top = corners([0, 0, 1], [1, 0, 1], [1, 1, 1], [0, 1, 1]);
    this.draw(area(hull, shade(colour, -0.2)) + area(lit, colour) + area(top, shade(colour, 0.28)) + line(hull, LINE));
    if (this.look.worn && w > 30 && h > 16) this.front(x, y + d, z, w, h, wear(w, h, x + z + d));
    else if (this.look.worn && w > 30 && d > 30) this.top(x, y, z + h, w, d, wear(w, d, x + z));
    else if (this.look.motif && colour === this.look.main && w > 30 && h > 16) this.front(x, y + d, z, w, h, ornament(this.look.motif, w, h));
  }

  /** An upright cylinder, or a cone where its upper radius differs. */
  drum(x: number, y: number, z: number, r: number, h: number, colour: string, upper = r): void {
    const [cx, cy] = this.point(x, y, z);
    const [a, b] = [r * Math.SQRT2, upper * Math.SQRT2];
    const top = cy - h;
    const body = `M${cx - b} ${top}L${cx - a} ${cy}A${a} ${a / 2} 0 0 0 ${cx + a} ${cy}L${cx + b} ${top}A${b} ${b / 2} 0 0 0 ${cx - b} ${top}Z`;
    const dark = `M${cx + b * 0.4} ${top}L${cx + a * 0.4} ${cy + a * 0.458}A${a} ${a / 2} 0 0 0 ${cx + a} ${cy}L${cx + b} ${top}Z`;
    this.span(cx, Math.max(a, b), top - b / 2, cy + a / 2);
    this.draw(area(body, colour) + area(dark, shade(colour, -0.18)) + area(ellipse(cx, top, b, b / 2), shade(colour, 0.28)) + line(body, LINE));
  }

  /** A flat polygon anywhere in space: roofs, sails, awnings. */
  face(corners: readonly Vector[], colour: string, width = LINE): void {
    this.draw(
      shape(
        rounded(
          corners.map((corner) => this.point(...corner)),
          2,
        ),
        colour,
        width,
      ),
    );
  }

  /** An outlined pole or rope. */
  rod(from: Vector, to: Vector, width: number, colour: string): void {
    const d = `M${this.point(...from)}L${this.point(...to)}`;
    this.draw(line(d, width + LINE * 1.6) + line(d, width, colour));
  }

  /** Lays a flat drawing of `w` by `h` on the plane through its top left, top right and bottom left corners. */
  plane(corner: Vector, right: Vector, below: Vector, w: number, h: number, svg: string): void {
    const [[x, y], [rx, ry], [bx, by]] = [this.point(...corner), this.point(...right), this.point(...below)];
    this.points.push([rx + bx - x, ry + by - y]);
    this.draw(`<g transform="matrix(${(rx - x) / w} ${(ry - y) / w} ${(bx - x) / h} ${(by - y) / h} ${x} ${y})">${svg}</g>`);
  }

  /** A flat drawing on an upright plane that faces y. */
  front(x: number, y: number, z: number, w: number, h: number, svg: string): void {
    this.plane([x, y, z + h], [x + w, y, z + h], [x, y, z], w, h, svg);
  }

  /** A flat drawing on a level plane. */
  top(x: number, y: number, z: number, w: number, d: number, svg: string): void {
    this.plane([x, y, z], [x + w, y, z], [x, y + d, z], w, d, svg);
  }

  /** A drawing that faces the viewer, with its origin at the middle of its foot. */
  sprite(x: number, y: number, z: number, w: number, h: number, svg: string): void {
    const [cx, cy] = this.point(x, y, z);
    this.span(cx, w / 2, cy - h, cy + 8);
    this.draw(put(cx, cy, svg));
  }

  private draw(svg: string): void {
    this.svg += svg;
    this.parts.push(this.points);
    this.points = [];
  }

  /** Adds the corners of an upright rectangle to the part. */
  private span(middle: number, halfWidth: number, top: number, bottom: number): void {
    for (const x of [middle - halfWidth, middle + halfWidth]) this.points.push([x, top], [x, bottom]);
  }

  private world(x: number, y: number, z: number): Vector {
    const [ox, oy, oz] = this.origin;
    return this.turned ? [ox + y, oy + x, oz + z] : [ox + x, oy + y, oz + z];
  }

  private point(x: number, y: number, z: number): Point {
    const point = project(...this.world(x, y, z));
    this.points.push(point);
    return point;
  }
}
