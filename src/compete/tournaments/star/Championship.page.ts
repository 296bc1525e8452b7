/*
 * Lays out a 680 by 1180 popup as plain data: a banner, a countdown plate, a reward track, a
 * scrolling ranking and a button area. One row builder serves both the list's cell and the
 * player's own row beneath it, so the two keep the same child names and one renderer can fill
 * either. The `var` names are the handles by which the view class reaches the nodes, so a rename
 * here has to be made there too. Both buttons share one box, and the final one starts hidden, so
 * they don't overlap before data arrives.
 */
import { banner, box, button, image, label, list, type Piece, panel, popup, rankedRow, slot, trackRow } from '#ui/kit';

export const path = 'game/championship/Championship';
export const bundle = 'Tournament';
export const assets = ['game/commonColorful.atlas', 'game/getprops.atlas', 'game/icons.atlas'];

/** A competitor. Only the best get a third reward, which takes the badge's place. */
const competitor = (props: { var?: string; x?: number; y?: number } = {}): Piece =>
  rankedRow(
    { width: 592, score: 'game/icons/star.png', rewards: 2, badge: true, ...props },
    slot({ name: 'boxItem3', x: 326, y: 9, scaleX: 0.62, scaleY: 0.62 }, {}, { fontSize: 32 }),
  );

/** The star tournament: a race for new stars. */
export default popup({
  width: 680,
  height: 1180,
  colour: 'blue',
  closeOnMask: true,
  close: { var: 'btnBack' },
  title: { cn: '星星赛', en: 'Star Cup' },
  child: [
    banner('game/championship/pages/race.png', { x: 6, y: 6 }),
    image(
      'game/common/plate.png',
      { x: 24, y: 210, width: 250, height: 44 },
      image('game/icons/clock.png', { x: 10, y: 5, width: 34, height: 34 }),
      label('number', '', { var: 'time', left: 50, right: 14, top: 4, height: 36, fontSize: 24, stroke: 5 }),
    ),
    trackRow({ var: 'boxProgress', x: 16, y: 276, width: 592 }),
    panel(
      { x: 10, y: 396, width: 604, height: 446 },
      list({ var: 'CompetitorList', x: 6, y: 10, width: 592, height: 426, elasticDistance: 40, elasticBackTime: 150 }, competitor()),
    ),
    competitor({ var: 'MyCell', x: 16, y: 852 }),
    box(
      { x: 152, y: 968, width: 320, height: 96 },
      {
        type: 'uibehavior.GuideBox',
        props: { nodeName: 'guide_earn_stars', width: 320, height: 96 },
        child: [button('primary', '', { var: 'btnGetStar', width: 320 })],
      },
      button('primary', '', { var: 'btnGetFinalReward', width: 320, visible: false }),
    ),
  ],
});
