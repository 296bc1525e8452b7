import { start } from '#boot/start';

start().catch((error: Error) => {
  console.error(error);
  // The engine may not be running, so `index.html` shows the message.
  globalThis.document?.documentElement.classList.add('failed');
});
