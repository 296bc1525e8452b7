import type { Layout } from '#engine';

const size = [
  { index: 0, value: 0.6 },
  { index: 11, value: 1, tweenMethod: 'backOut' },
];

/** How a floating tip comes, stays long enough to be read, and rises away. */
export default {
  type: 'View',
  child: [{ type: 'Box', compId: 1, props: { name: 'tips' } }],
  animations: [
    {
      name: 'ani1',
      frameRate: 60,
      nodes: [
        {
          target: 1,
          keyframes: {
            scaleX: size,
            scaleY: size,
            alpha: [
              { index: 0, value: 0 },
              { index: 5, value: 1 },
              { index: 100, value: 1 },
              { index: 116, value: 0 },
            ],
            y: [
              { index: 100, value: 0, label: 'rel' },
              { index: 116, value: -60, label: 'rel', tweenMethod: 'quadIn' },
            ],
          },
        },
      ],
    },
  ],
} satisfies Layout;
