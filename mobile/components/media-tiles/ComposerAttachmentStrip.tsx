import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { MediaTile } from './MediaTile';
import { PostMediaStrip } from './PostMediaStrip';
import { RemoveBadge } from './RemoveBadge';

export interface ComposerAttachment {
  id: string;
  /** What a photo's tile shows. */
  uri: string;
  isDocument: boolean;
  /** The file's name. */
  label: string;
}

interface ComposerAttachmentStripProps {
  items: readonly ComposerAttachment[];
  onRemove: (id: string) => void;
  disabled?: boolean | undefined;
}

const SIZE = 76;

/** The photos and documents that go along with what is being written. */
export function ComposerAttachmentStrip({ items, onRemove, disabled = false }: ComposerAttachmentStripProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <PostMediaStrip>
      {items.map(({ id, uri, isDocument, label }) => {
        const remove = disabled ? undefined : () => onRemove(id);
        const removeLabel = t('Remove {name}', { name: label });
        if (!isDocument) {
          return (
            <MediaTile
              key={id}
              uri={uri}
              width={SIZE}
              height={SIZE}
              accessibilityLabel={label}
              removeLabel={removeLabel}
              onRemove={remove}
            />
          );
        }
        return (
          <View key={id}>
            <View
              style={[
                styles.document,
                { borderRadius: themeShape.radii.md, backgroundColor: colors.surface },
              ]}
            >
              <Icon name="document-text-outline" size={24} color="textSecondary" />
              <Text variant="caption" align="center" numberOfLines={2} color="textSecondary">
                {label}
              </Text>
            </View>
            {remove && <RemoveBadge onPress={remove} label={removeLabel} />}
          </View>
        );
      })}
    </PostMediaStrip>
  );
}

const styles = StyleSheet.create({
  document: {
    width: SIZE * 1.4,
    height: SIZE,
    padding: spacing.sm,
    gap: spacing.xs,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
