import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { RanksTab } from './RanksTab';
import { YourStats } from './YourStats';

export function StatsTab({ accent }: { accent: string }) {
  const { t } = useLocalization();
  const [part, setPart] = useState('you');
  return (
    <WorkspaceScroll contentStyle={styles.page}>
      <SegmentedControl
        value={part}
        onChange={setPart}
        activeColor={accent}
        items={[
          { value: 'you', label: t('You') },
          { value: 'ranks', label: t('Leaderboard') },
        ]}
      />
      {part === 'you' ? <YourStats /> : <RanksTab accent={accent} />}
    </WorkspaceScroll>
  );
}

const styles = StyleSheet.create({ page: { gap: spacing.lg } });
