import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { badge, move, type Piece, tabs, timeline } from '#ui/kit';
import { chatAssets, chatTemplates } from './chat/layout';
import { chatTab, emotionTimeline } from './layout/chat';
import { cloudTimeline, friendTimelines, house, stamp, stampTimeline } from './layout/house';
import { ROOM } from './layout/sizes';

export const path = 'game/union/Center';
/** Also what the hall shows, which is built later. */
export const assets = [...chatAssets, 'game/union.atlas', 'game/dress.atlas', 'game/effect.atlas'];

const TABS = [14, 15, 16];

/** A tab of its own, since the battles' tab may be missing. Code shares the width among those that are there. */
function tab(index: number, name: string, label: Words): Piece {
  const dot = badge({ name: 'red', width: 32, height: 32, right: 4, top: -8, visible: false });
  const [button] = tabs({ width: 200 }, { var: name, label }).child!;
  return { ...button!, props: { ...button!.props, x: ROOM.x + index * 212, y: 346 }, compId: TABS[index], child: [dot] } as Piece;
}

const hop = (name: string, id: number) => timeline(name, { [id]: { y: move(346, [5, 338, 'quadOut'], [12, 346, 'quadIn']) } });

/** The family's house. Its members meet in it, and see what they have achieved together. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    ...house,
    tab(0, 'tagChat', { cn: '聊天', en: 'Chat' }),
    tab(1, 'tagHall', { cn: '小区大厅', en: 'Our Home' }),
    tab(2, 'tagBattle', { cn: '比拼', en: 'Battle' }),
    chatTab,
    { type: 'Box', props: { var: 'boxHall', ...ROOM, visible: false } },
    { type: 'Box', props: { var: 'boxBattle', ...ROOM, visible: false } },
    stamp,
    ...chatTemplates,
  ],
  animations: [
    ...friendTimelines,
    cloudTimeline,
    stampTimeline,
    emotionTimeline,
    hop('switch1', TABS[0]!),
    hop('switch2', TABS[1]!),
    hop('switch3', TABS[2]!),
  ],
} satisfies PageLayout<Words>;
