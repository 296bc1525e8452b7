import { getDonutInfoConfig } from '#config/donuts';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { flyCoins } from '#hud/currency/flyCoins';
import { AD_POS } from '#platform/AD_POS';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { resetFrameAnimationInterval } from '#res/animation/speed';
import { pointIn } from '#ui/fly/pointIn';
import * as ui from '#ui/pages';
import { SplitItemStr } from '#util/text/SplitItemStr';
import type { DogGuess } from '../requests/eventWire';
import { CoinEvent } from './CoinEvent';
import { COIN_BURST } from './coinBurst';
import { EventFrame } from './EventFrame';
import { EventViewMediator } from './EventViewMediator';
import { MainEventType } from './enums';
import { GiftEvent } from './GiftEvent';
import { GuessEvent } from './GuessEvent';
import { prepareItemAnimation } from './itemAnimation';
import type { Candidates } from './PlayerPicker';
import { ThousandGoldEvent } from './ThousandGoldEvent';
import { TrickEvent } from './TrickEvent';

declare module '#core/Notifications' {
  interface Notifications {
    ADD_INSPIRATION_FEED_BACK: void;
    ADD_SUGAR_FEED_BACK: void;
  }
}

/** The box of each `MainEventType`. */
// biome-ignore format: one line
const BOXES = [null, 'gift', 'treat', 'donut', 'gold', 'sugar', 'linggan', 'guessDog', 'box_zhuazi', 'box_pintu', 'thousandGold', 'boxAlarm'] as const;

// biome-ignore format: grouped by event
const FAST_TIMELINES = [
  'badboy01', 'badboy03', 'badboy04', 'redbag01', 'redbag02', 'redbagdog01', 'redbagdog02',
  'guess1', 'right01', 'right02', 'right03', 'wrong01', 'wrong02', 'wrong03',
] as const;
const FAST = 1.4;

const FEEDBACK = {
  [T.COIN]: 'ADD_GOLD_FEED_BACK',
  [T.STRENGTH]: 'ADD_STRENGTH_FEED_BACK',
  [T.INSPIRATION]: 'ADD_INSPIRATION_FEED_BACK',
  [T.SUGAR]: 'ADD_SUGAR_FEED_BACK',
} as const;

/** When a turn's plain coins fly. */
const COINS_MS = 600;

/** The page over the board that shows a turn's reward or event. */
export class EventView extends ui.game.main.eventUI {
  static readonly mediator = EventViewMediator;

  /** The event that is visible; `none` once it begins to fade. */
  curViewType = MainEventType.none;
  readonly frame = new EventFrame(this);
  readonly giftEvent = new GiftEvent(this, this.frame);
  readonly trickEvent = new TrickEvent(this, this.frame, {
    select: 'DAMAGE_OTHER_SELECT_PLAYER',
    parentView: 'eventView',
  });
  readonly guessEvent = new GuessEvent(this, this.frame);
  readonly coinEvent = new CoinEvent(this);
  readonly thousandGoldEvent = new ThousandGoldEvent(this);

  override init(): void {
    super.init();
    for (const name of FAST_TIMELINES) resetFrameAnimationInterval(this[name], FAST);
  }

  show(type: MainEventType.gift | MainEventType.treat, ...candidates: Candidates): void {
    this.openBox(type, true);
    (type === MainEventType.gift ? this.giftEvent : this.trickEvent).open(candidates);
  }

  showGuessNameEvent(guess: DogGuess): void {
    this.openBox(MainEventType.guess, true);
    this.guessEvent.open(guess);
  }

  /** Plain coins fly to their counter. Share and ad coins wait to be claimed. */
  showCoin(amount: number, type: number): void {
    TelvoMgr.getInstance().postIOSAdToTelvo(AD_POS.GET_COIN_AD, Telvotype.OnAdUIShow);
    if (type !== T.COIN) {
      this.openBox(MainEventType.gold, true);
      return this.coinEvent.open({ type, amount });
    }
    // They leave the page alone: it may still be showing an item of the same turn.
    clock.once(COINS_MS, this, this.flyManyCoins);
    notify('REQ_SYNC_PROP', [T.COIN]);
  }

  showThousandCoin(): void {
    this.openBox(MainEventType.thousandGold, true);
    this.thousandGoldEvent.open();
  }

  /** A won donut turns into stars. */
  showDonut(type: number): void {
    this.onHideCompelete();
    const [stars] = SplitItemStr(getDonutInfoConfig()[type]?.cReward ?? '');
    if (stars?.amount) notify('UPDATE_STAR', { doAni: true, star: stars.amount });
  }

  /** Plays the short animation of a won item. Its type may arrive as text. */
  showOtherEvent({ type: given, amount }: ItemAmount): void {
    const type = Number(given);
    const [box, timeline] = prepareItemAnimation(this, { type, amount }) ?? [];
    if (!box || !timeline) return this.onHideCompelete();
    if (box === MainEventType.fudai) notify('REQ_GET_FUDAI_INFO', false);
    this.openBox(box, false);
    notify('PLAY_EFFECT', 'ui_acquisition');
    this.frame.play(timeline, () => this.eventCompelete(type));
  }

  eventCompelete(type: number): void {
    if (type in FEEDBACK) notify(FEEDBACK[type as keyof typeof FEEDBACK]);
    notify('REQ_SYNC_BASIC_INFO');
    this.hide();
  }

  hide(): void {
    this.curViewType = MainEventType.none;
    this.frame.hide();
  }

  onHideCompelete(): void {
    this.curViewType = MainEventType.none;
    this.frame.reset();
  }

  /** In the scene, where the coins pass behind the next wheel. */
  private flyManyCoins(): void {
    const { from, spread } = COIN_BURST;
    const flight = { from: pointIn(this.parent!, this, from.x, from.y), spread };
    flyCoins(this.parent!, flight);
    // The next wheel is already in play, and more chimes in the queue would delay the sounds of its first throws.
    flyCoins(this.parent!, { ...flight, times: 5, withSound: false });
  }

  private openBox(type: MainEventType, isBlocking: boolean): void {
    this.frame.open(this[BOXES[type]!], isBlocking);
    this.curViewType = type;
  }
}
