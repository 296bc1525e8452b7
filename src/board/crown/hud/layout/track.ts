/*
 * Lays out the milestone track: a frame, two bars on top of each other and a marker. The marker is
 * a template: MilestoneTrack clones it for each reward and shows the clones, while the template
 * itself stays hidden.
 */
import { box, colors, image, label, middle, type Piece } from '#ui/kit';

/**
 * Box and bars share this width and their left edge, because marker positions inside the box are
 * computed from the width of pb_progress.
 */
const WIDTH = 600;

const fill = (name: string, colour: 'yellow' | 'green', alpha: number) =>
  ({
    type: 'ProgressBar',
    props: { ...image(`game/common/bar_${colour}.png`).props, var: name, y: 20, width: WIDTH, height: 28, value: 0, alpha },
  }) as Piece;

/**
 * The anchor in the middle makes x the marker's centre, which is what TrackScale.xOf returns.
 */
const marker = box(
  { name: 'awardItem', anchorX: 0.5, width: 60, height: 92, visible: false, mouseEnabled: true },
  image('game/icons/gift.png', { name: 'awardPos', y: -2, width: 60, height: 60 }),
  image('game/icons/tick.png', { name: 'tickImage', x: 20, y: 24, width: 46, height: 46 }),
  label('number', '', { name: 'awardPosLabel', left: -6, right: -6, y: 58, fontSize: 26, align: 'center' }),
  box(
    { name: 'box_award', ...middle, x: 30, y: -42, width: 170, height: 72, visible: false },
    image('game/common/tip.png', { name: 'img_bg', left: 0, right: 0, top: 0, bottom: 0 }),
    image('game/icons/coin.png', { name: 'img_coin', x: 14, y: 12, width: 44, height: 44 }),
    label('number', '', { name: 'lab_num', x: 60, y: 18, width: 96, fontSize: 26, stroke: 0, color: colors.cream, align: 'center' }),
  ),
);

/** The day's milestones along two bars: the day's best level, and this challenge's. */
export const track = box(
  { var: 'box_bp', centerX: 0, bottom: 14, width: WIDTH, height: 92 },
  image('game/common/bar.png', { left: -6, right: -6, y: 14, height: 40 }),
  fill('pb_daymax', 'yellow', 0.45),
  fill('pb_progress', 'green', 1),
  marker,
);
