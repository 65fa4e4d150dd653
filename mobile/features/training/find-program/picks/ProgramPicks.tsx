import { getOnboardingProgramRecommendations } from '@corvanta/shared/src/api/client/getOnboardingProgramRecommendations.generated';
import {
  buildPicksRequest,
  picksRequestKey,
  type SetupAnswers,
} from '@corvanta/shared/src/training/find-program/findProgramFlow';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import useSWR from 'swr';
import { ErrorState } from '#/components/feedback/ErrorState';
import { EmptyState } from '#/components/kit/EmptyState';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useDiscoverPickActions } from '#/features/training/discover/useDiscoverPickActions';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { ProgramScanAnimation } from './ProgramScanAnimation';
import { ProgramShelf, ProgramShelfSkeleton } from './ProgramShelf';

/** The search shows for at least so long. An instant answer looks as if everybody got the same one. */
const SEEN_MS = 1400;
const AS_IT_CAME = { revalidateOnFocus: false, revalidateIfStale: false };

/** The programs that fit the answers, on shelves. */
export function ProgramPicks({ answers }: { answers: SetupAnswers }) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  const profile = useAuth().authData?.userInfo.userPrivateMeta;
  const today = useToday();
  const request = useMemo(
    () => buildPicksRequest(answers, profile, parseYmd(today)),
    [answers, profile, today],
  );
  const { data, error, mutate } = useSWR(
    ['program-picks', picksRequestKey(request)],
    () => getOnboardingProgramRecommendations(request),
    AS_IT_CAME,
  );
  const { openItem, openPrograms } = useDiscoverPickActions();
  const hasLooked = useHasPassed(SEEN_MS);
  if (error && !data) {
    return <ErrorState title={t('The programs could not be loaded')} onRetry={() => void mutate()} />;
  }
  if (!data || !hasLooked) {
    return (
      <View style={styles.looking}>
        <ProgramScanAnimation color={primary}>
          <Icon name="barbell-outline" size={48} color="primary" />
        </ProgramScanAnimation>
        <Text variant="h3" align="center">
          {t('Looking for what fits you')}
        </Text>
        <ProgramShelfSkeleton />
      </View>
    );
  }
  if (data.data.length === 0) {
    return (
      <EmptyState
        icon="search"
        title={t('Nothing fits all of it')}
        message={t('Change an answer, or look through all programs.')}
        actionLabel={t('All programs')}
        onAction={openPrograms}
      />
    );
  }
  return (
    <View style={styles.shelves}>
      {data.data[0]?.subtitle && <Text color="textSecondary">{data.data[0].subtitle}</Text>}
      {data.data.map(({ discoverSectionId, title, items }) => (
        <ProgramShelf key={discoverSectionId} title={title} items={items} onItemPress={openItem} />
      ))}
    </View>
  );
}

function useHasPassed(ms: number): boolean {
  const [hasPassed, setPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setPassed(true), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  return hasPassed;
}

const styles = StyleSheet.create({
  looking: { alignItems: 'center', gap: spacing.xl, paddingTop: spacing['2xl'] },
  shelves: { gap: spacing['2xl'] },
});
