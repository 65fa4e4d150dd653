import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { RunExperience } from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import { patch, type SettingsSectionProps, withUsualMinutes } from './settingsChanges';
import { WheelControl } from './WheelControl';
import {
  LONGEST_MINUTE_ITEMS,
  nearestItemValue,
  paceFromStored,
  paceItems,
  paceToStored,
  WEEKLY_MINUTE_ITEMS,
} from './wheelItems';

const EXPERIENCES = [
  {
    value: 'new',
    label: phrase('Starting out'),
    hint: phrase('Short run/walk sessions. No running history needed.'),
  },
  {
    value: 'returning',
    label: phrase('Returning'),
    hint: phrase('Build from the running that feels comfortable now, not your best-ever training.'),
  },
  {
    value: 'regular',
    label: phrase('Regular'),
    hint: phrase('The plan builds from your last four weeks of running.'),
  },
] as const;

const EASY_PACE = 390;

/** How much the person runs now. */
export function HistorySection({ settings, onChange }: SettingsSectionProps) {
  const { t } = useLocalization();
  const isImperial = useAuth().measurementSystem === 'imperial';
  const { experience, weeklyMinutes, longestMinutes, easyPaceSecondsPerKm: pace } = settings;
  const inMinutes = (minutes: number) => t('{minutes} min', { minutes });
  const choose = (next: RunExperience) =>
    onChange((now) =>
      withUsualMinutes(
        patch({ experience: next, ...(next === 'new' && { weeklyMinutes: 0, longestMinutes: 0 }) })(now),
      ),
    );
  return (
    <MenuSection title={t('Your running now')} margin="mx-0" dividerInset={16}>
      {EXPERIENCES.map(({ value, label, hint }) => (
        <ListItem
          key={value}
          title={t(label)}
          subtitle={t(hint)}
          selected={value === experience}
          onPress={() => choose(value)}
        />
      ))}
      {experience !== 'new' && (
        <WheelControl
          id="weeklyMinutes"
          label={t('Running in a week')}
          items={WEEKLY_MINUTE_ITEMS}
          value={nearestItemValue(WEEKLY_MINUTE_ITEMS, weeklyMinutes)}
          format={inMinutes}
          hint={t('The average of your last four weeks, in minutes.')}
          onChange={(minutes) => onChange(patch({ weeklyMinutes: minutes }))}
        />
      )}
      {experience !== 'new' && (
        <WheelControl
          id="longestMinutes"
          label={t('Longest run')}
          items={LONGEST_MINUTE_ITEMS}
          value={nearestItemValue(LONGEST_MINUTE_ITEMS, longestMinutes)}
          format={inMinutes}
          hint={t('The longest of the last four weeks, in minutes.')}
          onChange={(minutes) => onChange(patch({ longestMinutes: minutes }))}
        />
      )}
      {experience !== 'new' && (
        <WheelControl
          id="easyPace"
          label={t('Easy pace')}
          placeholder={t('Choose')}
          items={paceItems(isImperial)}
          value={pace && paceFromStored(pace, isImperial)}
          format={(seconds) =>
            isImperial
              ? t('{pace} /mi', { pace: clockText(seconds) })
              : t('{pace} /km', { pace: clockText(seconds) })
          }
          hint={t('At which you can talk in whole sentences. It estimates how far you will run.')}
          onChange={(value) => onChange(patch({ easyPaceSecondsPerKm: paceToStored(value, isImperial) }))}
          optional={{
            add: t('Add my easy pace'),
            remove: t('Remove pace'),
            initial: paceFromStored(EASY_PACE, isImperial),
            onRemove: () => onChange(patch({ easyPaceSecondsPerKm: null })),
          }}
        />
      )}
    </MenuSection>
  );
}
