/** Light for dark grounds, and the other way round. */
export type BarText = 'light' | 'dark';
