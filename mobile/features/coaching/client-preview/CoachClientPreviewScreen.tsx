/*
 * Shows a client's app to their coach as four tabs filled from one preview query. The outer screen
 * reads the route and account and mounts a keyed inner component; that one loads the preview,
 * holds the chosen tab and decides between content, an empty state, an error and loading bones.
 * TabContent then hands the same preview to the tab in question, and links inside the Today tab
 * switch tabs through the same state setter. On layouts with a tab rail a segmented control
 * replaces the floating bar, with both driven by the same list of tabs.
 */
import { isPreviewNotShared, previewForAccount } from '@corvanta/shared/src/coaching/preview/clientPreview';
import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { GlassTabBarView } from '#/components/tab-bar/GlassTabBarView';
import { PageFade } from '#/components/tab-bar/PageFade';
import { TAB_BAR_HEIGHT, TAB_BAR_HORIZONTAL_MARGIN } from '#/components/tab-bar/tabBarMetrics';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useDuoLayout } from '#/components/two-pane/duoContexts';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { useCoachingAccountId } from '../data/coachingAccount';
import { useGetCoachingClientPreview } from '../data/coachingReads';
import { RetryNotice } from '../data/RetryNotice';
import { useCoachingChat } from '../data/useCoachingChat';
import { useCoachingLiveQuery } from '../data/useCoachingSession';
import { PreviewFuelTab } from './fuel/PreviewFuelTab';
import { PreviewSquadsTab } from './PreviewSquadsTab';
import { PreviewTodayTab } from './today/PreviewTodayTab';
import { PreviewTrainTab } from './train/PreviewTrainTab';

/**
 * Both tab switchers and the PreviewTab type derive from this list, and its order is the order on
 * screen. The const assertion keeps the keys as literals, while satisfies checks labels and icon
 * names without widening them.
 */
const TABS = [
  { key: 'TodayTab', label: phrase('Today'), icon: 'sunny' },
  { key: 'WorkoutTab', label: phrase('Train'), icon: 'barbell' },
  { key: 'NutritionTab', label: phrase('Fuel'), icon: 'restaurant' },
  { key: 'SquadsTab', label: phrase('Squads'), icon: 'people' },
] as const satisfies readonly { key: string; label: Phrase; icon: IconName }[];

type PreviewTab = (typeof TABS)[number]['key'];

/** A client's own app, tab by tab, for their coach to read. */
export function CoachClientPreviewScreen() {
  const accountId = useCoachingAccountId();
  const { clientId, tab } = useRootRouteParams<'CoachClientPreview'>();
  // The key remounts the inner component when the account or the client changes, so a tab chosen
  // for one client doesn't carry over to the next.
  return <Preview key={[accountId, clientId].join(':')} clientId={clientId} tab={tab} />;
}

