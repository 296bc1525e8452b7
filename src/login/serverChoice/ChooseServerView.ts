/*
 * Fills the server selection page and reacts to taps on it. The first tab lists recommended
 * servers; the second lists groups, and choosing a group puts its servers into the list beside it.
 * Both server lists share one row renderer and hand the tapped server to `chooseServer`, which
 * decides whether to prompt. Lists hold plain server numbers, and the details are read from
 * `accounts` whenever a row is drawn. The mediator fills the recommended list again when a server
 * list notification arrives.
 */
import type { Box, Button, Image, Label, List, Node } from '#engine';
import { accounts } from '#net/accounts';
import { getGenderIcon } from '#res/genderIcon';
import { getChildEx } from '#scene/lookup';
import { VexaMediator } from '#scene/VexaMediator';
import { CustomTab } from '#ui/CustomTab';
import { tabTexts } from '#ui/kit/texts';
import * as ui from '#ui/pages';
import { chooseServer } from './chooseServer';
import { groupName, recommendedServers, serverGroups, serverName } from './servers';

const SCROLLING = { elasticBackTime: 50, elasticDistance: 50 };

/** Refreshes the page when the server list or the account's roles arrive. */
export class ChooseServerMediator extends VexaMediator<ChooseServerView> {
  static override readonly NAME = 'ChooseServerMediator';
  override readonly notifications = { EVNET_ON_SERVER_LIST: () => this.view.showRecommended() };
}

/** Lets the player switch to another game server. */
export class ChooseServerView extends ui.game.ChooseServerUI {
  static readonly mediator = ChooseServerMediator;

  /**
   * Both server lists are named `listQu`, so each is looked up inside its own box. These
   * initialisers run right after the parent constructor, which must have created the boxes by
   * then.
   */
  private readonly recommended = this.boxRecommend.getChildByName<List<number>>('listQu')!;
  private readonly groups = this.boxAll.getChildByName<List<number[]>>('list_tab')!;
  private readonly all = this.boxAll.getChildByName<List<number>>('listQu')!;

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView, { throttle: 1000 });
    for (const list of [this.recommended, this.all]) {
      Object.assign(list, SCROLLING, { selectable: true });
      list.onRender(this, showServer);
      list.onSelect(this, (index) => chooseServer(list.array[index]!));
    }
    Object.assign(this.groups, SCROLLING, { selectable: true });
    this.groups.onRender(this, this.showGroup);
    // Choosing a group is what fills the server list; nothing else assigns `all.array`.
    this.groups.onSelect(this, (index) => {
      this.all.array = this.groups.array[index];
    });
    // Both handlers are set before `selectTab(0)`, so that the first selection already goes
    // through them.
    const tabs = new CustomTab([this.tabRecommend, this.tabAll]);
    tabs.disSelectHandler = (index, tab) => showTab(tab as Button, index, false);
    tabs.selectHandler = (index, tab) => {
      showTab(tab as Button, index, true);
      this.showPart(index === 1);
    };
    tabs.selectTab(0);
    this.showRecommended();
  }

  showRecommended(): void {
    this.recommended.array = recommendedServers();
  }

  private showPart(all: boolean): void {
    this.boxRecommend.visible = !all;
    this.boxAll.visible = all;
    if (!all) return;
    this.groups.array = serverGroups();
    // Clearing the choice first makes 0 a real change, even if the first group was chosen before.
    // The selection handler then fills the server list from the new groups.
    this.groups.selectedIndex = -1;
    this.groups.selectedIndex = 0;
  }

  /**
   * Draws a group according to the selection at that moment: the chosen one gets `btn_tab01`, the
   * others `btn_tab02`.
   */
  private showGroup(cell: Node, group: number[], index: number): void {
    const isChosen = index === this.groups.selectedIndex;
    (cell as Image).skin = `game/petBreed/btn_tab0${isChosen ? 1 : 2}.png`;
    const title = cell.getChildByName<Label>('title')!;
    title.text = groupName(group);
    mark(title, isChosen);
  }
}

/**
 * Index 1 when chosen, for example, gives `btn_mine_right_1.png`.
 */
function showTab(tab: Button, index: number, isChosen: boolean): void {
  tab.skin = `game/common/btn_mine_${index === 0 ? 'left' : 'right'}_${isChosen ? 1 : 0}.png`;
  mark(tab.getChildByName<Label>('title')!, isChosen);
}

function mark(title: Label, isChosen: boolean): void {
  Object.assign(title, isChosen ? tabTexts.on : tabTexts.off);
}

/**
 * Draws a row of either list. A row can be drawn again for another server, so the badge and the
 * role box are set both ways, not just switched on. Without a role, the box is hidden and its old
 * contents stay untouched.
 */
function showServer(row: Node, server: number): void {
  const role = accounts.roles.get(server);
  row.getChildByName('msgNew')!.visible = accounts.recommandServer.includes(server);
  row.getChildByName<Label>('labelRankNum')!.text = serverName(server);
  const box = row.getChildByName<Box>('boxRole')!;
  box.visible = role !== undefined;
  if (!role) return;
  getChildEx<Label>(box, 'labelStarNum')!.text = role.star;
  getChildEx<Image>(box, 'imgHead')!.skin = role.icon;
  // Only the wide rows of the recommended list have a name and a gender icon; the narrow rows of
  // the other list lack both.
  const name = getChildEx<Label>(box, 'labelName');
  if (name) name.text = role.name;
  const gender = getChildEx<Image>(box, 'imgSex');
  if (gender) gender.skin = getGenderIcon(role.gender);
}
