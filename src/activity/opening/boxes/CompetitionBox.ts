/*
 * Fills the page's competition box for either of two contests, one about a dog's worth and one
 * about shows. Their prize tables differ in shape, so show first turns the right one into a common
 * Prizes object, and the poster, the ranking rows and the player's own row are then drawn from
 * that. Prizes must therefore be set before anything else is drawn. The times and ranks come from
 * the page's data, and the rewards from the config tables.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardContentByRewardId } from '#config/rewards';
import {
  CONTEST_BREED_LOCKED,
  SHOW_CONTEST,
  SHOW_CONTEST_RULE,
  TITLE_CONDITION,
  WORTH_CONTEST,
  WORTH_CONTEST_RULE,
} from '#config/TextId';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import type { Node } from '#engine';
import { ResManager } from '#res/ResManager';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showRankedRow } from '#ui/showRankedRow';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { jumpToSecretGift } from '../jumps';
import type { OpenServerView } from '../OpenServerView';
import { rewardRow, WORTH_UNIT } from '../rules';
import type { Competition, CompetitionRow } from '../wire';
import { showTimeLeft } from './showTimeLeft';

/** What a place earns: a basic reward, and a title if the score is high enough for it. */
interface Prizes {
  /**
   * In the unit of the rows' scores, so that the two can be compared directly.
   */
  readonly titleScore: number;
  readonly places: readonly {
    cRankingRange: readonly [number, number];
    iBasicReward: number;
    /**
     * A reward id, or 0 where the place earns no title.
     */
    title: number;
  }[];
}

/** A competition between dogs of one kind. */
export class CompetitionBox {
  private readonly rows;
  private readonly timeLeft;
  private prizes!: Prizes;

  constructor(private readonly page: OpenServerView) {
    this.rows = page.listRace.onRender(this, (row, place: CompetitionRow) => this.showPlace(row, place));
    this.timeLeft = new CountdownRenderer(page.labRaceTime);
    page.btnDrawDogs.onClick(page, () => jumpToSecretGift(page), { throttle: 500 });
  }

  show(): void {
    const { page } = this;
    const { pet_breed, title_contention, area } = page.data;
    // The worth contest wins if both are present. One of them must be, which holds while this box
    // is shown for its own tabs.
    const race = (pet_breed ?? title_contention)!;
    this.prizes = pet_breed ? worthPrizes(race.round, area) : showPrizes(race.round, area);
    this.showPoster(race, pet_breed !== undefined);
    this.rows.array = race.rank_list;
    this.showPlace(page.boxMe, race.rank_me);
    // The countdown field is a moment in seconds, like the end times of the other events, and the
    // renderer takes milliseconds.
    this.timeLeft.resetAndStart(race.countdown * 1000, pet_breed ? null : showTimeLeft);
  }

  private showPoster({ kind, is_unlocked, rank_me }: Competition, isWorth: boolean): void {
    const { page, prizes } = this;
    const dog = getGeneralConfig('breed_pet/pet')?.[kind];
    const name = dog?.cName ?? '';
    // Taken off its class and called bare, so this works only while the method doesn't depend on
    // `this`.
    const text = GameLanguage.getFormatTextByTextID;
    page.imgRaceDog.skin = ResManager.getResDir(dog?.cAdultFullSrc ?? '');
    page.labContest.text = text(isWorth ? WORTH_CONTEST : SHOW_CONTEST, { name });
    // Some have a dog of the kind without having unlocked it.
    const canCompete = is_unlocked === 1 || rank_me.score > 0;
    const rule = isWorth ? WORTH_CONTEST_RULE : SHOW_CONTEST_RULE;
    page.labContestRule.text = text(canCompete ? rule : CONTEST_BREED_LOCKED, { name });
    // Stricter than canCompete: a player with a score but no unlocked breed reads the contest
    // rule, yet gets no button for drawing dogs.
    page.btnDrawDogs.visible = is_unlocked === 1;
    // The last titled row gives the lowest place that still earns a title, as long as rows run
    // from the best place down. With titles for 1-1 and 2-3 and none for 4-10, the label names
    // place 3. At least one row must have a title.
    const titled = prizes.places.filter(({ title }) => title > 0).at(-1)!;
    page.imgRaceTitle.skin = ResManager.getResDir(getRewardContentByRewardId(titled.title)[0]!.icon);
    const place = titled.cRankingRange[1];
    page.labTitleNeeds.text = text(TITLE_CONDITION, {
      place,
      num: toBigNumberShortString(prizes.titleScore),
    });
  }

  private showPlace(row: Node, place: CompetitionRow): void {
    // Ranks count from 0 and prize ranges from 1, so rank 2 looks up place 3. A missing rank
    // becomes -1 and looks up place 0.
    const { rank = -1, score } = place;
    const prize = rewardRow(this.prizes.places, rank + 1);
    // Holds the title's reward id if the place has one and the score reaches the limit, equality
    // included. Otherwise it is falsy, and the badge is left out of the row's options altogether.
    const title = prize && prize.title > 0 && score >= this.prizes.titleScore && prize.title;
    const [badge] = title ? getRewardContentByRewardId(title) : [];
    showRankedRow(row, place, makeSplitNumberText(score), {
      rewards: prize ? getRewardContentByRewardId(prize.iBasicReward) : [],
      ...(badge && { badge: { icon: ResManager.getResDir(badge.icon) } }),
    });
  }
}

/**
 * This table has its own list of places for each round. A missing limit counts as 0, which a score
 * of 0 already meets.
 */
function worthPrizes(round: number, area: number): Prizes {
  const rows = getGeneralConfig('open_days/reward')?.[round] ?? [];
  return {
    titleScore:
      (getGeneralConfig('open_days/title_required')?.[area]?.[round]?.iTileRequired ?? 0) * WORTH_UNIT,
    places: rows.map((row) => ({ ...row, title: row.iExtraReward })),
  };
}

function showPrizes(round: number, area: number): Prizes {
  const rows = getGeneralConfig('open_days/title_fight_reward') ?? [];
  // One list of places serves all rounds here, and iExtraReward holds a title per round: round 1
  // reads entry 0. The spread copies the row, so the shared config stays unchanged.
  return {
    titleScore: getGeneralConfig('open_days/title_required')?.[area]?.[round]?.iTitleRequired2 ?? 0,
    places: rows.map((row) => ({ ...row, title: row.iExtraReward[round - 1] ?? 0 })),
  };
}
