/*
 * Shows the invitation party as one panel at a time and sends the player's choices to the shared
 * proxy. Nothing is drawn until the proxy reports a team with ON_TEAM_INFO; updateView then picks
 * a panel and show fills it. A change made through act ends in a refresh by the proxy, which
 * reports again and so redraws the page. The followed link is kept in the proxy, not here, and
 * decides which reports count.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getRewardContentByRewardId } from '#config/rewards';
import { PARTY_INVITED_BY } from '#config/TextId';
import { getTextById } from '#config/texts';
import { listen } from '#core/listen';
import { Handler, type Node } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import { SHARE_TYPE } from '#platform/share/enums';
import { logShare } from '#platform/share/logShare';
import { shareQuery } from '#platform/share/query';
import { ResManager } from '#res/ResManager';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import * as ui from '#ui/pages';
import { showGoods } from '#ui/reward/showItems';
import { pickOne } from '#util/random';
import { activityProxy, expiryOf, REWARDS } from './ActivityProxy';
import { type Action, type Panel, panelOfLink, panelOfOwn } from './panels';
import { MAX_MEMBER_CNT } from './rules';
import type { Team, TeamMember, TeamRecord } from './wire';

const SHARE_ID = '30000092';
const TITLES = [62800061, 62800062, 62800063] as const;
/** The gap between two parts, and the room that the window needs around them. */
const GAP = 14;
const RIM = 122;

/** The party of five friends: the player's own, or the one that a followed link leads to. */
export class InvitationActivityView extends ui.game.party.PartyUI {
  private readonly countdown = new CountdownRenderer(this.labTime);
  private panel: Panel | undefined;
  /**
   * Stays true once set, for as long as this view lives, and is handed to panelOfOwn.
   */
  private hasClaimed = false;

  override init(): void {
    super.init();
    listen(this, {
      ON_TEAM_INFO: (record) => this.updateView(record),
      ON_JOIN_TEAM: () => this.closeView(),
    });
    this.btnClose.onClick(this, this.closeView);
    // The panel is read at the click, so one handler serves them all, and a click before the first
    // report does nothing.
    this.btnAction.onClick(this, () => this.panel?.action && this.act(this.panel.action), { throttle: 1000 });
    for (const seat of this.seats.children) {
      const button = seat.getChildByName('btnAdd')!;
      button.onClick(this, () => this.share(button), { throttle: 1000 });
    }
  }

  override closeView(): void {
    // The proxy outlives this view. A link left in it would make the next opening ignore the
    // player's own team.
    activityProxy().inviter = undefined;
    super.closeView();
  }

  /** While a link is followed, only its own team counts. */
  updateView({ page_key, cur_team }: TeamRecord): void {
    const proxy = activityProxy();
    const { inviter } = proxy;
    // A refresh reports under the player's own page key, so it is dropped here while someone
    // else's link is open.
    if (inviter && inviter.page_key !== page_key) return;
    this.show(inviter ? panelOfLink(proxy, cur_team) : panelOfOwn(proxy, this.hasClaimed));
  }

  /**
   * Panels of the kinds 'team' and 'reward' must carry a team, as it is read without a check.
   */
  private show(panel: Panel): void {
    this.panel = panel;
    const { kind, picture, team, texts, action, label } = panel;
    this.labText.text = action === 'join' ? this.invitation() : texts.map((id) => getTextById(id)).join('');
    this.boxMembers.visible = kind === 'team';
    this.boxRewards.visible = kind !== 'tips';
    // Without a new player in the team, the reward is the ordinary one, and this box shows the
    // advanced one beside it for comparison.
    this.boxBetter.visible = kind === 'reward' && !team!.has_new;
    this.btnAction.visible = action !== undefined;
    if (label) this.btnAction.label = getTextById(label);
    if (kind === 'team') this.showMembers(team!);
    const reward = kind === 'reward' && !team!.has_new ? REWARDS.ordinary : REWARDS.advanced;
    showGoods(this.boxRewards.getChildByName('items')!, getRewardContentByRewardId(reward));
    showGoods(this.boxBetter.getChildByName('items')!, getRewardContentByRewardId(REWARDS.advanced));
    // This sets whether boxTime is visible, so it must run before arrange, which skips hidden
    // parts.
    this.countDown(action === 'join' ? undefined : team);
    this.arrange({ party: this.imgParty, prizes: this.imgPrizes, late: this.imgLate }[picture]);
  }

