import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { isSecretMode, type SecretMode } from './secretModes';

/** The word with which the server answers a description that holds a secret, as it was sent. */
export function getRawEasterEggModeFromGenerateResult(answer: unknown): string | null {
  const { easterEgg } = toRecord(toRecord(answer).data ?? answer);
  return typeof easterEgg === 'string' ? easterEgg : null;
}

export function getEasterEggModeFromGenerateResult(answer: unknown): SecretMode | null {
  const mode = getRawEasterEggModeFromGenerateResult(answer);
  return isSecretMode(mode) ? mode : null;
}
