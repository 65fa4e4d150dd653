import { useDuoContentWidth } from '#/components/two-pane/duoContexts';

const NARROWEST_COLUMN = 380;

/** On wide screens exercises stand side by side. */
export const useListColumns = () =>
  Math.min(3, Math.max(1, Math.floor(useDuoContentWidth() / NARROWEST_COLUMN)));