function Preview({ clientId, tab: wanted }: { clientId: string; tab: string | undefined }) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const { railTabBar } = useDuoLayout();
  const { bottom } = useSafeAreaInsets();
  const accountId = useCoachingAccountId();
  const { data, error, mutate } = useGetCoachingClientPreview(clientId, { query: useCoachingLiveQuery() });
  // The route's tab only sets the starting point; a later change of that parameter alone doesn't
  // move the selection. It is matched by key, so “NutritionTab” opens Fuel, while “Fuel” or no
  // value at all opens Today.
  const [tab, setTab] = useState<PreviewTab>(TABS.find(({ key }) => key === wanted)?.key ?? 'TodayTab');
  // Everything below reads this result and not the raw query data, because it is worked out for
  // this account and client together with the current error. While it is undefined, the header
  // falls back to a title without a name and the sharing note is left out.
  const preview = previewForAccount({ preview: data?.data, accountId, clientId, error });
  const client = preview?.detail.relationship.client;
  // The switchers pass back a plain string, so it is looked up in TABS to get a typed key, with
  // Today for an unknown one.
  const choose = (key: string) => setTab(TABS.find((one) => one.key === key)?.key ?? 'TodayTab');
  // The order of the branches matters: a preview at hand wins over an error, so a failed refresh
  // keeps the content and only adds a retry notice. Without a preview, “not shared” is tested
  // before the general error, since it would otherwise show as a loading failure with a pointless
  // retry. Bones appear only with neither preview nor error. Keying the scroll view by tab starts
  // each tab at the top, and the bottom padding lets the last item scroll clear of the floating
  // bar.
  return (
    <ThemedBackground>
      <ScreenHeader title={client ? t('{name}’s app', { name: client.displayName }) : t('Their app')} />
      <ScrollView
        key={tab}
        contentContainerStyle={[styles.page, { paddingBottom: TAB_BAR_HEIGHT + bottom + 48 }]}
      >
        {client && (
          <View style={[styles.whose, { backgroundColor: surface }]}>
            <Avatar uri={client.photoUrl} name={client.displayName} isNamed size={28} />
            <Text variant="bodySmall" color="textSecondary" style={styles.line}>
              {t('You see what {name} shares with you. Nothing here changes it.', {
                name: client.displayName,
              })}
            </Text>
            <Icon name="eye-outline" size={18} color="textTertiary" />
          </View>
        )}
        {railTabBar && (
          <SegmentedControl
            items={TABS.map(({ key, label }) => ({ value: key, label: t(label) }))}
            value={tab}
            onChange={choose}
          />
        )}
        {preview && error && <RetryNotice onRetry={() => mutate()} />}
        {preview ? (
          <TabContent tab={tab} clientId={clientId} preview={preview} onTab={setTab} />
        ) : isPreviewNotShared(error) ? (
          <EmptyState
            icon="lock-closed-outline"
            title={t('This app is not shared with you')}
            message={t('Coaching has ended, or was never agreed on.')}
          />
        ) : error ? (
          <ErrorState title={t('Their app could not be loaded')} onRetry={() => mutate()} />
        ) : (
          [64, 160, 160].map((height, place) => <Bone key={place} height={height} borderRadius={20} />)
        )}
      </ScrollView>
      {!railTabBar && <PageFade />}
      {!railTabBar && (
        <View style={[styles.bar, { bottom: bottom + spacing.md }]}>
          <GlassTabBarView
            activeKey={tab}
            onSelect={choose}
            items={TABS.map(({ key, label, icon }) => ({
              key,
              label: t(label),
              renderIcon: ({ color }) => <Icon name={icon} size={22} color={color} />,
            }))}
          />
        </View>
      )}
    </ThemedBackground>
  );
}

interface TabContentProps {
  tab: PreviewTab;
  clientId: string;
  preview: CoachingClientPreview;
  onTab: (tab: PreviewTab) => void;
}

/**
 * Chat is opened with the relationship from the preview, and onTab takes a typed key, so the
 * shortcuts in Today can only lead to tabs that exist.
 */
function TabContent({ tab, clientId, preview, onTab }: TabContentProps) {
  const { openChat } = useCoachingChat();
  const { relationship } = preview.detail;
  // Covers each key in TABS. A tab added there needs a case here as well, or it would have no
  // content to show.
  switch (tab) {
    case 'TodayTab':
      return (
        <PreviewTodayTab
          preview={preview}
          onOpenChat={() => openChat(relationship)}
          onOpenTrain={() => onTab('WorkoutTab')}
          onOpenFuel={() => onTab('NutritionTab')}
        />
      );
    case 'WorkoutTab':
      return (
        <PreviewTrainTab clientId={clientId} preview={preview} accent={getWorkspaceMeta('workout').accent} />
      );
    case 'NutritionTab':
      return <PreviewFuelTab preview={preview} accent={getWorkspaceMeta('nutrition').accent} />;
    case 'SquadsTab':
      return <PreviewSquadsTab clientName={relationship.client.displayName} />;
  }
}

/**
 * The bar is positioned absolutely and takes no room in the layout, which is why the page needs
 * its own bottom padding. In the sharing note, flex: 1 lets the text wrap between the avatar and
 * the eye icon.
 */
const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.xs },
  whose: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    borderRadius: 14,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
  },
  line: { flex: 1 },
  bar: {
    position: 'absolute',
    left: TAB_BAR_HORIZONTAL_MARGIN,
    right: TAB_BAR_HORIZONTAL_MARGIN,
    alignItems: 'center',
  },
});
