/*
 * Writes the challenge's state and replies into the HUD's labels and boxes, and starts the
 * matching timelines. Both reply methods take the same ChallengeCommitted: showSupress reads the
 * fields of a challenge that goes on, endGame those of one that is over. Defaults fill in for
 * absent fields. Places reach the button through showLevel, whether they come from a level update
 * or from a reply.
 */
import { CROWNS_MISSED, LEVEL } from '#config/TextId';
import { getTextById } from '#config/texts';
import { AniProxy } from '#res/animation/AniProxy';
import * as ui from '#ui/pages';
import { renderText } from '#util/text/renderText';
import { TurntableManager } from '../../turn/TurntableManager';
import type { CrownLevelInfo } from '../crownLevelInfo';
import type { ChallengeCommitted } from '../wire';
import { CrownChallengeMediator } from './CrownChallengeMediator';

const HEAD_STEP = 120;

/** The crown challenge's HUD. */
export class CrownChallengeView extends ui.game.main.CrownChallengeUI {
  static readonly mediator = CrownChallengeMediator;

  updateLevelInfo({ level, myRank }: CrownLevelInfo): void {
    this.level.text = renderText(getTextById(LEVEL), { level });
    this.showLevel(myRank);
  }

  /** Shows the player's place, counted from 0. A negative one is hidden. */
  showLevel(place: number): void {
    this.top_btn3.visible = place >= 0;
    this.top_btn3.getChildByName('lab_num').text = String(place + 1);
  }

  /** Shows the players just overtaken and the places gained. */
  showSupress({ surpass_list = [], rank_up = 0, rank_place = -1 }: ChallengeCommitted, myRank: number): void {
    if (surpass_list.length > 0) {
      // The list gets 120 of width per head, so three overtaken players make it 360 wide.
      this.list_players.width = HEAD_STEP * surpass_list.length;
      this.list_players.array = surpass_list;
      this.box_people.visible = true;
      this.chaoyue.play();
    }
    if (rank_up > 0) {
      this.lab_surpass.text = String(rank_up);
      this.box_surpass.visible = true;
      this.surpass.play();
    }
    // Places count down towards 0 as the player climbs, so gains are subtracted. Without a place
    // in the reply, myRank 7 and rank_up 2 give 5, which is shown as 6. An unranked -1 with no
    // gain stays -1 and hides the button.
    this.showLevel(rank_place >= 0 ? rank_place : myRank - rank_up);
  }

  endGame({ level = 0, surpass_name = '', suprpass_icon = '' }: ChallengeCommitted, isRecord: boolean): void {
    const box = this.box_settlement;
    const beaten = box.getChildByName('box_surpass');
    box.getChildByName('level').text = String(level);
    box.getChildByName('missed').text = renderText(getTextById(CROWNS_MISSED), {
      num: TurntableManager.getInstance().crownsLeft,
    });
    box.getChildByName('new').visible = isRecord;
    beaten.visible = surpass_name !== '';
    beaten.getChildByName('name').text = surpass_name;
    beaten.getChildByName('img_head').skin = suprpass_icon;
    box.visible = this.coversScene = true;
    this.jiesuan.play();
    this.jiesuan2.play(0, true);
    AniProxy.playLiHua(this);
  }
}
