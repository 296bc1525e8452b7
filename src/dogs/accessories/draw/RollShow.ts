/*
 * Plays one roll in two stages on the page's own nodes: first the ready-made rattle, then a
 * timeline built for the given results. `open` fills and resets the boxes, lets them fly from the
 * outlet to their places, and then appends the opening of each. `reveal` holds that timeline while
 * it runs, so that a tap or `finish` can jump to its end. `done` is called from the timeline's
 * completion, after the overlay is hidden.
 */
import { getItemIcon } from '#config/items';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import { notify } from '#core/GameFacade';
import { type Label, type Node, Timeline } from '#engine';
import type * as ui from '#ui/pages';
import { setImage } from '../../components/parts';
import { showTile } from '../parts';
import type { KindRules } from '../rules';
import type { RollResult } from '../wire';

/**
 * The middle of the grid, and the place of a single capsule. The places below are offsets from it:
 * the first of the top three is at x = 360 - 164 = 196, y = 600 - 184 = 416, and the first of the
 * middle four at x = 360 - 1.5 * 164 = 114, y = 600.
 */
const CENTRE = { x: 360, y: 600 };
/** Ten capsules lie in rows of three, four and three. */
const PLACES = [3, 4, 3].flatMap((count, row) =>
  Array.from({ length: count }, (_, i) => ({
    x: CENTRE.x + (i - (count - 1) / 2) * 164,
    y: CENTRE.y + (row - 1) * 184,
  })),
);
const OUTLET = { x: 393, y: 850 };
/**
 * The pictures are numbered from 1 and repeat: the fifth result, index 4, gets number 1 again.
 */
const CAPSULE_COLOURS = 4;
/**
 * How long the opened results stay in view before the overlay disappears.
 */
const LOOK_MS = 900;

/** Animates a roll: the machine rattles, its capsules fly out, and they open one by one. */
export class RollShow {
  /**
   * Null unless capsules are flying, opening or being looked at; a tap on the overlay at other
   * times does nothing.
   */
  private reveal: Timeline | null = null;

  constructor(private readonly page: ui.game.petBreed.AccessoriesShopUI) {
    page.tenBox.onClick(page, () => this.reveal?.finish());
  }

  play(rules: KindRules, results: readonly RollResult[], done: () => void): void {
    notify('PLAY_EFFECT', 'ui_pet_rolling');
    // Listens once, so a later roll doesn't open these results again.
    this.page.once_ani.play().once('complete', this.page, () => this.open(rules, results, done));
  }

  /** Jumps to the end of a running show. */
  finish(): void {
    // The order matters: the end of the rattle is what leads to `open`, which creates the timeline
    // that the next line finishes.
    this.page.once_ani.finish();
    this.reveal?.finish();
  }

  private open(rules: KindRules, results: readonly RollResult[], done: () => void): void {
    const { tenBox, boxResults } = this.page;
    const isSingle = results.length === 1;
    // A lone capsule grows to double size in 400 ms. Ten take 70 ms each, so all have landed after
    // 700 ms.
    const [size, flightMs] = isSingle ? [2, 400] : [1, 70];
    const boxes = boxResults.children.slice(0, results.length);
    const reveal = new Timeline(this.page);
    // Hides the boxes that this roll doesn't need, for example nine of ten left over from an
    // earlier roll of ten.
    for (const box of boxResults.children) box.visible = boxes.includes(box);
    for (const [i, box] of boxes.entries()) {
      this.fill(box, rules, results[i]!, i);
      reveal.append(
        box,
        { ...(isSingle ? CENTRE : PLACES[i]), scaleX: size, scaleY: size },
        flightMs,
        'quadOut',
      );
    }
    // A second loop, so that the openings are appended after all flights instead of alternating
    // with them.
    for (const box of boxes) {
      reveal
        .append(
          box.getChildByName('capsule')!,
          { scaleX: 1.3, scaleY: 1.3, alpha: 0 },
          flightMs + 60,
          'quadIn',
        )
        .beside(box.getChildByName('boxAcc')!, { scaleX: 1, scaleY: 1 }, flightMs + 110, 'backOut')
        .beside(box.getChildByName('glow')!, { alpha: 1 }, flightMs);
    }
    notify('PLAY_EFFECT', 'ui_gift_open');
    tenBox.visible = true;
    this.reveal = reveal.wait(LOOK_MS).play();
    reveal.once('complete', this.page, () => {
      tenBox.visible = false;
      // Cleared before the timeline is destroyed and before `done` runs, so nothing can finish it
      // a second time.
      this.reveal = null;
      reveal.destroy();
      done();
    });
  }

  /** Puts a result into its closed capsule, inside the machine. */
  private fill(box: Node, rules: KindRules, result: RollResult, index: number): void {
    const [capsule, tile, glow] = ['capsule', 'boxAcc', 'glow'].map((name) => box.getChildByName(name)!);
    // A result carries a fragment or item of this kind, or else ordinary goods; just the first
    // entry of the list is shown. Goods take precedence for the picture and the amount.
    const [item, goods] = [result[rules.kind], result.item_list?.[0]];
    const image = goods ? getItemIcon(goods.type) : rules.items[item?.char_type ?? item?.dog_type ?? 0]?.cSrc;
    showTile(tile!, rules, image, item?.quality ?? 0);
    tile!.getChildByName<Label>('labAmount')!.text = goods ? `x${toBigNumberShortString(goods.amount)}` : '';
    setImage(box.getChildByName('capsule'), `Accessories/capsule_${(index % CAPSULE_COLOURS) + 1}.png`);
    // The boxes are reused, and the previous opening left the capsule enlarged and transparent and
    // the tile at full size. Everything the timeline changes is therefore put back here.
    Object.assign(box, { ...OUTLET, scaleX: 0, scaleY: 0 });
    Object.assign(capsule!, { scaleX: 1, scaleY: 1, alpha: 1 });
    Object.assign(tile!, { scaleX: 0, scaleY: 0 });
    // The glow marks an item of this kind; with goods alone it stays hidden, although its alpha is
    // still animated.
    Object.assign(glow!, { alpha: 0, visible: !!item });
  }
}
