/*
 * Expands a table of actions per furniture kind into one layout, prefixing nodes and actions with
 * the kind: kind 1 yields the node `1_furnitureNode` with `1_get`, `1_change_before` and
 * `1_change_after`.
 */
import {
  type Action,
  actionFile,
  drop,
  fadeIn,
  fadeOut,
  flyOff,
  popIn,
  popOut,
  settle,
} from './kit/furniture';

const standing = { get: drop, change_before: popOut, change_after: popIn };
/**
 * Same action names as `standing`, but nothing here changes the scale.
 */
const flat = { get: settle, change_before: fadeOut(6), change_after: fadeIn };

/** By a position's `iTag`. */
const KINDS: Record<number, Record<string, Action>> = {
  1: standing,
  2: standing,
  3: flat,
  4: flat,
  5: { clean: fadeOut(36) },
  6: flat,
  7: { lost: flyOff },
  8: { ...flat, clean: fadeOut(36) },
  9: { get: settle },
};

/** The actions of each kind of furniture on the home's map. */
export default actionFile(
  Object.fromEntries(
    Object.entries(KINDS).map(([kind, actions]) => [
      `${kind}_furnitureNode`,
      Object.fromEntries(Object.entries(actions).map(([name, action]) => [`${kind}_${name}`, action])),
    ]),
  ),
);
