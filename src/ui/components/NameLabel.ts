import { clock, Label, registerKind } from '#engine';
import { TextUtils } from '#util/text/TextUtils';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.NameLabel': NameLabel;
  }
}

/** A name that is truncated when too long, and can be placed directly after another node. */
export class NameLabel extends Label {
  /** How many Chinese characters fit, or twice as many letters; undefined for any length. */
  maxLength: number | undefined;
  /** The suffix of a truncated name. */
  override tag = '...';
  /** When `direct` is "right": the name of the sibling node to follow, and the gap to it. */
  relativeTarget = '';
  direct = '';
  offset = 0;

  override get text(): string {
    return super.text;
  }
  override set text(value: string | number) {
    super.text = this.cut(String(value ?? ''));
    if (this.relativeTarget && this.direct === 'right') clock.callLater(this, this.follow);
  }

  private cut(name: string): string {
    const { maxLength, tag } = this;
    if (maxLength === undefined || TextUtils.flexibleTextLength(name) <= 2 * maxLength) return name;
    return TextUtils.cutTextLength(name, maxLength) + tag;
  }

  private follow(): void {
    const target = this.parent?.getChildByName(this.relativeTarget);
    if (!target) return;
    const right = target.x + (target.width - target.pivotX) * target.scaleX;
    this.x = right + this.offset + this.pivotX;
  }
}

registerKind('uibehavior.NameLabel', NameLabel);
