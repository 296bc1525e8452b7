import { listen } from '#core/listen';
import { update_family_readindex } from '../../model/chat';
import type { MainFamilyView } from '../MainFamilyView';
import { spread } from '../spread';
import type { FamilyTab } from '../tabs';
import { FamilyChatList } from './FamilyChatList';
import { FamilyComposer } from './FamilyComposer';
import { Greeting } from './Greeting';
import { NoticeBoard } from './NoticeBoard';
import { RecruitButton } from './RecruitButton';

/** The chat tab: the notice board, what members can do each day, and the messages. */
export class FamilyChatContent implements FamilyTab {
  readonly list: FamilyChatList;
  readonly greeting: Greeting;
  private readonly recruit: RecruitButton;
  private readonly composer: FamilyComposer;

  constructor(private readonly view: MainFamilyView) {
    const arrange = () => this.arrangeActions();
    this.list = new FamilyChatList(view);
    this.composer = new FamilyComposer(view);
    this.greeting = new Greeting(view, arrange);
    this.recruit = new RecruitButton(view.btnUnionJoin, arrange);
    new NoticeBoard(view);
    listen(view, { UPDATE_FAMILY_MSGS: () => view.boxChat.visible && update_family_readindex() });
    view.btnUnionGift.visible = view.btnJoin.visible = false;
  }

  enter(): void {
    this.composer.reset();
    this.greeting.checkShowSignInBtn();
    this.recruit.load();
    this.list.scrollToButtom();
    update_family_readindex();
  }

  private arrangeActions(): void {
    const { btn_family_sign, boxHello, btnUnionGift, btnUnionJoin, btnJoin, boxChat } = this.view;
    spread([btn_family_sign, boxHello, btnUnionGift, btnUnionJoin, btnJoin], { x: 0, width: boxChat.width });
  }
}
