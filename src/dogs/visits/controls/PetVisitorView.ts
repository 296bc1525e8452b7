/*
 * Fills the plate over a visited yard and sets its follow and like buttons. Everything shown is
 * read afresh from the visit manager, so `updateView` may run only once the manager holds the
 * yard's info, and has to run again for another yard. The thanks for a like come separately,
 * through `showThanks`.
 */
import { GameLanguage } from '#config/GameLanguage';
import { LIKE, LIKED } from '#config/TextId';
import { otherPlayers } from '#hud/otherPlayers';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { setImage } from '../../components/parts';
import { PetVisitorMgr } from '../PetVisitorMgr';
import { showOwner } from '../parts';
import type { YardOwner } from '../wire';
import { PetVisitorMediator } from './PetVisitorMediator';

const manager = PetVisitorMgr.getInstance;

/** The owner's plate and the controls over a visited yard. It stays until the scene is left. */
export class PetVisitorView extends ui.game.petBreed.petVisitorUI {
  static readonly mediator = PetVisitorMediator;

  get userInfo(): YardOwner {
    return manager().backyardInfo!.user_info;
  }

  updateView(): void {
    showOwner(this.boxPetOwnerInfo, this.userInfo, manager().getBankIdleTime('ALL_COIN'), 'PetVisitorView');
    this.updateBtnConcern();
    this.updateBtnLike();
    // Ends a thank-you that is still showing, so that it doesn't carry over to the owner now on
    // the plate.
    this.ThumbsUp.reset();
    this.Nameplate.play();
  }

  updateBtnConcern(): void {
    // The two buttons share one place on the plate, so exactly one of them is visible.
    this.btnfollowed.visible = otherPlayers.isFollowed(this.userInfo.player_id);
    this.btnConcern.visible = !this.btnfollowed.visible;
  }

  updateBtnLike(): void {
    // Anything but 0, including no info at all, gives a dead button that reads LIKED.
    const canLike = manager().backyardInfo?.today_liked === 0;
    this.btnLike.mouseEnabled = canLike;
    this.btnLike.getChildByName('caption').text = GameLanguage.getTextById(canLike ? LIKE : LIKED);
    setImage(
      this.btnLike.getChildByName('icon'),
      `petBreed/petVisitor/btn_${canLike ? '' : 'yi'}dianzan.png`,
    );
  }

  /** The owner thanks the player for their like. */
  showThanks(): void {
    this.textLiked.text = manager().getRandomLikeFeedbackText();
    showHead(this.likeHead, this.userInfo.player_id, this.userInfo, 'PetVisitorView');
    this.ThumbsUp.play();
  }
}
