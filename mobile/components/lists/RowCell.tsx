import { useFlashListContext } from '@shopify/flash-list';
import type { ComponentType } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';
import { ListCell } from '#/platform/accessibility/ListCell';

export interface RowCellProps extends ViewProps {
  index: number;
}

const Cell = (ListCell ?? View) as ComponentType<RowCellProps>;

/** What a list puts its rows into. A row is measured late, and the list would break on one that has gone meanwhile. */
export function RowCell({ onLayout, ...props }: RowCellProps) {
  const list = useFlashListContext();
  const measure = (event: LayoutChangeEvent) => {
    if (list?.getRef()?.getLayout(props.index)) onLayout?.(event);
  };
  return <Cell {...props} onLayout={measure} />;
}
