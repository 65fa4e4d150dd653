import type { TipTapHeading } from '@corvanta/shared/src/text/rich-text/collectTipTapHeadings';
import { ScrollableSegments } from '../inputs/ScrollableSegments';

interface HeadingNavBarProps {
  headings: readonly TipTapHeading[];
  /** The heading in view. */
  activeId?: string | undefined;
  onSelect: (id: string) => void;
}

/** The headings of a long document, to jump between. */
export const HeadingNavBar = ({ headings, activeId = '', onSelect }: HeadingNavBarProps) =>
  headings.length > 0 && (
    <ScrollableSegments
      items={headings.map(({ id, text }) => ({ value: id, label: text }))}
      value={activeId}
      onChange={onSelect}
    />
  );
