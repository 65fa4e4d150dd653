const NONCE_BYTES = 12;

/** The library that phones use would copy the bytes several times here, on the thread that draws. */
export async function decryptSealed(sealed: Uint8Array<ArrayBuffer>, keyBase64: string): Promise<Uint8Array> {
  const bytes = Uint8Array.from(atob(keyBase64), (letter) => letter.charCodeAt(0));
  const key = await crypto.subtle.importKey('raw', bytes, 'AES-GCM', false, ['decrypt']);
  const nonce = sealed.subarray(0, NONCE_BYTES);
  return new Uint8Array(
    await crypto.subtle.decrypt({ name: 'AES-GCM', iv: nonce }, key, sealed.subarray(NONCE_BYTES)),
  );
}
