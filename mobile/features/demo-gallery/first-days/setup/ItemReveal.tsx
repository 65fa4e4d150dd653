import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { PillBadge } from '#/components/pill/PillBadge';
import { EquipmentThumbnail } from '#/components/thumbnails/EquipmentThumbnail';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { STRENGTH_ACCENT } from './setupAccents';

const DAYS = ['Monday', 'Wednesday', 'Saturday'];
const EQUIPMENT = ['DUMBBELLS', 'KETTLEBELLS', 'RESISTANCE_BANDS'];

/** What an item has added, where there is something to see. */
export function ItemReveal({ id }: { id: string }) {
  if (id === 'days')
    return (
      <Row>
        {DAYS.map((day) => (
          <PillBadge
            key={day}
            size="sm"
            icon="checkmark"
            iconColor={STRENGTH_ACCENT}
            label={day}
            textColor="textSecondary"
            borderColor={colorWithOpacity(STRENGTH_ACCENT, 0.4)}
          />
        ))}
      </Row>
    );
  if (id === 'equipment')
    return (
      <Row>
        {EQUIPMENT.map((code) => (
          <EquipmentThumbnail key={code} equipmentCode={code} size={44} iconSize={18} />
        ))}
      </Row>
    );
  return null;
}

function Row({ children }: { children: ReactNode[] }) {
  const reducedMotion = useReducedMotion();
  return (
    <View style={styles.row}>
      {children.map((child, index) => (
        <Animated.View
          key={index}
          {...(!reducedMotion && { entering: ZoomIn.delay(70 * index).duration(260) })}
        >
          {child}
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, paddingTop: spacing.sm },
});
