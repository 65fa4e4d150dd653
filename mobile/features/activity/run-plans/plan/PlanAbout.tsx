import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { RunPlan } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import type { RunPlanPage, RunPlanText } from '@corvanta/shared/src/activity/run-plans/RunPlanContentItem';
import { runMinutesLabel } from '@corvanta/shared/src/activity/run-plans/runPlanLabels';
import type { RunPlanSettings } from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import { runPlanOverview, runSessionKey } from '@corvanta/shared/src/activity/run-plans/runPlanViews';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SettingRow } from '#/components/kit/SettingRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { StatStripCard } from '#/components/rows/StatStripCard';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { RunPlanContent } from '../groupPlanContent';
import { PlanLinks } from './PlanLinks';

interface PlanAboutProps {
  plan: RunPlan;
  settings: RunPlanSettings;
  content: RunPlanContent;
}

/** A plan in a few numbers, and what there is to read about its runs and weeks. */
export function PlanAbout({ plan, settings, content }: PlanAboutProps) {
  const { t } = useLocalization();
  const { totalRuns, averageWeeklyMinutes, peakWeeklyMinutes } = runPlanOverview(plan, settings);
  const kinds = new Set(plan.weeks.flatMap((week) => week.runs.map(runSessionKey)));
  const phases = new Set(plan.weeks.map(({ phase }) => phase));
  return (
    <View style={styles.about}>
      <StatStripCard
        items={[
          { key: 'runs', label: t('Runs'), value: String(totalRuns) },
          { key: 'average', label: t('Usual week'), value: t(runMinutesLabel(averageWeeklyMinutes)) },
          { key: 'peak', label: t('Biggest week'), value: t(runMinutesLabel(peakWeeklyMinutes)) },
        ]}
      />
      <Texts title={t('Its runs')} items={[...kinds].flatMap((key) => content.sessions.get(key) ?? [])} />
      <Texts title={t('Its weeks')} items={[...phases].flatMap((key) => content.phases.get(key) ?? [])} />
      <Texts title={t('Good to know')} items={content.pages} />
      <PlanLinks links={content.links} />
    </View>
  );
}

/** Titles that open their text. */
function Texts({ title, items }: { title: string; items: readonly (RunPlanText | RunPlanPage)[] }) {
  const { t } = useLocalization();
  const [openKey, setOpenKey] = useState<string | null>(null);
  if (items.length === 0) return null;
  return (
    <MenuSection title={title} margin="mx-0" dividerInset={16}>
      {items.map((item) => {
        const key = item.kind === 'Page' ? item.contentDocumentId : item.key;
        return (
          <SettingRow
            key={key}
            label={t(phraseFromData(item.title))}
            open={key === openKey}
            onToggle={() => setOpenKey(key === openKey ? null : key)}
          >
            <Text color="textSecondary">{t(phraseFromData(item.body))}</Text>
          </SettingRow>
        );
      })}
    </MenuSection>
  );
}

const styles = StyleSheet.create({ about: { gap: spacing.xl } });
