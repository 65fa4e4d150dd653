import type { StoryViewer } from '@corvanta/shared/src/people/stories/storyGroups';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { formatRelativeShort } from '#/features/chat/store/chatTimes';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ArmDuduDaru } from '#/features/reactions/claps/ArmDuduDaru';

interface StoryActivityPanelProps {
  visible: boolean;
  viewers: readonly StoryViewer[];
  nameOf: (viewer: StoryViewer) => string;
  onOpenProfile: (viewer: StoryViewer) => void;
  onClose: () => void;
}

/** Who looked at the story, and who cheered. */
export function StoryActivityPanel({ visible, viewers, onClose, ...row }: StoryActivityPanelProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Seen by')} showCloseButton maxHeight={0.7}>
      <ScrollView contentContainerStyle={styles.list}>
        {viewers.map((viewer, index) => (
          <ViewerRow key={viewer.creatorProfile.creatorProfileId ?? index} viewer={viewer} {...row} />
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

type ViewerRowProps = Pick<StoryActivityPanelProps, 'nameOf' | 'onOpenProfile'> & { viewer: StoryViewer };

function ViewerRow({ viewer, nameOf, onOpenProfile }: ViewerRowProps) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  const { creatorProfile, viewedAt, claps } = viewer;
  const name = nameOf(viewer);
  return (
    <PressableOpacity
      accessibilityLabel={t('View profile: {name}', { name })}
      disabled={!creatorProfile.creatorProfileId}
      onPress={() => onOpenProfile(viewer)}
      style={styles.row}
    >
      <Avatar
        isNamed
        size={40}
        name={name}
        uri={creatorProfile.profilePhoto?.fileUrl}
        thumbHash={creatorProfile.profilePhoto?.thumbHash}
      />
      <View style={styles.words}>
        <Text variant="label" numberOfLines={1}>
          {name}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {viewedAt ? formatRelativeShort(Date.parse(viewedAt)) : t('High-fived from the feed')}
        </Text>
      </View>
      {claps > 0 && (
        <View style={styles.claps}>
          <ArmDuduDaru size={20} variant="filled" color={primary} />
          {claps > 1 && <Text variant="label">{claps}</Text>}
        </View>
      )}
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 60 },
  words: { flex: 1 },
  claps: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