  /** Stacks the visible parts below the picture. */
  private arrange(picture: Node): void {
    for (const one of [this.imgParty, this.imgPrizes, this.imgLate]) one.visible = one === picture;
    let y = picture.y + picture.height + GAP;
    const { labText, boxMembers, boxRewards, boxBetter, boxTime, btnAction } = this;
    labText.visible = labText.text !== '';
    // The height has to be set before the loop, which adds it up. With the picture ending at 200
    // and text 40 high, the text starts at 214 and is 54 high, so the next part starts at 282.
    labText.height = labText.textHeight + GAP;
    for (const part of [labText, boxMembers, boxRewards, boxBetter, boxTime, btnAction]) {
      if (!part.visible) continue;
      part.y = y;
      y += part.height + GAP;
    }
    this.clickArea.height = y + RIM;
  }

  private invitation(): string {
    const { inviter } = activityProxy();
    const owner = activityProxy().getUserInfo()?.view_user_info;
    // An empty text makes arrange hide the label and close the space.
    if (!inviter || !owner) return '';
    return GameLanguage.getFormatTextByTextID(PARTY_INVITED_BY, { name: owner.nickname });
  }

  /** The creator, then the others: players who know the game, free places, and new players. */
  private showMembers({ members: [creator, ...others], page_key }: Team): void {
    // Fills the seats up to MAX_MEMBER_CNT. With five seats, one known and one new friend, the
    // order is creator, known, free, free, new. More members than seats would give a negative
    // length, on which Array throws.
    const free = Array<null>(MAX_MEMBER_CNT - 1 - others.length).fill(null);
    const seats: (TeamMember | null)[] = [
      creator!,
      ...others.filter(({ is_new }) => !is_new),
      ...free,
      ...others.filter(({ is_new }) => is_new),
    ];
    const isOwn = activityProxy().hasJoinedIn() && page_key === activityProxy().team?.page_key;
    for (const [i, seat] of this.seats.children.entries()) {
      const member = seats[i];
      seat.getChildByName<PlayerHeadBox>('head')!.skin = member?.headimgurl ?? '';
      seat.getChildByName('imgNew')!.visible = !!member?.is_new;
      // share reads the proxy's user and team without a check, so the button may only show on a
      // free seat of the player's own team.
      seat.getChildByName('btnAdd')!.visible = !member && isOwn && !activityProxy().inviter;
    }
    this.progress.value = others.length / MAX_MEMBER_CNT;
    this.labProgress.text = `${others.length}/${MAX_MEMBER_CNT}`;
  }

  /** At the end of the team's time, loads what has become of it. */
  private countDown(team: Team | undefined): void {
    this.boxTime.visible = team !== undefined;
    // The countdown of the previous panel would otherwise run on and refresh at the wrong team's
    // end.
    this.countdown.stop();
    if (!team) return;
    if (activityProxy().isTeamValid(team))
      this.countdown.resetAndStart(
        expiryOf(team),
        null,
        1000,
        Handler.once(this, () => {
          // Must be set before the refresh, whose report hands it to panelOfOwn. The team is the
          // one the countdown began with, since the proxy may hold another by then.
          this.hasClaimed ||= team.redeemed > 0;
          activityProxy().refresh();
        }),
      );
    else this.labTime.text = '00:00:00';
  }

  private act(action: Action): void {
    const proxy = activityProxy();
    // Cleared first, because the report that follows is the player's own and updateView would drop
    // it while a link is set. Joining therefore takes its page key from the panel.
    proxy.inviter = undefined;
    if (action === 'close') return this.closeView();
    if (action === 'own') return proxy.refresh();
    // Disabled until the proxy has answered. It calls done after a failed request too, so the
    // button comes back either way.
    this.btnAction.disabled = true;
    const done = () => {
      // The reply may come after the view has been destroyed.
      if (!this.destroyed) this.btnAction.disabled = false;
    };
    if (action === 'create') proxy.createTeam(done);
    else if (action === 'join') proxy.joinTeam(this.panel!.team!.page_key, done);
    else {
      // Set before the request, so that the report after the claim already finds it.
      this.hasClaimed = true;
      proxy.getReward(done);
    }
  }

  /** Invites friends to the player's team. */
  private share(button: Node): void {
    const proxy = activityProxy();
    const { page_key } = proxy.getUserInfo()!;
    const { page_key: team_page_key, create_time } = proxy.team!;
    // Picked once, so that the message and its query carry the same text.
    const title = getTextById(pickOne(TITLES));
    const pairs = { page_key, team_page_key, share_text: encodeURIComponent(title), create_time };
    const message = {
      shareId: SHARE_ID,
      title,
      imagePath: ResManager.getShareDir('main_share/00008.jpg'),
      query: shareQuery(SHARE_TYPE.SHARE_RENLAREN, pairs),
    };
    sdkPlatform()?.share(message, undefined, undefined, button);
    logShare('InvitationActivityView', SHARE_TYPE.SHARE_RENLAREN, { component: 'add sign' });
  }
}
