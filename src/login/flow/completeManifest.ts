import { ConstVal } from '#config/ConstVal';
import { clock, stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { type Manifest, ResourceVersion } from '#res/ResourceVersion';
import { CryptUtils } from '#util/crypt/CryptUtils';
import { isRecord, parseJSON } from '#util/json';

/** By how much each character of the key is shifted in the constant that holds it. */
const SHIFT = 23;

/** Deciphers the half of the resource list that is shipped enciphered, if there is one. */
export function checkParseVersionFile(): void {
  const start = clock.wallTime();
  if (ResourceVersion.isEncryptedData) appendExternal(ResourceVersion.encryptedExternalRes);
  GameLogger.LogInfo(`decrypted version cost: ${clock.wallTime() - start}`, 'parseVersion');
}

function appendExternal(encrypted: string): void {
  GameLogger.Log('start do version decrypt');
  const scrambled = ConstVal('VERSION_KEY');
  if (!scrambled) {
    GameLogger.LogWarning(
      `confKey undefine, VERSION_KEY:VERSION_KEY, encryptedVersionData: ${encrypted.length} characters`,
    );
  }
  const text = CryptUtils.decryptAESECB(manifestKey(scrambled ?? ''), encrypted);
  if (text === '{}') GameLogger.LogWarning('is encrypted version.json, decrypted return {}');
  const list = parseJSON(text);
  if (isRecord(list)) ResourceVersion.appendManifest(list as Manifest);
  // The same as a cipher that doesn't fit: the player is asked to log in anew.
  else stage.event('EVENT_CRYPT_ERROR');
}

/** The key is kept as pairs of hexadecimal digits, one for each shifted character. */
export function manifestKey(scrambled: string): string {
  const pairs = scrambled.match(/../g) ?? [];
  return String.fromCharCode(...pairs.map((pair) => Number.parseInt(pair, 16) - SHIFT));
}
