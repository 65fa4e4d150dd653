import type { GymLocation } from '@corvanta/shared/src/people/squads/GymLocation';
import { formatGymAddress } from '@corvanta/shared/src/gyms/googlePlaces';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { BottomBar } from '#/components/docked/BottomBar';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useGetGymLocation } from '#/lib/api/hooks/useGetGymLocation.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useUserSetting } from '#/lib/session/userSettings';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { openGymSection } from '#/shell/requests/gymSection';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useMyGyms } from '../data/useMyGyms';
import { FindGymSheet } from './FindGymSheet';
import { GymCard } from './GymCard';
import { type PlaceSquad, useMyPlaces } from './useMyPlaces';

/** The places at which somebody trains. Each has a squad of all who do. */
export function MyGymsScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { places, hasFailed, refresh, add, remove } = useMyPlaces();
  const { gyms } = useMyGyms();
  const [isSearching, setSearching] = useState(false);
  const [asked, setAsked] = useState<PlaceSquad | null>(null);
  const isMemberOf = (orgId: string | null | undefined) => gyms.some(({ org }) => org.orgId === orgId);

  const open = ({ orgId, creatorSquadId }: PlaceSquad) =>
    orgId && isMemberOf(orgId)
      ? openGymSection(orgId)
      : navigation.navigate('Squad', { squadId: creatorSquadId });

  const takeOff = async () => {
    if (!asked) return;
    setAsked(null);
    try {
      await remove(asked);
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(
        t('{gym} is still on your list', { gym: asked.name ?? '' }),
        coachingErrorMessage(failure, t('Please try again.')),
      );
    }
  };

  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={t('My gyms')} />
      <ScrollView contentContainerStyle={styles.content}>
        {places === null ? (
          hasFailed ? (
            <ErrorState title={t('Could not load your gyms')} onRetry={refresh} />
          ) : (
            BONES.map((bone) => <Bone key={bone} height={88} borderRadius={16} delay={100 * bone} />)
          )
        ) : (
          <>
            <NamedGym places={places} onAdd={add} />
            {places.map((place) => (
              <GymCard
                key={place.creatorSquadId}
                place={place}
                onPress={() => open(place)}
                onRemove={() => setAsked(place)}
              />
            ))}
          </>
        )}
        <MenuSection margin="mt-3">
          <ListItem
            icon="barcode-outline"
            title={t('Your tags')}
            subtitle={t('Codes that open the door')}
            showChevron
            onPress={() => navigation.navigate('Keytags')}
          />
        </MenuSection>
      </ScrollView>
      <BottomBar>
        <Button size="lg" icon="add" title={t('Add a gym')} onPress={() => setSearching(true)} />
      </BottomBar>
      <FindGymSheet visible={isSearching} onClose={() => setSearching(false)} onAdd={add} />
      <ConfirmDialog
        open={asked !== null}
        title={t('Take {gym} off your list?', { gym: asked?.name ?? '' })}
        description={[
          isMemberOf(asked?.orgId)
            ? t('You leave its squad. Your membership stays as it is.')
            : t('You leave its squad.'),
          asked?.memberCount === 1 &&
            t('You are its last member, so it will be gone, with its chat and posts.'),
        ]
          .filter(Boolean)
          .join(' ')}
        confirmText={t('Take it off')}
        destructive
        onConfirm={takeOff}
        onClose={() => setAsked(null)}
      />
    </View>
  );
}

const BONES = [0, 1];

interface NamedGymProps {
  places: readonly PlaceSquad[];
  onAdd: (gymLocationId: string) => Promise<void>;
}

/** Proposes the gym that the person has named among their first answers, or asks for one where there is none. */
function NamedGym({ places, onAdd }: NamedGymProps) {
  const { t } = useLocalization();
  const gymLocationId = useUserSetting('gymLocationId') ?? '';
  const isWanted = gymLocationId !== '' && !places.some((place) => place.gymLocationId === gymLocationId);
  const { data } = useGetGymLocation(gymLocationId, { shouldFetch: isWanted });
  const [isAdding, setAdding] = useState(false);
  const gym: GymLocation | undefined = data?.data;
  if (!isWanted || !gym?.locationName) {
    return places.length > 0 ? null : (
      <EmptyState
        icon="barbell-outline"
        title={t('Where do you train?')}
        message={t('Add your gym, and meet everybody who trains there in its squad.')}
      />
    );
  }
  const add = async () => {
    setAdding(true);
    try {
      await onAdd(gymLocationId);
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('Couldn’t add the gym. Try again.'));
    }
    setAdding(false);
  };
  return (
    <Card style={styles.named}>
      <View style={styles.texts}>
        <Text variant="label">{t('Do you still train at {gym}?', { gym: gym.locationName })}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {formatGymAddress(gym) ?? t('You named it when you began.')}
        </Text>
      </View>
      <Button variant="secondary" title={t('Add')} loading={isAdding} onPress={add} />
    </Card>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: {
    ...pageColumn,
    flexGrow: 1,
    paddingTop: spacing.sm,
    paddingBottom: spacing['2xl'],
    gap: spacing.md,
  },
  named: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
