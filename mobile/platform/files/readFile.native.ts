import { File } from 'expo-file-system';

// A file on the device by its address: picked, made or downloaded.
export const readText = (uri: string): Promise<string> => new File(uri).text();
export const readBytes = (uri: string): Promise<Uint8Array<ArrayBuffer>> => new File(uri).bytes();
export const readBase64 = (uri: string): Promise<string> => new File(uri).base64();
export const readSize = async (uri: string): Promise<number> => new File(uri).size;
