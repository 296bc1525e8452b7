/*
 * Lays out the replay of a battle whose course is already in its input, and turns the page's
 * buttons into calls on a player that steps through the actions. Control begins in `start`, which
 * picks the backdrop, places the dogs, builds the bars around them and hands these to a
 * `PetBattlePlayer` as callbacks; from then on the player drives the page. The input and the
 * player are the shared state, both null until `start` runs. When a battle ends, only the input's
 * callback runs and the page stays; a restart closes it through a notification.
 */
import { GameLanguage } from '#config/GameLanguage';
import { EVIL_DOG } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { clock } from '#engine';
import { ResManager } from '#res/ResManager';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import { fillPage } from '#util/display/pages';
import { BattlePetObj, type DogBox, type Force } from './BattlePetObj';
import { Effects } from './Effects';
import { BattleMode } from './enums';
import { HeadBar } from './HeadBar';
import type { BattleInput } from './input';
import { PetBattlePlayer } from './PetBattlePlayer';
import { PetBattlePlayMediator } from './PetBattlePlayMediator';
import { TurnBar } from './TurnBar';
import { traitPlates } from './traitPlates';
import type { Fighter, FightPlayer } from './wire';

/** The pause before the first action, in which the player sees who is fighting. */
const BEFORE_START = 1300;
const THROTTLE = 200;
const BOSS = {
  body: 'operatingActivities/dogAdventure/img_boss_dog.png',
  head: 'operatingActivities/dogAdventure/img_boss_dog_head.png',
};

/** Shows a battle that the server has decided. */
export class PetBattlePlayView extends ui.game.dogBattle.DogFightUI {
  static readonly mediator = PetBattlePlayMediator;

  /**
   * Null until `start` has built the dogs and bars. The buttons are wired earlier, in `init`, so
   * their handlers allow for its absence.
   */
  battle_player: PetBattlePlayer | null = null;
  /** Whether the battle is to start over on a new page. */
  isRestarting = false;
  /**
   * Kept because the watch button's picture depends on `src` long after `start` has returned.
   */
  private input: BattleInput | null = null;

  override init(): void {
    super.init();
    this.btnAttac.onClick(this, this.btnShowResult, { throttle: THROTTLE });
    this.btnWatch.onClick(this, this.onBtnWatch, { throttle: THROTTLE });
    this.btnReplay.onClick(this, () => this.battle_player?.replay(), { throttle: THROTTLE });
  }

  /** Sets up the battle and starts it. A page shows only one. */
  start(input: BattleInput): void {
    // A second battle would put another player and timer on the same dogs, so it is dropped, and
    // none of its callbacks run from here.
    if (this.input) return;
    this.input = input;
    const { video_data: battle, src, callback } = input;
    // Of the stored battles, only `see_record_wheel_battle` gets the peak look;
    // `see_record_normal` doesn't. The boss's mode comes without a prefix.
    const [isPeak, isBoss] = [src === `see_record_${BattleMode.WHEEL_BATTLE}`, src === BattleMode.BOSS_DEVIL];
    if (isPeak) {
      this.imgGrassland.skin = ResManager.getResDir('bigColorful/bg_dianfeng.jpg');
      this.boxBlue.getChildByName('panel').skin = ResManager.getResDir('dogBattle/pnl_cd_a.png');
    }
    this.dogAdventureBg.visible = isBoss;
    this.boxBlue.getChildByName('bg').visible = !isBoss;
    // Needs `input` to be set, since the suffix `_a` comes from its `src`.
    this.showWatchButton();

    const dogs = this.placeDogs(input);
    // Someone watching a battle between two others isn't the defender, so the head bar follows the
    // attacker's dogs.
    const own: Force = battle.defense_info.player_id === playerId() ? 'defender' : 'attacker';
    const heads = new HeadBar(this.boxBlue, dogs[own]);
    const turns = new TurnBar(this.boxMsg, battle);
    this.showPlayer('boxOwn', input.attack_player_info);
    this.showPlayer('boxEnemy', input.defense_player_info);
    // Comes after `showPlayer`, because it replaces the head and name just set for the defender.
    if (isBoss) this.showBoss(dogs.defender);

    this.battle_player = new PetBattlePlayer(
      battle,
      {
        dogs,
        showTurn: (action, index) => turns.show(action, index),
        // Each attack reports the HP of both dogs. Without the check on the side, a hit on the
        // opponent's slot 0 would change the head of the player's own dog in slot 0.
        showHp: (dog, slot) => dog.force === own && heads.update(slot, dog.hp),
        shake: () => this.wiggle.play(),
      },
      { ended: () => callback?.(), restart: () => this.restart() },
      this,
    );
    clock.once(BEFORE_START, this, () => this.battle_player!.play());
  }

