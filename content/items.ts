/*
 * Maps the short names of what players own to an id, an icon and a name in two languages. The
 * helpers prop and sign turn a bare picture name into a path and hand it to item, which builds the
 * entry. The keys of the finished table also form a type, so misspelt names fail to compile.
 * Entries may share a picture and even a name, as the three diamonds do, so neither identifies an
 * item.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { Words } from './Words';

interface Item {
  /**
   * Comes from a config constant whose name can differ from the key in the table: shield uses
   * SUGAR, and trick uses DAMAGE_ITEM.
   */
  id: number;
  /**
   * A path with folder and extension. It is a plain string, so the compiler can't notice a picture
   * that doesn't exist.
   */
  icon: string;
  name: Words;
}

/**
 * Takes the icon path as it is, which fish needs because its picture lies outside the folders of
 * prop and sign. Chinese comes before English; swapping them would still compile.
 */
const item = (id: number, icon: string, cn: string, en: string): Item => ({ id, icon, name: { cn, en } });
/**
 * Turns prop01 into getprops/icon_prop01.png. Pass the name without icon_, or the prefix appears
 * twice.
 */
const prop = (id: number, icon: string, cn: string, en: string) =>
  item(id, `getprops/icon_${icon}.png`, cn, en);
/**
 * Adds no icon_ prefix, unlike prop: shield becomes icons/shield.png.
 */
const sign = (id: number, icon: string, cn: string, en: string) => item(id, `icons/${icon}.png`, cn, en);

