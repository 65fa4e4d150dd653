import { bytesToBase64 } from '@corvanta/shared/src/utils/bytesToBase64';

export const readText = async (uri: string): Promise<string> => (await fetch(uri)).text();

export const readBytes = async (uri: string): Promise<Uint8Array<ArrayBuffer>> =>
  new Uint8Array(await (await fetch(uri)).arrayBuffer());

export const readBase64 = async (uri: string): Promise<string> => bytesToBase64(await readBytes(uri));

export const readSize = async (uri: string): Promise<number> => (await (await fetch(uri)).blob()).size;
