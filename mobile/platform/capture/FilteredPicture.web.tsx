import type { ComponentType } from 'react';
import type { FilteredPictureProps } from './filteredPictureProps';

/** A browser captures views with the `filter` of their style. */
export const FilteredPicture: ComponentType<FilteredPictureProps> | null = null;
