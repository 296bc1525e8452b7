/*
 * Fills a letter with one invitation and asks to join its family when the player accepts. The
 * buttons are wired once in init, while showInvitation can run again on the open view: it
 * overwrites the stored id and the drawn fields together, so what the player reads and what the
 * button joins stay the same family.
 */
import { GameLanguage } from '#config/GameLanguage';
import { DEAR_PLAYER, FAMILY_LEADER_TITLE, VICE_LEADER_TITLE } from '#config/TextId';
import { PlayerProxy } from '#player/PlayerProxy';
import { drawFamilyLevel } from '#ui/components/drawFamilyLevel';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { FamilyPost } from '../enums';
import { SealedLetter } from '../letter/SealedLetter';
import { sendReqJoinFamily } from '../model/membership';
import type { FamilyInvitation } from '../wire';

/** A letter that invites the player to a family. A newer invitation takes its place. */
export class FamilyInviteView extends ui.game.union.InviteJoinUI {
  private readonly letter = new SealedLetter(this);
  private family_id = '';

  override init(): void {
    super.init();
    this.btnRefuse.onClick(this, this.closeView);
    this.btnOk.onClick(this, () => {
      // Reads the id at the tap, not when the handler is set, so a newer invitation changes which
      // family is joined.
      sendReqJoinFamily(this.family_id);
      this.closeView();
    });
  }

  showInvitation({ family_data, invite_player }: FamilyInvitation): void {
    const { family_name, family_score } = family_data;
    const { name, post, icon, star } = invite_player;
    this.family_id = family_data.family_id;
    this.invitePlayerName.text = GameLanguage.getFormatTextByTextID(DEAR_PLAYER, {
      val0: PlayerProxy.getCurPlayerProxy().nickname,
    });
    this.familyname.text = family_name;
    drawFamilyLevel(this.boxUnion, family_score);
    this.sayerLabel.text = name + titleOf(post);
    showHead(this.invitePlayerHead, '', { icon });
    this.title.text = star;
    // Runs on every invitation, so a replacement comes sealed even if the earlier letter was
    // already unfolded.
    this.letter.arrive();
  }
}

function titleOf(post: FamilyPost): string {
  if (post === FamilyPost.LEADER) return GameLanguage.getTextById(FAMILY_LEADER_TITLE);
  return post === FamilyPost.VICE_LEADER ? GameLanguage.getTextById(VICE_LEADER_TITLE) : '';
}
