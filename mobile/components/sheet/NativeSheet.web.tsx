/** Browsers have no sheet of their own. */
export { DrawnSheet as NativeSheet } from './DrawnSheet';
