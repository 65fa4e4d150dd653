/*
 * Shows one alternative exercise as a card: its name and tier, the muscles, the equipment, and a
 * button to choose it. The card keeps no state. A press calls onChoose, and the card looks chosen
 * once its parent passes isChosen back as true. The wording comes from SWAP_TEXTS, and the tier
 * picks both the label and the rank of the badge.
 */
import { getContrastingTextColor } from '@corvanta/shared/src/utils/colour/contrast';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { MuscleGroupPillList } from '#/components/pill/MuscleGroupPillList';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { EquipmentThumbnail } from '#/components/thumbnails/EquipmentThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { usePageAccent } from '../../page-kit/pageAccent';
import { type Alternative, SWAP_TEXTS, TIER_RANKS } from './alternatives.table';
import { TierBadge } from './TierBadge';

interface AlternativeCardProps {
  alternative: Alternative;
  /**
   * Decided by the parent, which can thereby keep to one chosen card among several.
   */
  isChosen: boolean;
  onChoose: () => void;
}

/** An exercise that can take another's place. */
export function AlternativeCard({ alternative, isChosen, onChoose }: AlternativeCardProps) {
  // An empty equipment list shows a text in place of the pictures, so the line is never left
  // blank. The codes are React keys and must differ within one exercise.
  const { name, tier, muscles, equipment } = alternative;
  const { accent } = usePageAccent();
  const { border } = useThemeColors();
  // Being chosen shows in the card's border, in the button's border, fill and text, and in its
  // selected state. The spoken label stays the same and names the exercise, as several cards would
  // otherwise have buttons that sound alike. On the accent fill the text takes a contrasting
  // colour, so it stays readable whatever accent the page has.
  return (
    <Card style={[styles.card, isChosen && { borderColor: accent }]}>
      <View style={styles.line}>
        <Text variant="label" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <TierBadge label={SWAP_TEXTS.tierLabels[tier]} rank={TIER_RANKS[tier]} />
      </View>
      <MuscleGroupPillList muscles={muscles} />
      <View style={styles.line}>
        <View style={styles.kit}>
          {equipment.map(({ code }) => (
            <EquipmentThumbnail key={code} equipmentCode={code} size={40} />
          ))}
          {equipment.length === 0 && (
            <Text variant="bodySmall" color="textTertiary">
              {SWAP_TEXTS.noKitLabel}
            </Text>
          )}
        </View>
        <PressableScale
          accessibilityRole="button"
          accessibilityLabel={`${SWAP_TEXTS.useLabel}: ${name}`}
          accessibilityState={{ selected: isChosen }}
          haptic="none"
          onPress={onChoose}
          style={[
            styles.choose,
            { borderColor: isChosen ? accent : border },
            isChosen && { backgroundColor: accent },
          ]}
        >
          <Text variant="labelSmall" color={isChosen ? getContrastingTextColor(accent) : 'text'}>
            {isChosen ? SWAP_TEXTS.swappedLabel : SWAP_TEXTS.useLabel}
          </Text>
        </PressableScale>
      </View>
    </Card>
  );
}

/**
 * Name and kit take the free width of their lines, which pushes the badge and the button to the
 * right edge. The button has its border in both states, so choosing it changes colours and not its
 * size.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1 },
  kit: { flex: 1, flexDirection: 'row', gap: spacing.sm },
  choose: {
    minHeight: 40,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 999,
    paddingHorizontal: 16,
  },
});
