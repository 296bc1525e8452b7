/*
 * Lays out the log overlay on a page of 720 by 1280: a centred panel for the lines, and a box of
 * three text keys near the bottom right corner. Each `var` is the name by which the panel class
 * and its mediator reach the node, so a rename must be made there too.
 */
import type { PageLayout, PageNode } from '#engine';

export const path = 'ui.game/LogPanelUI';

/**
 * Builds one key, 55 high. The second row starts at 59, so it ends at 114, the height of the box.
 */
function key(name: string, text: string, place: { x: number; y: number; width: number }): PageNode {
  const style = {
    fontSize: 24,
    color: '#f3ebea',
    align: 'center',
    valign: 'middle',
    overflow: 'shrink',
  } as const;
  return { type: 'Label', props: { var: name, ...style, height: 55, ...place, text } };
}

/** Overlays every scene; touches outside its controls pass through. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [
    {
      type: 'Panel',
      props: {
        var: 'logPanel',
        width: 640,
        height: 998,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        centerY: 0,
        elasticBackTime: 150,
        elasticDistance: 50,
      },
    },
    {
      type: 'Box',
      props: { var: 'boxSettting', width: 289, height: 114, right: 2, bottom: 3 },
      child: [
        key('labDrag', 'Drag Enable', { x: 0, y: 0, width: 142 }),
        key('labAnchor', 'Anchor', { x: 147, y: 0, width: 142 }),
        key('labLogSwitch', 'switch log', { x: 0, y: 59, width: 289 }),
      ],
    },
  ],
} satisfies PageLayout;
