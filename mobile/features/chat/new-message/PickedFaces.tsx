import { firstNameOf } from '@corvanta/shared/src/text/firstNameOf';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ChatUser } from '../store/ChatState';

interface PickedFacesProps {
  people: readonly ChatUser[];
  onRemove: (user: ChatUser) => void;
}

const FACE = 44;

/** Who has been picked so far. Touching one takes them out again. */
export function PickedFaces({ people, onRemove }: PickedFacesProps) {
  const { t } = useLocalization();
  const { card, border } = useThemeColors();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.row}
    >
      {people.map((user) => (
        <PressableOpacity
          key={user.id}
          accessibilityRole="button"
          accessibilityLabel={t('Take out {name}', { name: user.displayName })}
          onPress={() => onRemove(user)}
          style={styles.person}
        >
          <Avatar name={user.displayName} uri={user.avatarUri} color={user.avatarColor} size={FACE} />
          <View style={[styles.remove, { backgroundColor: card, borderColor: border }]}>
            <Icon name="close" size={11} />
          </View>
          <Text variant="caption" numberOfLines={1}>
            {firstNameOf(user.displayName)}
          </Text>
        </PressableOpacity>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing.md },
  person: { alignItems: 'center', gap: 2, width: FACE + 12 },
  remove: {
    position: 'absolute',
    top: 0,
    right: 2,
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: StyleSheet.hairlineWidth,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
