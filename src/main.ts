import { loadFonts } from '#content/fonts/load';
import { Label, stage, startApp } from '#engine';

await Promise.all([startApp(), loadFonts()]);

const title = new Label();
title.font = 'Game Display';
title.fontSize = 72;
title.color = '#7a3e1d';
title.text = 'Donut Dogs';
title.centerX = 0;
title.centerY = 0;
stage.addChild(title);
