import { instanceViewChildComponentEx, type Node, type Point } from '#engine';

/** A row of copies of a page's template, such as knives or dots. Each has a child "light" that shows while it is lit. */
export class Marks {
  readonly items: Node[] = [];

  /** `step` is the offset from one mark to the next. */
  constructor(
    private readonly row: Node,
    private readonly template: { page: string; name: string },
    private readonly step: Point,
  ) {}

  /** Shows `count` marks, and lights the first `lit` of them. */
  show(lit: number, count: number): void {
    const { items, template, step } = this;
    for (const mark of items.splice(count)) mark.destroy();
    while (items.length < count) {
      const mark = instanceViewChildComponentEx(template.page, template.name)!;
      mark.pos(step.x * items.length, step.y * items.length).visible = true;
      items.push(this.row.addChild(mark));
    }
    for (const [i, mark] of items.entries()) mark.getChildByName('light')!.visible = i < lit;
  }
}
