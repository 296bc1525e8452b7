/*
 * Draws the eagle as a single picture, 320 by 250, from back to front: wings, tail, body, head,
 * face and beak. Only the left wing, eye, brow, cheek and foot are written out; both adds their
 * mirror images. The beak comes after the eyes because it sits on the middle line and overlaps the
 * head.
 */
import { area, both, down, ellipse, gloss, line, P, type Picture, picture, slant, solid } from '../kit';

/**
 * Also the width that both mirrors in: an eye at x 138 gets its twin at 182. The body, head and
 * beak use 160 as a fixed middle, so changing this alone would pull the halves off centre.
 */
const WIDTH = 320;

/** One spread wing, with three rows of feathers. */
const wing = (): string =>
  solid(
    'M150 104Q96 40 16 34Q24 52 14 66Q30 76 24 92Q44 98 42 114Q62 118 66 134Q100 138 150 130Z',
    slant(P.choco.light, P.choco.base, P.choco.dark),
    { depth: 10 },
  ) + line('M52 62Q92 76 130 108M58 88Q92 96 128 118', 5, P.choco.deep, 0.6);

/** The eagle swoops down with a grin. */
export const eagle = (): Picture =>
  picture(
    WIDTH,
    250,
    both(WIDTH, wing()) +
      solid('M160 238L132 208H188Z', down(P.choco.light, P.choco.dark), { line: 5 }) +
      solid(ellipse(160, 158, 56, 64), slant(P.choco.light, P.choco.base, P.choco.dark), {
        depth: 12,
        inside: area('M110 190Q160 140 210 190V240H110Z', P.choco.light, 0.5),
      }) +
      solid(
        'M160 28Q216 28 218 86Q222 118 206 126L196 116L186 130L174 118L160 132L146 118L134 130L124 116L114 126Q98 118 102 86Q104 28 160 28Z',
        down('#ffffff', P.cream, P.sand.base),
        { depth: 9 },
      ) +
      both(
        WIDTH,
        area(ellipse(138, 80, 14, 15), P.white) +
          line(ellipse(138, 80, 14, 15), 4) +
          area(ellipse(142, 83, 7, 9), P.eye) +
          line('M116 60Q136 58 154 72', 7) +
          area(ellipse(118, 102, 9, 5), P.blush, 0.8) +
          line('M138 214V228M128 230H148', 6, P.gold.dark),
      ) +
      solid(
        'M160 84Q182 86 184 100Q178 108 170 106Q166 122 156 128Q150 110 138 104Q138 88 160 84Z',
        down(P.gold.light, P.gold.dark),
        {
          line: 5,
          depth: 5,
        },
      ) +
      gloss('M124 50Q132 40 146 38', 6),
  );
