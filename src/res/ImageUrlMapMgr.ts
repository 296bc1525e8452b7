import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { getItemIcon } from '#config/items';
import { GRADES } from '#content/art/dogs/breeds';
import type { Node } from '#engine';
import { getCompParentView } from '#util/display/pages';
import { ResManager } from './ResManager';

const COIN = 'icon_prop01';

/** Item images by type, with optional variants for small icons (`icon`) and reward lists (`reward`). */
const IMAGES: { readonly [T in ITEM_PROP_TYPE]?: { image?: string; icon?: string; reward?: string } } = {
  [ITEM_PROP_TYPE.COIN]: both(COIN),
  [ITEM_PROP_TYPE.STRENGTH]: both('icon_boom01'),
  [ITEM_PROP_TYPE.DOG_FOOD]: { image: 'icon_dogfood03', icon: 'icon_dogfood01', reward: 'icon_dogfood' },
  [ITEM_PROP_TYPE.DIAMOND_ITEM_TYPE]: both('icon_package_gem'),
  [ITEM_PROP_TYPE.FREE_DIAMOND_ITEM_TYPE]: both('icon_package_gem'),
  [ITEM_PROP_TYPE.PAID_DIAMOND_ITEM_TYPE]: { image: 'icon_package_gem' },
  [ITEM_PROP_TYPE.FURNITURE_TICKET]: { image: 'icon_furniture_ticket_1' },
  [ITEM_PROP_TYPE.WHITE_BONE_SS]: both('icon_gutou_ss'),
  [ITEM_PROP_TYPE.YELLOW_BONE_SSS]: both('icon_gutou_sss'),
  [ITEM_PROP_TYPE.COLOR_BONE_SSSS]: both('icon_gutou_ssss'),
  [ITEM_PROP_TYPE.GOLD_BONE_SSSSS]: both('icon_gutou_sssss'),
  [ITEM_PROP_TYPE.COMMON_PET_TICKET]: both('icon_giftticket'),
  [ITEM_PROP_TYPE.DRAGON_FLY]: both('icon_fly'),
  [ITEM_PROP_TYPE.DART]: both('icon_fuhuoquan'),
  [ITEM_PROP_TYPE.NormalDogFood]: { image: 'icon_secretdogfood_1' },
  [ITEM_PROP_TYPE.PreciousDogFood]: both('icon_secretdogfood_2'),
  [ITEM_PROP_TYPE.MARBLE_REFRESH]: { image: 'icon_refresh' },
  [ITEM_PROP_TYPE.ARENA_PK_TICKET]: { image: 'icon_pk' },
  [ITEM_PROP_TYPE.PET_CLOTHES_TICKET]: both('icon_choujiangquan'),
  [ITEM_PROP_TYPE.DOG_CLAW]: { reward: 'icon_foot2' },
  [ITEM_PROP_TYPE.CAT_CLAW]: { reward: 'icon_foot1' },
  [ITEM_PROP_TYPE.PIG_CLAW]: { reward: 'icon_foot3' },
  [ITEM_PROP_TYPE.FAMILY_PK_TICKET]: { reward: 'icon_dogfood' },
  [ITEM_PROP_TYPE.INSPIRATION]: { reward: 'icon_boom11' },
  [ITEM_PROP_TYPE.MANSION_TICKET]: { reward: 'icon_haozhai_ticket_1' },
  [ITEM_PROP_TYPE.ADV_MANSION_TICKET]: { reward: 'icon_haozhai_ticket_2' },
};

/** Resolves the image paths of items and dog grades. Returns '' when there is no image. */
export class ImageUrlMapMgr {
  static getItemImgUrl(type: ITEM_PROP_TYPE): string {
    if (type === ITEM_PROP_TYPE.LIVENESS_GIFT) return ResManager.getResDir(getItemIcon(type));
    return pathOf(IMAGES[type]?.image);
  }

  static getItemIconImgUrl(type: ITEM_PROP_TYPE): string {
    return pathOf(IMAGES[type]?.icon) || ImageUrlMapMgr.getItemImgUrl(type);
  }

  /** The badge of a grade from 1 to 10. */
  static getDogFenImgUrl(grade: number): string {
    const letters = GRADES[grade - 1];
    return ResManager.getResDir(letters ? `commonDog/fen_${letters}.png` : '');
  }

  static getDogFrameLvImgUrl(grade: number): string {
    return ResManager.getResDir(GRADES[grade - 1] ? `commonDog/frame_lv${grade}.png` : '');
  }

  /** The light behind a kind of dog, such as "1001". */
  static getDogBgLightImgUrl(kind: string): string {
    return ResManager.getResDir(`commonLight/${kind.slice(2, 4)}019.png`);
  }
}

/** The icon of an item in a list of rewards; a coin for those without one. */
export function getResDirByType(type: ITEM_PROP_TYPE): string {
  return pathOf(IMAGES[type]?.reward ?? COIN);
}

/** Redirects dog images to the common dog atlas, on pages that declare they have it loaded. */
export function checkParentResPath(path: string, sprite: Node): string {
  const page = getCompParentView(sprite).constructor as { readonly showsCommonDogs?: boolean };
  return page.showsCommonDogs ? path.replace('petBreed', 'commonDog') : path;
}

/** Uses one image for every purpose. */
function both(image: string): { image: string; reward: string } {
  return { image, reward: image };
}

function pathOf(image: string | undefined): string {
  return ResManager.getResDir(image ? `getprops/${image}.png` : '');
}
