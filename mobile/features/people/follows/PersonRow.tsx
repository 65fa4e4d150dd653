import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PersonRowProps {
  name: string;
  avatarUrl?: string | null | undefined;
  thumbHash?: string | null | undefined;
  isVerified?: boolean | undefined;
  subtitle?: string | undefined;
  onPress?: (() => void) | undefined;
  /** What can be done about them, such as a `FollowButton`. */
  children?: ReactNode;
}

/** Somebody in a list. */
export function PersonRow({
  name,
  avatarUrl,
  thumbHash,
  isVerified,
  subtitle,
  onPress,
  children,
}: PersonRowProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.row}>
      <PressableOpacity
        accessibilityLabel={t("Open {name}'s profile", { name })}
        accessibilityHint={subtitle}
        disabled={!onPress}
        {...(onPress && { onPress })}
        style={styles.person}
      >
        <Avatar uri={avatarUrl} thumbHash={thumbHash} name={name} size={44} showVerified={isVerified} />
        <View style={styles.texts}>
          <Text variant="label" numberOfLines={1}>
            {name}
          </Text>
          {subtitle ? (
            <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
              {subtitle}
            </Text>
          ) : null}
        </View>
      </PressableOpacity>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 64 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 56 },
  texts: { flex: 1, gap: 2 },
});