  /**
   * The player ends the battle within this call, even in the middle of an action. A step still
   * waiting on the clock then finds the battle ended and does nothing.
   */
  btnShowResult(): void {
    this.battle_player?.skip();
    this.btnWatch.disabled = true;
  }

  /**
   * Ignored before the first action, and from a pause until the action on the screen is over.
   * Otherwise a quick second tap would start the next action while the current one still runs.
   */
  private onBtnWatch(): void {
    const player = this.battle_player;
    if (!player?.isWatchable) return;
    if (player.isPaused) player.play();
    else player.pause();
    // The picture changes at once, although a pause lets the current action finish.
    this.showWatchButton();
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    fillPage(this, this.imgGrassland, this.dogAdventureBg);
  }

  private showWatchButton(): void {
    const picture = this.battle_player?.isPaused ? 'btn_bofang' : 'btn_zanting';
    const variant = this.input?.src === `see_record_${BattleMode.WHEEL_BATTLE}` ? '_a' : '';
    this.btnWatch.skin = ResManager.getResDir(`dogBattle/${picture}${variant}.png`);
  }

  /**
   * A fighter's index in its list picks its box, and the `index` in an action finds the same dog
   * again, so neither list may be reordered.
   */
  private placeDogs({ video_data }: BattleInput): Record<Force, BattlePetObj[]> {
    const { attack_info, defense_info } = video_data;
    const plateOf = traitPlates(video_data);
    const effects = new Effects(this.adultDog01.parent!);
    const place = (force: Force, boxes: readonly DogBox[], fighters: readonly Fighter[]) => {
      // With three fighters, slots 0 to 2 show and 3 and 4 are hidden. A dog that starts with 0 HP
      // keeps its box. A sixth fighter would have none.
      for (const [slot, box] of boxes.entries()) box.visible = slot < fighters.length;
      return fighters.map(
        (fighter, slot) => new BattlePetObj(force, boxes[slot]!, fighter, plateOf(fighter.tag), effects),
      );
    };
    const { adultDog01, adultDog02, adultDog03, adultDog04, adultDog05 } = this;
    const { enemyDog01, enemyDog02, enemyDog03, enemyDog04, enemyDog05 } = this;
    return {
      attacker: place(
        'attacker',
        [adultDog01, adultDog02, adultDog03, adultDog04, adultDog05],
        attack_info.fight_list,
      ),
      defender: place(
        'defender',
        [enemyDog01, enemyDog02, enemyDog03, enemyDog04, enemyDog05],
        defense_info.fight_list,
      ),
    };
  }

  private showPlayer(name: 'boxOwn' | 'boxEnemy', player: FightPlayer): void {
    const plate = this.boxMsg.getChildByName(name);
    showHead(plate.getChildByName('imgHead'), '', player);
    plate.getChildByName('labmsg').text = player.name;
  }

  private showBoss(dogs: readonly BattlePetObj[]): void {
    for (const { pet } of dogs) {
      pet.skin = ResManager.getResDir(BOSS.body);
      pet.hideDress();
    }
    const plate = this.boxMsg.getChildByName('boxEnemy');
    plate.getChildByName('imgHead').skin = ResManager.getResDir(BOSS.head);
    plate.getChildByName('labmsg').text = GameLanguage.getTextById(EVIL_DOG);
  }

  /** The same battle opens on a new page once this one has closed. */
  private restart(): void {
    // Set before the notification, so that whatever reacts to the closing can already tell a
    // restart from an ordinary close.
    this.isRestarting = true;
    notify('HIDE_BATTLE_PLAYER');
  }
}
