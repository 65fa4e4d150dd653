import { aesDecryptAsync, AESEncryptionKey, AESSealedData } from 'expo-crypto';

/** Opens what AES-256-GCM sealed: a nonce of 12 bytes, the text and a tag of 16. Rejects when anything was changed. */
export async function decryptSealed(sealed: Uint8Array, keyBase64: string): Promise<Uint8Array> {
  const key = await AESEncryptionKey.import(keyBase64, 'base64');
  return aesDecryptAsync(AESSealedData.fromCombined(sealed), key, { output: 'bytes' });
}
