import { haveSameFields } from '#/utils/haveSameItems';
import type { SortableRowProps } from './rowProps';

/** Compares everything that a row draws. Other changes of its place don't matter. */
export function areRowPropsEqual(previous: SortableRowProps, next: SortableRowProps): boolean {
  const { item, meta, ...others } = previous;
  const { item: nextItem, meta: nextMeta, ...nextOthers } = next;
  return (
    item.id === nextItem.id &&
    item.exercise === nextItem.exercise &&
    meta.index === nextMeta.index &&
    meta.canShowLinkButton === nextMeta.canShowLinkButton &&
    meta.prevGroupId === nextMeta.prevGroupId &&
    meta.prevItem?.id === nextMeta.prevItem?.id &&
    haveSameFields(meta.context, nextMeta.context) &&
    haveSameFields(others, nextOthers)
  );
}
