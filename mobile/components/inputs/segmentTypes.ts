export interface SegmentItem {
  value: string;
  label: string;
  /** The colour of a small dot before the label. */
  dot?: string | undefined;
  /** The label's colour while this segment is selected. */
  color?: string | undefined;
}

export interface SegmentedControlProps {
  items: readonly SegmentItem[];
  value: string;
  onChange: (value: string) => void;
  activeColor?: string | undefined;
  disabled?: boolean | undefined;
  /** Segments as wide as their labels, in a row that scrolls. */
  scrollable?: boolean | undefined;
}
