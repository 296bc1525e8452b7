/*
 * Fills in the two player panels, the ticket count and the recovery countdown of a fight's page.
 * The view calls showPlayers once per fight and updateSelfPlayerInfoPanel after each duel or
 * refresh, while tickets follow their own notification. The countdown also keeps recover_time
 * current, which the view reads when it asks the player to leave.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { listen } from '#core/listen';
import { Now } from '#core/serverTime';
import type { Node } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showHead } from '#ui/components/showHead';
import { showTimeBySecond } from '#util/time/durations';
import { shorten } from '../shorten';
import type { S2CFamilyPkPreFight } from '../wire';
import type { FamilyPetFightView } from './FamilyPetFightView';

const SECOND = 1000;
const NAME_LENGTH = 7;

/** What a fight's page shows beside the dogs: who fights, the player's contribution, and when tired dogs have recovered. */
export class FightFacts {
  /** Seconds until the player's tired dogs have recovered. */
  recover_time = 0;
  private readonly recovery: CountdownRenderer<Node>;

  constructor(private readonly view: FamilyPetFightView) {
    this.recovery = new CountdownRenderer<Node>(view.btnBack);
    // The listener only hears of later changes, so the constructor writes the first amount itself.
    listen(view, { UPDATE_FAMILY_PK_TICKET: () => this.showTickets() });
    this.showTickets();
  }

  showPlayers({ self_player, other_player, recover_time }: S2CFamilyPkPreFight): void {
    const { player_id, name, gender, month_card_lv } = other_player;
    // Both sides name this box playerInfoBox, so the lookup has to go through boxRed here and
    // through boxBlue in own.
    const rival = this.view.preFightBox.getChildByName('boxRed').getChildByName('playerInfoBox');
    showHead(rival.getChildByName('head'), player_id, other_player, 'familyPetFightView');
    rival.getChildByName('imgSex').setGender(gender, month_card_lv);
    rival.getChildByName('neme').text = shorten(name, NAME_LENGTH);
    showHead(this.own.getChildByName('head'), '', self_player);
    this.updateSelfPlayerInfoPanel(self_player.contribution, recover_time);
  }

  updateSelfPlayerInfoPanel(contribution: number, seconds: number): void {
    this.own.getChildByName('boxContribution').getChildByName('gxnum').text = contribution;
    const chip = this.own.getChildByName('boxRecovery');
    // The seconds become a deadline in milliseconds, and each tick turns what is left back into
    // whole seconds. For 90 seconds the deadline is Now() + 90000, and with 89400 left
    // recover_time is 89. The chip stays until nothing is left, so it reads zero during the last
    // second.
    this.recovery.resetAndStart(Now() + seconds * SECOND, (_, left) => {
      this.recover_time = Math.floor(left / SECOND);
      chip.visible = left > 0;
      chip.getChildByName('timenum').text = showTimeBySecond(this.recover_time);
    });
  }

  private showTickets(): void {
    this.view.labTickets.text = PlayerProxy.getCurPlayerProxy().bag.getItemAmount(T.FAMILY_PK_TICKET);
  }

  private get own() {
    return this.view.preFightBox.getChildByName('boxBlue').getChildByName('playerInfoBox');
  }
}
