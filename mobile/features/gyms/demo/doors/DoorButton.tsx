import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { GymDoor } from '../../world/GymWorld';
import type { DoorStatus } from './useDoorUnlock';

interface DoorButtonProps {
  door: GymDoor;
  status: DoorStatus;
  onUnlock: () => void;
}

/** A door as a row: one press opens it, and it locks itself again. */
export function DoorButton({ door, status, onUnlock }: DoorButtonProps) {
  const { t } = useLocalization();
  const { success, textSecondary, surface } = useThemeColors();
  const isOpen = status.state === 'unlocked';
  const line = t(doorLine(status, door.autoLock));
  return (
    <PressableOpacity
      accessibilityLabel={t('{door}. {status}', { door: door.name, status: line })}
      accessibilityState={{ busy: status.state === 'unlocking' }}
      onPress={onUnlock}
      style={styles.row}
    >
      <View style={[styles.disc, { backgroundColor: isOpen ? success : surface }]}>
        {status.state === 'unlocking' ? (
          <ActivityIndicator aria-hidden size="small" color={textSecondary} />
        ) : (
          <Icon
            name={isOpen ? 'lock-open' : 'lock-closed'}
            size={20}
            color={isOpen ? 'background' : 'textSecondary'}
          />
        )}
      </View>
      <View style={styles.texts}>
        <Text variant="bodyLarge">{door.name}</Text>
        <Text variant="bodySmall" color={isOpen ? 'success' : 'textSecondary'} style={styles.line}>
          {line}
        </Text>
      </View>
      {status.state === 'idle' && (
        <Text variant="label" color="primaryText">
          {t('Unlock')}
        </Text>
      )}
    </PressableOpacity>
  );
}

export function doorLine({ state, secondsLeft }: DoorStatus, locked: Phrase): Phrase {
  switch (state) {
    case 'idle':
      return locked;
    case 'unlocking':
      return phrase('Opening…');
    case 'unlocked':
      return phrase('Open, locks in {count} s', { count: secondsLeft });
  }
}

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.sm,
  },
  disc: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
  line: { fontVariant: ['tabular-nums'] },
});
