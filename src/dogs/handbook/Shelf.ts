/*
 * Draws one shelf of the handbook from its entries and the unclaimed events. A draw first rebuilds
 * the pending list, which then decides the bubble, its picture and whether the rays turn, and
 * afterwards updates the progress bar. The mediator reads the same list to know what a tap claims.
 * A celebration is a separate step that expects the shelf to be drawn already.
 */
import { notify } from '#core/GameFacade';
import { type Image, type Label, type Node, type ProgressBar, Timeline, tween } from '#engine';
import type { GuideNode } from '#ui/components/guideNodes';
import { setImage } from '../components/parts';
import { kindRow } from '../model/tables';
import type { HandbookUpdateEvent } from './PetBookMgr';
import type { HandbookEntry } from './wire';

const GLOW_TURN_MS = 8000;

/** One grade of the handbook: a place for each kind, a progress bar, and a bubble for a dog whose reward is waiting. */
export class Shelf {
  readonly bubble: GuideNode;
  /** Each is named after its kind. */
  readonly places: readonly Node[];
  /** The unclaimed entries, the earliest first. */
  pending: HandbookUpdateEvent[] = [];
  private readonly glow: Timeline;

  constructor(
    private readonly box: Node,
    readonly grade: string,
  ) {
    this.bubble = box.getChildByName<GuideNode>('bubble')!;
    this.places = [...box.getChildByName('dogs')!.children];
    this.glow = new Timeline(box);
    // Runs the turns side by side, so the rays of all places rotate together. A full 360 degrees
    // ends where it began, which makes the loop seamless.
    for (const place of this.places)
      this.glow.beside(place.getChildByName('petLight')!, { rotation: 360 }, GLOW_TURN_MS);
  }

  draw(entries: Record<string, HandbookEntry>, events: readonly HandbookUpdateEvent[]): void {
    // The filter makes a new array, so sorting doesn't disturb the caller's events.
    this.pending = events
      .filter(({ evaluate }) => evaluate === this.grade)
      .sort((a, b) => a.updateTime - b.updateTime);
    for (const place of this.places) drawPlace(place, entries[place.childName]);

    const [first] = this.pending;
    this.bubble.visible = !!first;
    if (first) setImage(this.bubble.getChildByName<Image>('imgDoge'), kindRow(first.dogType)?.cAdultSrc);
    // Rays that are already turning are left alone, since starting again at 0 would make them jump
    // on each redraw.
    if (!first) this.glow.stop();
    else if (!this.glow.isPlaying) this.glow.play(0, true);

    // Unclaimed dogs don't count yet: with 8 places, 3 collected and 1 waiting, the bar stands at
    // 0.375 and reads 3/8.
    const collected = Object.values(entries).filter(({ is_black }) => is_black === 0).length;
    const track = this.box.getChildByName('track')!;
    track.getChildByName<ProgressBar>('fill')!.value = collected / this.places.length;
    track.getChildByName<Label>('count')!.text = `${collected}/${this.places.length}`;
  }

  placeOf(kind: string): Node | undefined {
    return this.places.find(({ childName }) => childName === kind);
  }

  /** Lets a dog that has just been added jump into view. */
  celebrate(kind: string): void {
    const dog = this.placeOf(kind)?.getChildByName('pet01');
    // Shrinks the dog to 0.3 and lets it spring back to full size within 700 ms.
    if (dog) tween(dog.scale(0.3), { scaleX: 1, scaleY: 1 }, 700, 'elasticOut');
    notify('PLAY_EFFECT', 'ui_dog_adoption');
  }
}

/**
 * A place has three looks. Without an entry it shows the uncollected picture and a question mark;
 * an unclaimed entry adds the rays; a collected one shows the full picture alone.
 */
function drawPlace(place: Node, entry?: HandbookEntry): void {
  const kind = kindRow(place.childName);
  const isCollected = entry?.is_black === 0;
  // Kinds that aren't open, or have no row in the table, are hidden altogether.
  place.visible = kind?.iIsOpen === 1;
  const picture = isCollected ? kind?.cAdultFullSrc : kind?.cAdultFullBookBgSrc;
  setImage(place.getChildByName<Image>('pet01'), picture);
  place.getChildByName('imgQuestion')!.visible = !isCollected;
  place.getChildByName('petLight')!.visible = entry?.is_black === 1;
}
