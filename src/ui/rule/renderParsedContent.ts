import { type Box, instanceViewChildComponentEx, type Label, type Panel, RichText } from '#engine';
import { colors } from '../kit/colors';

/** One part of a configured text: rich text or a title. */
export interface ParsedContent {
  type: 'rich_text' | 'announce_main' | (string & {});
  content: string;
}

/** The gap below each type of part. */
const GAPS: Readonly<Record<string, number>> = { rich_text: 10, announce_main: 20 };
const INSET = 40;
/** The minimum height of a text window. */
const LOWEST = 560;
const BELOW = 16;

/** Appends the parts to a panel. Texts are `narrower` units less wide than the panel. Unknown types are skipped. */
export function renderParsedContent(panel: Panel, content: readonly ParsedContent[], narrower = 60): void {
  let gap = 0;
  for (const { type, content: text } of content) {
    const y = panel.contentHeight + gap;
    if (type === 'rich_text') addText(panel, text, y, panel.width - narrower);
    else if (type === 'announce_main') addTitle(panel, text, y);
    gap = GAPS[type] ?? gap;
  }
  panel.refresh();
}

/** Fits a window's height to its panel's content, within limits. Longer content scrolls. */
export function fitWindow(frame: Box, panel: Panel, highest: number): void {
  const needed = frame.height - panel.height + panel.contentHeight + BELOW;
  frame.height = Math.round(Math.min(highest, Math.max(LOWEST, needed)));
}

function addText(panel: Panel, html: string, y: number, width: number): void {
  const text = Object.assign(new RichText(), {
    fontSize: 26,
    color: colors.text,
    leading: 10,
    valign: 'middle',
  });
  text.width = width;
  text.html = html;
  panel.addChild(text.pos(INSET, y));
}

function addTitle(panel: Panel, title: string, y: number): void {
  const bar = instanceViewChildComponentEx('game/Announcement1', 'boxAnnounceMain');
  if (!bar) return;
  const label = bar.getChildByName<Label>('title');
  if (label) label.text = title;
  panel.addChild(bar.pos(0, y));
}
