import type { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { DialogRow } from '#hud/dialogue/tables';
import { GuideHand } from '#hud/guide/enums';
import type { GuideTaskRow } from '#hud/guide/guideTasks';
import { type Bust, bustId } from './cast';
import type { Words, Written } from './Words';

/** A step of a conversation, and the step that follows each of its answers. */
export interface Line {
  row: Written<DialogRow>;
  replies?: readonly (Line | undefined)[];
}

interface Step {
  /** The `nodeName` of the guide node that the finger points at. */
  node: string;
  /** `click` by default. Use `press` for a button that leaves the scene, and `none` for a step that only speaks. */
  hand?: 'click' | 'press' | 'none';
  before?: readonly Line[];
  after?: readonly Line[];
}

interface Tutorial {
  /** Steps by guide id, grouped by main id. When several guides could start, the lowest main id goes first. */
  guides?: Readonly<Record<number, Readonly<Record<number, Step>>>>;
  /** Conversations that features start by their id. */
  dialogues?: Readonly<Record<number, readonly Line[]>>;
}

const TAGS = ['A', 'B', 'C'] as const;
const HANDS = { none: GuideHand.NONE, click: GuideHand.CLICK, press: GuideHand.PRESS };

export function say(bust: Bust, cn: string, en: string): Line {
  const cMusic = bust.endsWith('_laughing') ? 'smile' : bust.endsWith('_sad') ? 'sad' : '';
  return { row: { cContent: { cn, en }, iPlayType: 1, iBgMask: 1, cMusic, iBustId: bustId(bust) } };
}

type Answer = readonly [cn: string, en: string, reply?: Line];

/** A line with two or three answers. */
export function ask({ row }: Line, ...answers: [Answer, Answer, Answer?]): Line {
  const given = answers as Answer[];
  const options = given.map(([cn, en], i): [string, Words] => [`iOption${TAGS[i]}`, { cn, en }]);
  return { row: { ...row, ...Object.fromEntries(options) }, replies: given.map(([, , reply]) => reply) };
}

/** A line of an item dialogue. */
export function present(item: ITEM_PROP_TYPE, cn: string, en: string): Line {
  return {
    row: { cContent: { cn, en }, iPlayType: 1, iBgMask: 1, cMusic: '', iBustId: 0, iDialogueType: item },
  };
}

/** Leaves the scene undimmed during these lines, when they are about something in it. */
export const inView = (...lines: Line[]): Line[] =>
  lines.map((line) => ({ ...line, row: { ...line.row, iBgMask: 0 } }));

/** Like `inView`, for lines about something at the bottom of the scene, where the bubble would cover it. */
export const aboveView = (...lines: Line[]): Line[] =>
  inView(...lines).map((line) => ({ ...line, row: { ...line.row, iLift: 400 } }));

/** Builds the guide and dialogue tables. Features spread the result into their tables. */
export function tutorial({ guides = {}, dialogues = {} }: Tutorial) {
  const conversations = { ...dialogues };
  const keep = (id: number, lines?: readonly Line[]): number => {
    if (lines) conversations[id] = lines;
    return lines ? id : 0;
  };
  const tasks: Record<string, GuideTaskRow> = {};
  for (const [mainId, steps] of Object.entries(guides)) {
    for (const [id, { node, hand = 'click', before, after }] of Object.entries(steps)) {
      tasks[id] = {
        iGuideId: Number(id),
        iMainId: Number(mainId),
        iPriority: Number(mainId),
        cNodeName: node,
        iHand: HANDS[hand],
        iPreDialogId: keep(Number(`${id}1`), before),
        iPostDialogId: keep(Number(`${id}2`), after),
      };
    }
  }
  const rows = Object.entries(conversations).map(([id, lines]) => [
    id,
    Object.fromEntries(lines.flatMap((line, i) => rowsOf(`${i + 1}`, line))),
  ]);
  return { 'guide/task': tasks, 'dialog/dialog': Object.fromEntries(rows) };
}

function rowsOf(subId: string, { row, replies = [] }: Line): [string, Written<DialogRow>][] {
  return [
    [subId, row],
    ...replies.flatMap((reply, i) => (reply ? rowsOf(`${subId}-${TAGS[i]}`, reply) : [])),
  ];
}
