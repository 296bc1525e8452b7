import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { Image, Label, type Node, nameOf, onError, RichText, stage, useHost } from '#engine';
import { GameLogger } from '#log/GameLogger';

/** The ids that were looked up and have no text. */
const missingIds = new Set<string>();

/** Sends every error to the console, which the game would otherwise keep quiet, and notes the missing texts. */
export function watchForFaults(): void {
  useHost({ silenceConsole: undefined });
  onError((error, owner) => console.error(`Error in ${nameOf(owner)}:`, error));
  GameLogger.LogError = (text) => console.error(text);

  const { getTextById } = GameLanguage;
  GameLanguage.getTextById = (id) => {
    const text = getTextById(id);
    if (text === String(id)) missingIds.add(text);
    return text;
  };
}

/** Lists the missing images on the stage, and the text ids shown in place of a text. */
export function findFaults(node: Node = stage): string[] {
  if (!node.visible) return [];
  return [...faultsOf(node), ...node.children.flatMap((child) => findFaults(child))];
}

function faultsOf(node: Node): string[] {
  if (node instanceof Image && node.isMissing) return [`missing image: ${node.skin}`];
  const text = node instanceof Label ? node.text : node instanceof RichText ? node.html : '';
  return showsTextId(text) ? [`text id in place of a text: "${text}"`] : [];
}

function showsTextId(text: string): boolean {
  const wasNotLookedUp =
    text.includes('textid#') || getGeneralConfig(GameLanguage.confName)?.[text] !== undefined;
  return wasNotLookedUp || (text.match(/\d{6,8}/g) ?? []).some((digits) => missingIds.has(digits));
}
