/*
 * Shows the candidates in three tabs and turns one tap into a request. Opening fills the first tab
 * and keeps the controls locked during the entrance. A tap stores the player, marks the row and
 * lets a badge rise, and the request leaves as the badge fades out. The owner reads the stored
 * player later to show the result, so it stays set until the next open.
 */
import { GameLanguage } from '#config/GameLanguage';
import { PICK_HER, PICK_HIM, type TextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import {
  ANI_FRAME_INTERVAL,
  Image,
  type List,
  type ListOf,
  type Node,
  type PartOf,
  type Timeline,
  tween,
} from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { listLazyLoad } from '#res/listLazyLoad';
import { ResManager } from '#res/ResManager';
import { CustomTab } from '#ui/CustomTab';
import { showHead } from '#ui/components/showHead';
import { pointIn } from '#ui/fly/pointIn';
import type * as ui from '#ui/pages';
import { GENDER } from '#util/gender';
import type { Candidate } from '../requests/eventWire';
import type { EventFrame } from './EventFrame';
import { cutName } from './playerCard';

type PickerWindow = ui.game.main.eventUI['treat1'];
type Row = PartOf<PickerWindow, 'players'> extends ListOf<infer R> ? R : never;

/** The players of the three tabs. */
export type Candidates = readonly [
  recommended: readonly Candidate[],
  followed: readonly Candidate[],
  family: readonly Candidate[],
];

export interface PickerStyle {
  /** The caption of each row's score. */
  message: TextId;
  /** The image that rises from the chosen row. */
  badge: string;
  /** Sent with the chosen player's id. */
  select: 'SHARE_GIFT_SELECT_PLAYER' | 'DAMAGE_OTHER_SELECT_PLAYER' | 'SUPER_DAMAGE_OTHER_SELECT_PLAYER';
  /**
   * Besides going to the row's head, this decides whether a candidate's family flag is trusted.
   */
  parentView: 'eventView' | 'supereventView';
  /** Runs at the tap. */
  onChosen?(): void;
}

/**
 * In the order of the tabs: recommended, followed, family.
 */
const EMPTY_TEXTS = [100226, 100225, 101213] as const;
const NAME_LENGTH = 7;
const [BATCH, BATCH_MS] = [4, 600];
const BADGE_FRAMES = 20;

/** Lets the player choose one other player, once. */
export class PlayerPicker {
  chosen: Candidate | null = null;
  private candidates: Candidates = [[], [], []];
  private readonly list: List<Candidate>;
  private readonly tabs: CustomTab;

  constructor(
    private readonly frame: EventFrame,
    private readonly window: PickerWindow,
    private readonly style: PickerStyle,
  ) {
    this.list = window.getChildByName('players').onRender(this, this.onListRender);
    const tabs = window.getChildByName('tabs');
    this.tabs = new CustomTab([
      tabs.getChildByName('recommandTab'),
      tabs.getChildByName('followTab'),
      tabs.getChildByName('unionTab'),
    ]);
    // Each selected tab refills the same list, so the rows belong to one tab at a time.
    this.tabs.selectHandler = (index) => this.fill(index);
  }

  /** Nothing can be chosen until the entrance has played. */
  open(candidates: Candidates, entrance: Timeline): void {
    const tabs = this.window.getChildByName('tabs');
    // Replaced before a tab is selected, because that runs fill, which reads the candidates.
    this.candidates = candidates;
    this.chosen = null;
    this.tabs.selectIndex = -1;
    this.tabs.selectTab(0);
    tabs.disabled = this.list.disabled = true;
    notify('PLAY_EFFECT', 'ui_award_open');
    this.frame.lightEffectBegin();
    this.frame.play(entrance, () => {
      tabs.disabled = this.list.disabled = false;
    });
  }

  private fill(tab: number): void {
    const players = this.candidates[tab]!;
    listLazyLoad(this.list, players, BATCH, BATCH_MS);
    this.list.scrollTo(0);
    const notice = this.window.getChildByName('emptyNotice');
    notice.visible = players.length === 0;
    notice.getChildByName('emptyLabel').text = GameLanguage.getTextById(EMPTY_TEXTS[tab]!);
  }

  private onListRender(row: Row, player: Candidate): void {
    showHead(row.getChildByName('box_head'), player.player_id, player, this.style.parentView);
    row.getChildByName('sex').setGender(player.gender, player.month_card_lv);
    row.getChildByName('name').text = cutName(player.name, NAME_LENGTH);
    row.getChildByName('starNum').text = player.star;
    row.getChildByName('msg1').text = GameLanguage.getTextById(this.style.message);
    // The chosen player's second count shows one more before the server confirms it: 0 and 0
    // become 0:1. The candidate's data isn't changed. The comparison is by object, so a separate
    // entry for the same player in another tab doesn't get the extra one.
    row.getChildByName('drawCount').text =
      `${player.cnt}:${player.to_cnt + (player === this.chosen ? 1 : 0)}`;
    row.getChildByName('iconUnion').visible = this.isFamily(player);
    row.getChildByName('iconLink').visible = player.is_link_player_id === 1;
    if (player.is_link_player_id === 1) row.skin = 'game/common/row_gold.png';
    const button = row.getChildByName('btnGet');
    button.label = GameLanguage.getTextById(player.gender === GENDER.WOMAN ? PICK_HER : PICK_HIM);
    button.onClick(this, () => this.onSelectPlayer(player, button));
  }

  /** The super trick goes by the family's id alone. */
  private isFamily({ family_id, is_family_member }: Candidate): boolean {
    // The flag counts on the normal event page only. An empty family id fails before either test,
    // so two players without a family don't match.
    const isMarked = is_family_member === 1 && this.style.parentView === 'eventView';
    return family_id !== '' && (isMarked || family_id === PlayerProxy.getCurPlayerProxy().family_id);
  }

  /** The request is timed on the event, not on the row, which a tab may replace meanwhile. */
  private onSelectPlayer(player: Candidate, button: Node): void {
    const { frame, style } = this;
    this.chosen = player;
    // Locks the list but not the tabs, so other rows may appear before the request leaves. The
    // choice itself can't change any more.
    this.list.disabled = true;
    style.onChosen?.();
    notify('PLAY_EFFECT', 'common_click');
    // The offset is measured from the button: one of 100 by 60 gives a point at -70, -10. It is
    // converted to the event's node, where the badge is added.
    const { x, y } = pointIn(frame.current, button, -button.width * 0.7, -button.height / 6);
    const badge = frame.current.addChild(new Image(ResManager.getResDir(style.badge))).pos(x, y);
    tween(badge, { y: y - 40, alpha: 0 }, BADGE_FRAMES * ANI_FRAME_INTERVAL, 'quadIn');
    // The refresh renders the rows again, and that is when the chosen one shows its raised count.
    frame.after(2, () => this.list.refresh());
    // Waits as long as the badge's tween, and takes the player from this call, not from the list.
    frame.after(BADGE_FRAMES, () => notify(style.select, player.player_id));
  }
}
