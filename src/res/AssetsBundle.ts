/** What each bundle loads before its pages are built: atlases, pictures and animation files. */
export const BUNDLE_ASSETS: Readonly<Record<string, readonly string[]>> = {
  SceneAni: [],
  LoginDays: [],
};

/** The bundles that a scene needs on entry. */
export const GROUP_BUNDLES: Readonly<Record<string, readonly string[]>> = {};
