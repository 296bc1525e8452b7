/** What a build for a host sets; these are the values of the local one. */
export const loginSettings = {
  /** Who runs the game, as the law has it shown on the login page of the Chinese channels. */
  operator: {
    rights: '著作权人：甜甜圈狗狗工作室',
    publisher: '出版单位：甜甜圈狗狗工作室',
  },
  /** Where the figures of the login page lie: a folder that all versions of the game share. */
  skeResUrl: 'game/ani/',
  innerSkeResUrl: 'game/ani/',
  /** In builds for testers: a text in the clipboard that leads to the login by hand. Empty, the clipboard is left alone. */
  DEBUG_CLIPBOARD_STRING: '',
  /** The picture of the testers' share button. */
  testImage: 'game/common/coin.png',
};
