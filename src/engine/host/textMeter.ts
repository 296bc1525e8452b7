/** Measures text on a canvas that is created on first use. */
export function textMeter(createCanvas: () => HTMLCanvasElement): (text: string, font: string) => number {
  let drawing: CanvasRenderingContext2D | null | undefined;
  return (text, font) => {
    drawing ??= createCanvas().getContext('2d');
    if (!drawing) return 0;
    if (drawing.font !== font) drawing.font = font;
    return drawing.measureText(text).width;
  };
}
