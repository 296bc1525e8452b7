import { start } from '#boot/start';

start().catch((error: Error) => {
  console.error(error);
  // Without the engine there is only the page itself to speak with.
  document.body.textContent = `游戏无法启动 · The game can't start: ${error.message}`;
});
