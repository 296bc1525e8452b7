import { host } from '../host/Host';
import { parsers } from '../load/Loader';
import { fontsChanged } from './fontChanges';

/** A font is registered under its file name without the extension; that name is also the load's result. */
parsers.set('ttf', (file, done, path) => {
  const family = path.slice(path.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
  if (!host.loadFont) return done(null, 'This host takes no font files.');
  host.loadFont(family, file as ArrayBuffer, (ok) => {
    if (ok) fontsChanged();
    done(ok ? family : null, `${path} holds no font.`);
  });
});
