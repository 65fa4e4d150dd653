import { scanFromURLAsync } from 'expo-camera';
import { type CodeType, type ReadCode, toReadCode } from './code';
import { prepareCodeReader } from './codeReader';

prepareCodeReader();

/** The codes in a picture that lies on the device. */
export const readCodes = async (uri: string, types: CodeType[]): Promise<ReadCode[]> =>
  (await scanFromURLAsync(uri, types)).map(toReadCode);
