/*
 * Shows the page of the super trick: a choice of players, and the first-ranked player as the
 * trick's owner. `init` sets a neutral title and hides the owner's card. `show` then opens the
 * frame, hands the player lists to `TrickEvent`, and replaces the title and card if the owner is
 * known. The result is handled by the mediator, through the public `frame` and `trickEvent`.
 */
import { GameLanguage } from '#config/GameLanguage';
import { SUPER_TRICK, SUPER_TRICK_OF, YOUR_SUPER_TRICK } from '#config/TextId';
import { PlayerProxy } from '#player/PlayerProxy';
import { resetFrameAnimationInterval } from '#res/animation/speed';
import * as ui from '#ui/pages';
import { GENDER } from '#util/gender';
import { TextUtils } from '#util/text/TextUtils';
import type { PlayerChoice } from '../../requests/useItems';
import { EventFrame } from '../EventFrame';
import { showCard } from '../playerCard';
import { TrickEvent } from '../TrickEvent';
import { SuperEventViewMediator } from './SuperEventViewMediator';

/**
 * The limit for the owner's name in the title; the card shows it in full.
 */
const TITLE_NAME_WIDTH = 5;
/** The avatar frame of the first rank. */
const FIRST_RANK = { avatar: '11004', avatar_ext_param: 1 };
const FAST = 1.4;

/** A stronger trick, named after the first-ranked player. It can be given up. */
export class SuperEventView extends ui.game.main.superTreatUI {
  static readonly mediator = SuperEventViewMediator;

  /**
   * Must stay above `trickEvent`, since fields are set in order and that one receives this frame.
   */
  readonly frame = new EventFrame(this);
  readonly trickEvent = new TrickEvent(this, this.frame, {
    select: 'SUPER_DAMAGE_OTHER_SELECT_PLAYER',
    parentView: 'supereventView',
    // Closing gives the item up, so it is blocked once a target has been chosen.
    onChosen: () => {
      this.btnClose.disabled = true;
    },
  });

  override init(): void {
    super.init();
    this.title.text = GameLanguage.getTextById(SUPER_TRICK);
    this.playerInfo1.visible = false;
    for (const timeline of [this.badboy01, this.badboy04, this.guangxiao01, this.guangxiao02])
      resetFrameAnimationInterval(timeline, FAST);
  }

  show(choice: PlayerChoice): void {
    this.frame.open(this.superTreat, true);
    // An earlier choice may have left the button disabled.
    this.btnClose.disabled = false;
    this.trickEvent.open([choice.recommandList, choice.followList, choice.family_member_list]);
    this.showOwner(choice);
  }

  private showOwner({
    first_rank_id: player_id,
    first_rank_name: name,
    gender = GENDER.UNKNOWN,
    month_card_lv,
  }: PlayerChoice): void {
    // Without both an id and a name, the title and the dog's name plate stay as they are.
    if (!player_id || !name) return;
    // The dots are added just when the cut changed the name, so a name that fits is shown as it
    // is.
    const short = TextUtils.cutTextLength(name, TITLE_NAME_WIDTH);
    const isOwn = player_id === PlayerProxy.getCurPlayerProxy().userId;
    this.title.text = GameLanguage.getFormatTextByTextID(isOwn ? YOUR_SUPER_TRICK : SUPER_TRICK_OF, {
      name: short === name ? name : `${short}...`,
    });
    // Picture and avatar frame are fixed values here, the same for whichever player ranks first.
    showCard(this.playerInfo1, {
      player_id,
      name,
      gender,
      month_card_lv,
      icon: 'game/dogheads/1001.png',
      ...FIRST_RANK,
    });
    // Set again after `showCard`, which shortens the name.
    this.playerInfo1.getChildByName('name').text = name;
    this.playerInfo1.visible = true;
    // The owner's card takes the place of the dog's name plate.
    this.dogName.visible = false;
  }
}
