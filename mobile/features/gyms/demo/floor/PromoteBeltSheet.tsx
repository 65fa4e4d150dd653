import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { COMPACT_BUTTON } from '../../marks/compactButton';
import type { Gym, MatEntry } from '../../world/GymWorld';
import { BELTS, beltLabel, nextRank } from '../boards/matRules';
import { faceOf } from '../demoFaces';

interface PromoteBeltSheetProps {
  visible: boolean;
  onClose: () => void;
  gym: Gym;
  entries: readonly MatEntry[];
}

/** Gives people their next stripe or belt. */
export function PromoteBeltSheet({ visible, onClose, gym, entries }: PromoteBeltSheetProps) {
  const { t } = useLocalization();
  const [promoted, setPromoted] = useState<ReadonlySet<string>>(new Set());
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Who has earned it?')}
      subtitle={gym.name}
      showCloseButton
    >
      <ScrollView contentContainerStyle={styles.rows}>
        {entries.map((entry) => {
          const isPromoted = promoted.has(entry.id);
          const rank = isPromoted ? nextRank(entry) : entry;
          return (
            <View key={entry.id} style={styles.row}>
              <Avatar isNamed name={entry.athlete} uri={faceOf(entry.athlete)} size={44} />
              <View style={styles.texts}>
                <Text variant="bodyLarge">{entry.athlete}</Text>
                <View style={styles.rank}>
                  <View style={[styles.belt, { backgroundColor: BELTS[rank.belt]?.color }]} />
                  <Text variant="bodySmall" color={isPromoted ? 'success' : 'textSecondary'}>
                    {t(beltLabel(rank.belt, rank.stripes))}
                  </Text>
                </View>
              </View>
              <Button
                variant="outline"
                title={isPromoted ? t('Promoted') : t('Promote')}
                disabled={isPromoted}
                accessibilityLabel={t('Promote {name}', { name: entry.athlete })}
                onPress={() => {
                  haptics.success();
                  setPromoted((before) => new Set(before).add(entry.id));
                }}
                style={COMPACT_BUTTON}
              />
            </View>
          );
        })}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  rank: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  belt: { width: 24, height: 6, borderRadius: 3 },
});
