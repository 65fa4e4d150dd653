import type { CreatorSquadItem } from '@corvanta/shared/src/people/squads/CreatorSquad';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PersonRow } from '../../follows/PersonRow';

interface MemberRowProps {
  member: CreatorSquadItem;
  onPress?: (() => void) | undefined;
  children?: ReactNode;
}

/** Somebody who belongs to a squad. */
export function MemberRow({ member: { creatorProfile, isAdmin }, onPress, children }: MemberRowProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  return (
    <PersonRow
      name={getCreatorDisplayName(creatorProfile, t('Creator'))}
      avatarUrl={creatorProfile?.profilePhoto?.fileUrl}
      thumbHash={creatorProfile?.profilePhoto?.thumbHash}
      isVerified={creatorProfile?.creatorProfileType === 'verified'}
      subtitle={creatorProfile?.userName ? `@${creatorProfile.userName}` : undefined}
      onPress={onPress}
    >
      {isAdmin && (
        <View style={[styles.pill, { backgroundColor: surface }]}>
          <Text variant="tabLabel" color="textSecondary">
            {t('ADMIN')}
          </Text>
        </View>
      )}
      {children}
    </PersonRow>
  );
}

const styles = StyleSheet.create({
  pill: { borderRadius: 999, paddingHorizontal: spacing.sm, paddingVertical: 3 },
});
