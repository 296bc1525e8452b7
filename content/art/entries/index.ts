/*
 * Builds the entry icons as one art set and exports it beside the set of throw controls. Most
 * pictures hand a tone and a finished drawing to entryIcon, which returns a function that puts the
 * drawing on a round plate. The drawings themselves are therefore made when the module loads, the
 * plates when the function is called. An omitted scale falls back to 0.78, and wider or smaller
 * emblems override it.
 */
import { gift, luckyBag } from '../icons/gifts';
import { icon } from '../icons/index';
import { chat, shop } from '../icons/places';
import { bell } from '../icons/signs';
import { inspiration } from '../icons/wealth';
import { artSet, box, down, P, picture, solid } from '../kit';
import * as emblems from './emblems';
import { entryIcon } from './plate';
import { throwControls } from './throwControls';

/**
 * The body spans 4 to 296 across and 4 to 178 down. The tail, 48 wide at its root, ends at 205, so
 * the shape stays inside the 300 by 210 picture.
 */
const BUBBLE = 'M36 4H264Q296 4 296 36V146Q296 178 264 178H174L150 205L126 178H36Q4 178 4 146V36Q4 4 36 4Z';

/** The icons of the entries on the board's bar, and of those that several bars share. */
const entries = artSet({
  scale: 1.75,
  pictures: {
    home: entryIcon(P.sky, emblems.cottage(), 0.82),
    yard: entryIcon(P.green, emblems.yard(), 0.82),
    board: entryIcon(P.blue, emblems.board(), 0.86),
    donut: entryIcon(P.pink, emblems.baking()),
    order: entryIcon(P.green, emblems.basket()),
    puzzle: entryIcon(P.teal, emblems.puzzlePiece()),
    lucky_bag: entryIcon(P.gold, luckyBag(P.red), 0.82),
    video: entryIcon(P.sky, emblems.strengthAd()),
    bonus: entryIcon(P.orange, emblems.checkIn()),
    skill: entryIcon(P.purple, inspiration()),
    family: entryIcon(P.blue, emblems.banner()),
    star_tournament: entryIcon(P.blue, emblems.starCup()),
    family_tournament: entryIcon(P.orange, emblems.familyCup()),
    gold_tournament: entryIcon(P.purple, emblems.boneMedal()),
    challenge: entryIcon(P.green, emblems.crownDuel()),
    activities: entryIcon(P.teal, emblems.tent()),
    channel_activity: entryIcon(P.gold, emblems.megaphone()),
    open_server: entryIcon(P.pink, emblems.balloons()),
    first_charge: entryIcon(P.purple, emblems.gems()),
    bot: entryIcon(P.blue, bell()),
    btn_shop: entryIcon(P.gold, shop()),
    btn_gift: entryIcon(P.gold, gift()),
    new_gift: entryIcon(P.pink, emblems.timedGift()),
    holiday_gift: entryIcon(P.gold, emblems.lantern()),
    dog_gift: entryIcon(P.sky, emblems.puppyBox(), 0.84),
    return_gift: entryIcon(P.orange, emblems.welcomeGift()),
    bubble: () =>
      picture(300, 210, solid(BUBBLE, down('#ffffff', P.cream), { line: 5, depth: 6, shade: 0.12 })),
    plate: entryIcon(P.sky, ''),
    chat: icon(chat()),
    // A radius of 12 is half the height of 24, which makes both ends fully round.
    time: () =>
      picture(100, 28, solid(box(2, 2, 96, 24, 12), down(P.red.base, P.red.dark), { line: 3.5, depth: 3 })),
  },
});

export default [entries, throwControls];
