import { ConstVal } from '#config/ConstVal';
import { clock, stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { type Manifest, ResourceVersion } from '#res/ResourceVersion';
import { CryptUtils } from '#util/crypt/CryptUtils';
import { isRecord, parseJSON } from '#util/json';

/** The offset added to each character of the obfuscated key. */
const SHIFT = 23;

/** Decrypts the encrypted half of the resource manifest, if there is one. */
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
  // Treated like any decryption error: the player is prompted to log in again.
  else stage.event('EVENT_CRYPT_ERROR');
}

/** The key is kept as pairs of hexadecimal digits, one for each shifted character. */
export function manifestKey(scrambled: string): string {
  const pairs = scrambled.match(/../g) ?? [];
  return String.fromCharCode(...pairs.map((pair) => Number.parseInt(pair, 16) - SHIFT));
}
