import { Application, Assets, Sprite } from 'pixi.js';

/** The start-up baseline: a page that only shows one image with PixiJS. */
const app = new Application();
await app.init({ resizeTo: window });
document.body.appendChild(app.canvas);
app.stage.addChild(new Sprite(await Assets.load('wxlocal/login/img_login_bg.jpg')));
app.renderer.render(app.stage);
performance.mark('shown');
