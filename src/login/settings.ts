/** Settings that host builds override. These are the values for the local build. */
export const loginSettings = {
  /** The game's operator, which Chinese channels must show on the login page by law. */
  operator: {
    rights: '著作权人：甜甜圈狗狗工作室',
    publisher: '出版单位：甜甜圈狗狗工作室',
  },
  /** The folder of the login page's character animations, shared by all game versions. */
  skeResUrl: 'game/ani/',
  innerSkeResUrl: 'game/ani/',
  /** Test builds only: the clipboard text that enables the manual login. If empty, the clipboard isn't read. */
  DEBUG_CLIPBOARD_STRING: '',
  /** The image used by the testers' share button. */
  testImage: 'game/common/coin.png',
};
