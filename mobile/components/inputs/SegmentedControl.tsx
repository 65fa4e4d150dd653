import { memo } from 'react';
import { FittedSegments } from './FittedSegments';
import { ScrollableSegments } from './ScrollableSegments';
import type { SegmentedControlProps } from './segmentTypes';

/** Switches between a few sections or options. */
export const SegmentedControl = memo(function SegmentedControl({
  scrollable = false,
  ...props
}: SegmentedControlProps) {
  return scrollable ? <ScrollableSegments {...props} /> : <FittedSegments {...props} />;
});
