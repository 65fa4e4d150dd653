import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';
import { BuilderThumb, RecordedThumb } from './thumbs';

interface Source {
  icon: IconName;
  title: string;
  body: string;
  Thumb: ComponentType<{ stroke: string; muted: string }>;
}

const SOURCES: readonly Source[] = [
  {
    icon: 'footsteps-outline',
    title: 'Run it again',
    body: 'A way that you have recorded, with your earlier times on it.',
    Thumb: RecordedThumb,
  },
  {
    icon: 'create-outline',
    title: 'Draw it',
    body: 'Tap the map where you want to go. The route follows the paths between.',
    Thumb: BuilderThumb,
  },
  {
    icon: 'document-outline',
    title: 'Bring it along',
    body: 'A GPX file from a watch or another app becomes a route.',
    Thumb: RecordedThumb,
  },
];

/** Where a route comes from. */
export const SourceCards = () => SOURCES.map((source) => <SourceCard key={source.title} {...source} />);

function SourceCard({ icon, title, body, Thumb }: Source) {
  const { ink } = usePageAccent();
  const { border } = useThemeColors();
  return (
    <Panel style={styles.card}>
      <View style={styles.texts}>
        <View style={styles.head}>
          <Icon name={icon} size={20} color={ink} />
          <Text variant="label">{title}</Text>
        </View>
        <Text variant="bodySmall" color="textSecondary">
          {body}
        </Text>
      </View>
      <Thumb stroke={ink} muted={border} />
    </Panel>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: spacing.xs },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
