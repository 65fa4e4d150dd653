import { type LeaderboardStat, STAT_OPTIONS } from '@corvanta/shared/src/people/leaderboardStats';
import { ScrollView, StyleSheet } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { XpGlyph } from '#/components/xp/XpGlyph';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ModeRow } from './ModeRow';

interface StatModeSelectorProps {
  value: LeaderboardStat;
  onChange: (value: LeaderboardStat) => void;
}

/** What people are ranked by. */
export function StatModeSelector({ value, onChange }: StatModeSelectorProps) {
  const { t } = useLocalization();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.scroll}>
      <ModeRow
        options={STAT_OPTIONS.map((option) => ({ value: option.value, label: t(option.label) }))}
        value={value}
        onChange={onChange}
        gap={4}
        buttonStyle={styles.button}
        draw={(stat, isChosen) => <StatGlyph stat={stat} isChosen={isChosen} />}
      />
    </ScrollView>
  );
}

function StatGlyph({ stat, isChosen }: { stat: LeaderboardStat; isChosen: boolean }) {
  const option = STAT_OPTIONS.find(({ value }) => value === stat);
  if (!option) return null;
  const color = isChosen ? option.color : 'textTertiary';
  return option.icon === 'xp' ? (
    <XpGlyph size={16} color={color} />
  ) : (
    <Icon name={option.icon} size={18} color={color} />
  );
}

const styles = StyleSheet.create({ scroll: { flexGrow: 0 }, button: { width: 36 } });
