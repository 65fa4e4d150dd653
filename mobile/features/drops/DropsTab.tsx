import { bristolLabel } from '@corvanta/shared/src/drops/dropOptions';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { PoopLog } from '@corvanta/shared/src/drops/PoopLog';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { historyTimestamp } from '@corvanta/shared/src/training/workout/historyWeeks';
import { memo, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { DockedCta } from '#/components/docked/DockedCta';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceList } from '#/shell/chrome/WorkspaceList';
import { DropReactionToggle } from './pane/DropReactionToggle';
import { BristolShape } from './pieces/BristolShape';
import { MetaLine, RatingMeter } from './pieces/pieces';
import { useDrops } from './poopData';
import { openDropDetail, openLogPane } from './poopPane';

type Scope = 'all' | 'mine' | 'friends';
const SCOPES: readonly { value: Scope; label: Phrase }[] = [
  { value: 'all', label: phrase('All') },
  { value: 'mine', label: phrase('Yours') },
  { value: 'friends', label: phrase('Friends') },
];

/** The latest drops, one's own and those of others. */
export function DropsTab({ accent }: { accent: string }) {
  const { t } = useLocalization();
  const [scope, setScope] = useState<Scope>('all');
  const { data: drops, error, mutate } = useDrops(scope);
  const nothing = error ? (
    <ErrorState title={t('The drops could not be read')} onRetry={() => void mutate()} />
  ) : drops ? (
    <EmptyState
      icon="water-outline"
      title={t('Nothing has dropped yet')}
      message={t('Log your first one, and see what your habits look like.')}
    />
  ) : (
    <View style={styles.skeleton}>
      {[0, 1, 2].map((key) => (
        <Bone key={key} height={108} borderRadius={16} />
      ))}
    </View>
  );
  return (
    <>
      <WorkspaceList
        data={drops ?? []}
        keyExtractor={({ poopLogId }) => poopLogId}
        ListHeaderComponent={
          <View style={styles.chips}>
            <ChipScroll>
              {SCOPES.map(({ value, label }) => (
                <Chip
                  key={value}
                  label={t(label)}
                  accent={accent}
                  active={scope === value}
                  onPress={() => setScope(value)}
                />
              ))}
            </ChipScroll>
          </View>
        }
        ListEmptyComponent={<View style={styles.row}>{nothing}</View>}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <DropCard drop={item} accent={accent} />
          </View>
        )}
        topRoom={spacing.sm}
        onRefresh={() => mutate()}
      />
      <DockedCta docked accent={accent} title={t('Log a drop')} icon="add" onPress={() => openLogPane()} />
    </>
  );
}

const DropCard = memo(function DropCard({ drop, accent }: { drop: PoopLog; accent: string }) {
  const { t, language } = useLocalization();
  const { creatorProfile, bristolType, rating, isOwner, durationSeconds, locationName } = drop;
  const type = bristolLabel(bristolType);
  const name = getCreatorDisplayName(creatorProfile, t('Somebody'));
  return (
    <Card hasButtons onPress={() => openDropDetail(drop)} style={styles.card}>
      <BristolShape type={bristolType} />
      <View style={styles.texts}>
        <View style={styles.head}>
          {creatorProfile && (
            <Avatar uri={creatorProfile.profilePhoto?.fileUrl} name={name} isNamed size={24} />
          )}
          <Text variant="label" numberOfLines={1} style={styles.name}>
            {isOwner ? type && t(type) : name}
          </Text>
        </View>
        <MetaLine
          parts={[
            historyTimestamp(drop.loggedAt, t, toDeviceLocale(language)),
            !isOwner && type && t(type),
            durationSeconds ? clockText(durationSeconds) : null,
            locationName,
          ]}
        />
        <RatingMeter rating={rating} />
      </View>
      {!isOwner && <DropReactionToggle key={drop.poopLogId} log={drop} accent={accent} />}
    </Card>
  );
});

const column: ViewStyle = { ...pageColumn, alignSelf: 'flex-start' };
const styles = StyleSheet.create({
  row: { ...column, paddingBottom: spacing.md },
  // The chips bring the page's margins, and scroll through them.
  chips: { ...column, paddingHorizontal: 0 },
  skeleton: { gap: spacing.md },
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1 },
});
