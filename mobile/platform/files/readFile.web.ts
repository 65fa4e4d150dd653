export const readText = async (uri: string): Promise<string> => (await fetch(uri)).text();

export const readBytes = async (uri: string): Promise<Uint8Array<ArrayBuffer>> =>
  new Uint8Array(await (await fetch(uri)).arrayBuffer());

export async function readBase64(uri: string): Promise<string> {
  const bytes = await readBytes(uri);
  let text = '';
  // A call takes only so many arguments.
  for (let at = 0; at < bytes.length; at += 0x80_00)
    text += String.fromCharCode(...bytes.subarray(at, at + 0x80_00));
  return btoa(text);
}

export const readSize = async (uri: string): Promise<number> => (await (await fetch(uri)).blob()).size;
