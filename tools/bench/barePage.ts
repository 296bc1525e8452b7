import { Application, Assets, Sprite } from 'pixi.js';

/** What a page costs that shows one picture with PixiJS and does nothing else. */
const app = new Application();
await app.init({ resizeTo: window });
document.body.appendChild(app.canvas);
app.stage.addChild(new Sprite(await Assets.load('wxlocal/login/img_login_bg.jpg')));
app.renderer.render(app.stage);
performance.mark('shown');
