/** A text needed before the text table is loaded: simplified Chinese, English, traditional Chinese. */
type BuiltInText = readonly [cn: string, en: string, tra: string];

/**
 * One tuple shared by five ids, 101533 to 101537, so an edit here changes all five captions. A
 * caption that needs wording of its own has to get its own tuple in the table below.
 */
const ENTERING: BuiltInText = [
  '正在进入家居大世界...',
  'Entering the world of homes...',
  '正在進入家居大世界...',
];
/**
 * Shared by 100009 and 100406. The entry 60200201 has the same English word but different
 * characters in both Chinese forms, so it spells out its own tuple and doesn't follow an edit
 * here.
 */
const CONFIRM: BuiltInText = ['确定', 'Confirm', '確定'];
/**
 * Shared by 300003 and 300127. The space between the two characters is part of both Chinese
 * strings, so code that compares the text has to include it.
 */
const TIPS: BuiltInText = ['提 示', 'Tips', '提 示'];

/**
 * A text's position in its tuple equals the language's number in `GameLanguageSupport`: CN 0, EN
 * 1, CN_TRA 2. Entry 100405 at EN is thus 'Retry'. Reordering the enum or a tuple would pair
 * languages with the wrong texts without a type error, as all three are plain strings. An id that
 * isn't listed gives undefined at run time. The keys are integers, so a loop over the object meets
 * them in ascending order, 31100001 before 60200200, and not as written here.
 */
export const builtInTexts: Readonly<Record<number, BuiltInText>> = {
  100001: ['上报', 'Report', '上報'],
  100002: ['程序异常', 'Software irregularity', '程式異常'],
  100009: CONFIRM,
  100010: [
    '服务器正在维护，请稍后再试',
    'The server is under maintenance. Please try again later.',
    '伺服器正在維護，請稍後再試',
  ],
  100011: ['被顶号了', 'Someone logged in with your account', '被頂號了'],
  100400: ['更新资源:', 'Update Resources:', '更新資源:'],
  100401: [
    '获取界面信息失败,请重试',
    'Failed to retrieve page info. Please try again',
    '獲取介面資訊失敗,請重試',
  ],
  100402: [
    '获取资源信息失败,请重试',
    'Failed to retrieve resource info. Please try again',
    '獲取資源資訊失敗,請重試',
  ],
  100403: ['连接失败', 'Failed to connect', '連接失敗'],
  100404: ['加载资源:', 'Loading resources:', '加載資源:'],
  100405: ['重试', 'Retry', '重試'],
  100406: CONFIRM,
  // Messages of the waiting indicator.
  101051: ['正在搭配营养狗粮', 'Preparing nutritious Dog Food', '正在搭配營養狗糧'],
  101052: ['正在整理卧室床铺', 'Making the bed in the Bedroom', '正在整理臥室床鋪'],
  101053: ['正在整理客厅沙发', 'Tidying the sofa in the Living Room', '正在整理客廳沙發'],
  101054: ['收到了多个好友的红包', 'Received red packets from friends', '收到了多個好友的紅包'],
  101055: ['收到多个好友的红包', 'Receive red packets from friends', '收到多個好友的紅包'],
  101056: ['有好友来家里捣蛋', 'Your friend caused mischief in your house', '有好友來家裡搗蛋'],
  101057: ['有朋友送狗狗来寄养', 'Your friend entrusted you with their pup', '有朋友送狗狗來寄養'],
  101058: ['有好友向你请求猪爪', 'Your friend asked you for a Pig Foot', '有好友向你請求豬爪'],
  101178: ['登录失败，点击确定再次尝试', 'Login failed, please try again.', '登錄失敗，點擊確定再次嘗試'],
  60600200: [
    '连接已断开，正在重新连接...',
    'Connection lost. Reconnecting...',
    '連線已中斷，正在重新連線...',
  ],
  60600201: ['下载失败，正在重试...', 'The download failed. Trying again...', '下載失敗，正在重試...'],
  60200200: ['拉取配置失败，请重试', 'Failed to load the settings. Please try again', '拉取配置失敗，請重試'],
  60200201: ['确认', 'Confirm', '確認'],
  // Captions of the loading bar.
  101533: ENTERING,
  101534: ENTERING,
  101535: ENTERING,
  101536: ENTERING,
  101537: ENTERING,
  300003: TIPS,
  300127: TIPS,
  300129: ['知道了', 'Got it', '知道了'],
  // The login page.
  101551: ['甜甜圈狗狗', 'Donut Dogs', '甜甜圈狗狗'],
  101552: ['开始游戏', 'Play', '開始遊戲'],
  101553: ['正在登录...', 'Signing in...', '正在登錄...'],
  101554: ['账号', 'Account', '帳號'],
  101555: ['服务器地址', 'Server', '伺服器地址'],
  101556: ['资源地址', 'Resources', '資源地址'],
  101557: ['版本', 'Version', '版本'],
  60600202: ['适龄提示', 'Age rating', '適齡提示'],
  // Loading tips.
  31100001: [
    '小贴士：高纯种度的A/B级狗配种更好',
    "Tip: It's better to breed high-pedigree A/B-level pups",
    '小秘方：高純種度的A/B級狗配種更好',
  ],
  31100002: [
    '小贴士：同种狗交配后代纯种度更高',
    'Tip: The offspring from parents of an identical breed have a higher pedigree',
    '小秘方：同種狗交配後代純種度更高',
  ],
  31100003: [
    '小贴士：幼年狗养育过程中可被出售',
    'Tip: Puppies can be sold during parenting',
    '小秘方：幼年狗養育過程中可被出售',
  ],
  31100004: [
    '小贴士：借用好友高纯种度狗狗配种',
    "Tip: You can borrow a friend's high-pedigree pup and breed it with others",
    '小秘方：借用好友高純種度狗狗配種',
  ],
  31100005: [
    '小贴士：长按飞镖可连续发射',
    'Tip: Hold your finger down to continuously fire darts',
    '小秘方：長按飛鏢可連續發射',
  ],
  31100006: [
    '小贴士：SSS级狗最低纯种度是83%',
    'Tip: The minimum pedigree for a SSS-level pup is 83%',
    '小秘方：SSS級狗最低純種度是83%',
  ],
};
