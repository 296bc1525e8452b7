/*
 * Creates the family's chat on the first visit and reuses it afterwards. While `familyInHub` has
 * no `createTab`, entering does nothing, and the next visit tries again.
 */
import { familyInHub } from './familyInHub';
import type { SocialChatView } from './SocialChatView';

/** The hub's place for the family's chat. */
export class FamilyTab {
  private content?: { enter(): void };

  constructor(private readonly view: SocialChatView) {}

  enter(): void {
    this.content ??= familyInHub.createTab?.(this.view.box_union, () => this.view.closeView());
    this.content?.enter();
  }
}
