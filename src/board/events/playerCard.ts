/*
 * Fills player cards with a person's head, badge and shortened name. The nodes are found by child
 * name, so a card must have the children that `playerCard` in the layout creates. `showPicked`
 * builds on `showCard` and adds a count, and `self` supplies the current player in the form that
 * `showCard` takes.
 */
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { PlayerProxy } from '#player/PlayerProxy';
import { showHead } from '#ui/components/showHead';
import type * as ui from '#ui/pages';
import { cutTextLength } from '#util/text/cutTextLength';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { Candidate } from '../requests/eventWire';

type Card = ui.game.main.eventUI['dogOwner'];

/** What a card needs to know of a player. */
export type Person = Pick<Candidate, 'name' | 'icon' | 'gender'> & Partial<Candidate>;

const CARD_NAME_LENGTH = 5;

/**
 * The name is cut to `CARD_NAME_LENGTH`. A caller that wants the full name must set the `name`
 * child again after this call.
 */
export function showCard(card: Card, person: Person): void {
  showHead(card.getChildByName('box_ava'), person.player_id ?? '', person);
  card.getChildByName('sex').setGender(person.gender, person.month_card_lv);
  card.getChildByName('name').text = cutName(MessageTextTransUitl.checkString(person.name), CARD_NAME_LENGTH);
}

/** Shows the player that was picked, and how often they did the same to this one. */
export function showPicked(card: ui.game.main.eventUI['victim'], picked: Candidate | null): void {
  // With nobody picked, the card keeps what it showed before.
  if (!picked) return;
  showCard(card, picked);
  card.getChildByName('msg1').text = makeSplitNumberText(picked.cnt);
}

export function cutName(name: string, length: number): string {
  return cutTextLength(name, length, '..');
}

/**
 * The result has no `player_id`, so `showCard` passes an empty id to `showHead` for it.
 */
export function self(): Person {
  const player = PlayerProxy.getCurPlayerProxy();
  const { nickname: name, userIcon: icon, gender, monthVIPLevel: month_card_lv } = player;
  return {
    name,
    icon,
    gender,
    month_card_lv,
    avatar: player.avatar(),
    avatar_ext_param: player.avatarExtParam(),
  };
}
