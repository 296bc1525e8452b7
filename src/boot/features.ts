/*
 * Gathers the game's commands, proxies and scenes in three tables for other code to install. They
 * hold classes, not instances, so whoever reads them decides when each is registered or created.
 * Position matters among the commands, since a later one takes over a notification that an earlier
 * one also binds. Registering can do more than bind: ServerClockCommand also starts its repeating
 * check for a new day. The imports without a name are there for what their modules do on loading;
 * nothing here refers to them, so they look unused but must stay.
 */
import { AccountCommand } from '#account/AccountCommand';
import { DonutScene } from '#activity/donut/DonutScene';
import { CrownGameScene } from '#board/crown/CrownGameScene';
import '#board/hud/words/JumpCoinView';
import { NewCrownScene } from '#board/newCrown/NewCrownScene';
import { GameScene } from '#board/scene/GameScene';
import { TurntableCommand } from '#board/TurntableCommand';
import { ConfProxy } from '#config/ConfProxy';
import { AppProxy } from '#core/AppProxy';
import { SceneCommand } from '#core/scene/SceneCommand';
import { SceneEnum } from '#core/scene/SceneEnum';
import { SubModuleCommand } from '#core/scene/SubModuleCommand';
import type { SceneClass } from '#core/scene/sceneClasses';
import { UIAdaptTest } from '#core/scene/UIAdaptTest';
import { GameTimeLoopCommand } from '#core/time/GameTimeLoopCommand';
import { ViewCommand } from '#core/view/ViewCommand';
import { PetBreedScene } from '#dogs/breeding/PetBreedScene';
import { HomeDiaryCommand } from '#home/diary/HomeDiaryCommand';
import { HomeInfoCommand } from '#home/HomeInfoCommand';
import { HomeScene } from '#home/HomeScene';
import { DressCommand } from '#hud/dress/DressCommand';
import { HeadCommand } from '#hud/heads/HeadCommand';
import { LogCommand } from '#log/LogCommand';
import { LoginScene } from '#login/LoginScene';
import { AdMarketCommand } from '#market/adMarket/AdMarketCommand';
import { MarketCommand } from '#market/MarketCommand';
import { ConfCommand } from '#net/ConfCommand';
import { GameCommand } from '#net/GameCommand';
import { LoginCommand } from '#net/LoginCommand';
import { UserBuffCommand } from '#player/buffs/UserBuffCommand';
import { PlayerCommand } from '#player/PlayerCommand';
import { PlayerProxy } from '#player/PlayerProxy';
import { SkillCommand } from '#player/skills/SkillCommand';
import { SoundCommand } from '#res/sound/SoundCommand';
import { ChannelCommand } from '#social/channels/ChannelCommand';
import '#login/announcement/showAnnouncement';
import '#social/sceneViews';
import { MessageCommand } from '#ui/MessageCommand';
import { FlyItemCommand } from '#ui/reward/FlyItemCommand';
import { RuleCommand } from '#ui/rule/RuleCommand';
import { AppCommand } from './AppCommand';
import { ServerClockCommand } from './ServerClockCommand';

/** Every feature's commands. Where two bind the same notification, the later one has it. */
export const commands = [
  LogCommand,
  SceneCommand,
  LoginCommand,
  GameCommand,
  SoundCommand,
  ConfCommand,
  ViewCommand,
  GameTimeLoopCommand,
  SubModuleCommand,
  HeadCommand,
  SkillCommand,
  AppCommand,
  UserBuffCommand,
  // What has no place in the order.
  PlayerCommand,
  DressCommand,
  ServerClockCommand,
  HomeDiaryCommand,
  HomeInfoCommand,
  TurntableCommand,
  MarketCommand,
  AdMarketCommand,
  AccountCommand,
  ChannelCommand,
  MessageCommand,
  FlyItemCommand,
  RuleCommand,
];

/** The data that all features share. */
export const proxies = [ConfProxy, AppProxy, PlayerProxy];

/**
 * The map is partial, so a lookup can give undefined and callers must allow for it:
 * SceneEnum.NONE, for example, has no entry. The ADAPTUI scene is needed in normal runs too,
 * despite the name of its class: enterLogin switches to it when the configuration can't be read,
 * and shows the choice between restarting and continuing there.
 */
export const scenes: Readonly<Partial<Record<SceneEnum, SceneClass>>> = {
  [SceneEnum.LOGIN]: LoginScene,
  [SceneEnum.GAME_SCENE]: GameScene,
  [SceneEnum.HOME_SCENE]: HomeScene,
  [SceneEnum.DONUT_SCENE]: DonutScene,
  [SceneEnum.PET_BREED_SCENE]: PetBreedScene,
  [SceneEnum.ADAPTUI]: UIAdaptTest,
  [SceneEnum.CROWN_CHALLENGE_SCENE]: CrownGameScene,
  [SceneEnum.NEW_CROWN_SCENE]: NewCrownScene,
};
