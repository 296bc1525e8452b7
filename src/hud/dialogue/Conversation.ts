import type { DialogTrigger } from '#scene/view/ViewCommand';
import { renderText } from '#util/text/renderText';
import type { DialogRow } from './tables';

export const OPTIONS_TAG = ['A', 'B', 'C', 'D'] as const;
export type OptionTag = (typeof OPTIONS_TAG)[number];

const numberOf = (subId: string) => Number.parseInt(subId, 10);

/** The position in a running conversation. */
export class Conversation {
  subId: string;
  isFirstStep = true;
  private readonly subIds: string[];

  constructor(
    readonly trigger: DialogTrigger,
    readonly rows: Readonly<Record<string, DialogRow>>,
  ) {
    this.subIds = Object.keys(rows).sort((a, b) => numberOf(a) - numberOf(b) || (a < b ? -1 : 1));
    this.subId = this.subIds[0]!;
  }

  get row(): DialogRow {
    return this.rows[this.subId]!;
  }

  get text(): string {
    return renderText(this.row.cContent, this.trigger.meta);
  }

  get options(): string[] {
    const texts = OPTIONS_TAG.flatMap((tag) => this.row[`iOption${tag}`] || []);
    return texts.map((text) => renderText(text, this.trigger.meta));
  }

  /** The text of the choice that led to this step, if any. */
  get chosenOption(): string | undefined {
    const [parent, tag] = this.subId.split('-') as [string, OptionTag?];
    return tag && this.rows[parent]?.[`iOption${tag}`];
  }

  /** Moves on to what follows the choice, or else to the next number. Returns false at the end. */
  advance(tag?: OptionTag): boolean {
    const branch = `${this.subId}-${tag}`;
    const next = branch in this.rows ? branch : this.subIds.find((id) => numberOf(id) > numberOf(this.subId));
    if (!next) return false;
    this.subId = next;
    this.isFirstStep = false;
    return true;
  }
}
