import { setZXingModuleOverrides } from 'barcode-detector';
import reader from 'zxing-wasm/reader/zxing_reader.wasm';

/**
 * Where the browser can't read codes, a library does. Without this it would load its reader from another company's
 * address.
 */
export function prepareCodeReader() {
  setZXingModuleOverrides({ locateFile: () => reader });
}