/** What players can own, by the names that rewards use. */
export const items = {
  coin: prop(T.COIN, 'prop01', '金币', 'Coins'),
  strength: prop(T.STRENGTH, 'boom01', '体力', 'Energy'),
  star: prop(T.STAR, 'star_1', '星星', 'Stars'),
  dog_food: prop(T.DOG_FOOD, 'dogfood', '狗粮', 'Dog food'),
  diamond: prop(T.DIAMOND_ITEM_TYPE, 'package_gem', '钻石', 'Diamonds'),
  free_diamond: prop(T.FREE_DIAMOND_ITEM_TYPE, 'package_gem', '钻石', 'Diamonds'),
  paid_diamond: prop(T.PAID_DIAMOND_ITEM_TYPE, 'package_gem', '钻石', 'Diamonds'),
  inspiration: prop(T.INSPIRATION, 'boom11', '灵感', 'Inspiration'),
  shield: sign(T.SUGAR, 'shield', '护盾', 'Shield'),
  skill_point: sign(T.SKILL_POINT, 'star_blue', '技能点', 'Skill point'),
  share_coin: prop(T.SHARE_COIN, 'prop01', '分享金币', 'Shared coins'),
  ad_coin: prop(T.AD_COIN, 'prop01', '视频金币', 'Video coins'),
  thousand_coin: prop(T.THOUSAND_COIN, 'prop01', '千金', 'A thousand coins'),

  gift: sign(T.GIFT_ITEM, 'gift', '礼物', 'Gift'),
  trick: sign(T.DAMAGE_ITEM, 'paw', '捣蛋', 'Trick'),
  super_trick: sign(T.SUPER_DAMAGE_ITEM, 'paw', '超级捣蛋', 'Super trick'),
  guess: sign(T.GUESS_ITEM, 'question', '猜一猜', 'Guess'),
  super_red_bag: sign(T.SUPER_RED_BAG, 'red_bag', '超级红包', 'Super Red Packet'),
  group_red_bag: sign(T.GROUP_RED_BAG, 'red_bag', '群红包', 'Group red packet'),
  level_lottery: sign(T.QUICK_PASSLEVEL_LOTTERY_ITEM, 'wheel', '过关抽奖', 'Level lottery'),
  fate_link: sign(T.FATE_LINK_TRIGGER, 'heart', '缘分', 'Fate'),

  bone_ss: prop(T.WHITE_BONE_SS, 'gutou_ss', '白骨头', 'White bone'),
  bone_sss: prop(T.YELLOW_BONE_SSS, 'gutou_sss', '黄骨头', 'Yellow bone'),
  bone_ssss: prop(T.COLOR_BONE_SSSS, 'gutou_ssss', '彩骨头', 'Rainbow bone'),
  bone_sssss: prop(T.GOLD_BONE_SSSSS, 'gutou_sssss', '金骨头', 'Golden bone'),
  secret_food: prop(T.NormalDogFood, 'secretdogfood_1', '秘制狗粮', 'Secret dog food'),
  precious_food: prop(T.PreciousDogFood, 'secretdogfood_2', '珍稀狗粮', 'Precious dog food'),

  dog_ticket: prop(T.COMMON_PET_TICKET, 'giftticket', '抽狗券', 'Dog ticket'),
  clothes_ticket: prop(T.PET_CLOTHES_TICKET, 'choujiangquan', '服装券', 'Clothes ticket'),
  furniture_ticket: prop(T.FURNITURE_TICKET, 'furniture_ticket_1', '家具券', 'Furniture ticket'),
  family_ticket: sign(T.FAMILY_PK_TICKET, 'ticket_family', '小区对决券', 'Family battle ticket'),
  arena_ticket: prop(T.ARENA_PK_TICKET, 'pk', '竞技券', 'Arena ticket'),
  level_ticket: prop(T.QUICK_PASSLEVEL_TICKET, 'tongguanka', '通关卡', 'Level pass'),
  king_dog_ticket: sign(T.KING_DOG_TICKET, 'ticket_champion', '金牌狗领养券', 'Champion adoption ticket'),
  adventure_ticket: sign(T.DOG_ADVENTURE_BUFF_TICKET, 'ticket_adventure', '探险券', 'Adventure ticket'),
  choose_dog_s: sign(T.CHOOSE_PET_TICKET_S, 'ticket_dog_s', 'S级选狗券', 'S dog of your choice'),
  choose_dog_ss: sign(T.CHOOSE_PET_TICKET_SS, 'ticket_dog_ss', 'SS级选狗券', 'SS dog of your choice'),
  choose_dog_sss: sign(T.CHOOSE_PET_TICKET_SSS, 'ticket_dog_sss', 'SSS级选狗券', 'SSS dog of your choice'),
  choose_dog_ssss: sign(
    T.CHOOSE_PET_TICKET_SSSS,
    'ticket_dog_ssss',
    'SSSS级选狗券',
    'SSSS dog of your choice',
  ),
  accessory_ticket: prop(T.ACCESSORY_TICKET, 'acc_ticket1', '配饰卡', 'Accessory ticket'),
  toy_ticket: prop(T.TOY_TICKET, 'toy_ticket', '玩具券', 'Toy ticket'),
  mansion_ticket: prop(T.MANSION_TICKET, 'haozhai_ticket_1', '别墅券', 'Mansion ticket'),
  adv_mansion_ticket: prop(T.ADV_MANSION_TICKET, 'haozhai_ticket_2', '高级别墅券', 'Grand mansion ticket'),

  dragonfly: prop(T.DRAGON_FLY, 'fly', '竹蜻蜓', 'Bamboo copter'),
  dart: prop(T.DART, 'fuhuoquan', '复活飞镖', 'Second-chance dart'),
  marble_refresh: prop(T.MARBLE_REFRESH, 'refresh', '刷新卡', 'Refresh card'),
  trumpet: sign(T.TRUMPET_ITEM, 'bell', '小喇叭', 'Trumpet'),
  key: sign(T.KEY, 'unlock', '钥匙', 'Key'),
  family_gift: sign(T.LIVENESS_GIFT, 'gift_purple', '小区礼盒', 'Family gift box'),
  fish: item(T.FISH_ITEM, 'home/petsystem/icon_fish01.png', '小鱼干', 'Dried fish'),
  week_card: sign(T.WEEK_CARD, 'card_week', '猫咪周卡', 'Cat week card'),
  week_dog_card: sign(T.WEEK_DOG_CARD, 'card_week', '狗狗周卡', 'Dog week card'),
  monthly_dog: sign(T.MONTHLY_DOG, 'card_month', '狗狗月礼', 'Monthly dog gift'),
  monthly_clothes: sign(T.MONTHLY_CLOTHES, 'card_month', '服装月礼', 'Monthly clothes gift'),

  cat_claw: prop(T.CAT_CLAW, 'foot1', '粉色猫爪', 'Pink cat paw'),
  dog_claw: prop(T.DOG_CLAW, 'foot2', '橙色狗爪', 'Orange dog paw'),
  pig_claw: prop(T.PIG_CLAW, 'foot3', '紫色猪爪', 'Purple pig foot'),
  alarm_bell: sign(T.ALARM_BELL, 'bell', '警铃', 'Alarm bell'),
} satisfies Record<string, Item>;

/**
 * Stays a union of the exact keys because the table uses `satisfies`; annotating it as
 * Record<string, Item> would widen this to string and let any name through. Renaming a key
 * therefore breaks the build wherever the old name is still used with this type.
 */
export type ItemName = keyof typeof items;
