import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { UnsharedSection } from '@corvanta/shared/src/coaching/preview/clientPreview';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import type { IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PreviewSectionControlProps {
  sections: readonly { value: string; label: Phrase }[];
  value: string;
  onChange: (value: string) => void;
}

/** The sections of a tab, as the client has them. */
export function PreviewSectionControl({ sections, value, onChange }: PreviewSectionControlProps) {
  const { t } = useLocalization();
  return (
    <SegmentedControl
      items={sections.map((section) => ({ value: section.value, label: t(section.label) }))}
      value={value}
      onChange={onChange}
    />
  );
}

/** What clients never share is told, not hidden. */
export function PreviewUnsharedSection({
  section,
  icon = 'lock-closed-outline',
}: {
  section: UnsharedSection;
  icon?: IconName;
}) {
  const { t } = useLocalization();
  return (
    <Card>
      <EmptyState compact icon={icon} title={t(section.title)} message={t(section.message)} />
    </Card>
  );
}

export const EmptyCard = ({ text }: { text: string }) => (
  <Card>
    <Text color="textTertiary" align="center">
      {text}
    </Text>
  </Card>
);
