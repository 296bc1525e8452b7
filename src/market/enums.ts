/** The goods id of the monthly VIP card. It is also the main gift of the offer node 6001. */
export const VIP_GOODS_ID = 100001;
/** The card that only removes ads. */
export const SMALL_VIP_ID = 100002;
export const BREED_VIP_ID = 100003;
/** The `cLayout` of goods that the shop shows side by side. */
export const GOODS_LIST_ITEM_LAYOUT = 4;
