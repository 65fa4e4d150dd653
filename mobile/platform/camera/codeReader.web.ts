import { setZXingModuleOverrides } from 'barcode-detector';
import reader from 'zxing-wasm/reader/zxing_reader.wasm';

/** Where the browser reads no codes, a library does. It would fetch its reader from a foreign address. */
export function prepareCodeReader() {
  setZXingModuleOverrides({ locateFile: () => reader });
}
