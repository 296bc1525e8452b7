const text = (cn: string, en: string) => ({ type: 'rich_text', content: { cn, en } });
const title = (cn: string, en: string) => ({ type: 'announce_main', content: { cn, en } });

/** Announcements, by increasing id. */
export default {
  1: {
    // Ended, so that only the account centre shows it: as a pop-up it would interrupt a new player's story.
    iEndTime: Date.UTC(2025, 0, 1) / 1000,
    cHeading: { cn: '欢迎来到甜甜圈狗狗', en: 'Welcome to Donut Dogs' },
    cParseContent: [
      title('今天玩什么', 'What to do today'),
      text(
        '把飞刀扔向转动的甜甜圈，赢得金币，再把小屋布置成狗狗喜欢的样子。',
        'Throw knives at spinning donuts, win coins, and make a home that your dogs will love.',
      ),
      title('见面礼', 'A welcome gift'),
      text(
        '在账号中心输入礼包码 <b>PAWS4U</b>，就能领取一份见面礼。',
        'Enter the code <b>PAWS4U</b> in the account centre for a welcome gift.',
      ),
      title('小提示', 'A hint'),
      text(
        '体力会自己慢慢恢复。等它的时候，去看看好友家的狗狗吧！',
        'Energy refills over time. While you wait, go and see your friends’ dogs!',
      ),
    ],
    cFootTime: { cn: '甜甜圈狗狗工作室', en: 'The Donut Dogs team' },
  },
};
